/*
 * Asks the handler of the games' scheme for addresses and checks the status, text and headers of
 * what it answers. A helper mounts the handler anew for each address, over a resolver that has one
 * bundle, fails for one id and answers null for the rest. Files are checked with their whole set
 * of headers, refusals with their reason.
 */
import { expect, test } from "vitest";
import { protocol } from "../../../test/electron";
import { attachGameProtocol } from "./game-protocol";

/**
 * The names try the rule for endings: a dot in a folder's name, a leading dot and a closing one
 * give no type. "app.constructor" would find an inherited property if the types were kept in a
 * plain object, and the empty file must not pass for a missing one.
 */
const files = {
  "index.html": "page",
  "Sprites/Hero.PNG": "hero",
  "a.b/c": "no ending",
  ".env": "dotfile",
  "save.": "dot",
  "app.constructor": "odd",
  empty: "",
};
const bundle = new Map(Object.entries(files).map(([name, text]) => [name, Buffer.from(text)]));

async function ask(url: string) {
  attachGameProtocol(async (id) => {
    if (id === "broken") throw new Error("the database is gone");
    return id === "ghost-hunt" ? bundle : null;
  });
  const answer = await protocol.handlers.get("qf-game")?.({ url } as Request);
  if (!answer) throw new Error("nobody answers");
  return { answer, text: await answer.text() };
}

test.each([
  ["", "page", "text/html; charset=utf-8"],
  ["/", "page", "text/html; charset=utf-8"],
  ["/index.html?v=3#top", "page", "text/html; charset=utf-8"],
  ["/Sprites//Hero.PNG", "hero", "image/png"],
  ["/Sprites%5CHero.PNG", "hero", "image/png"],
  ["/a.b/c", "no ending", "application/octet-stream"],
  ["/.env", "dotfile", "application/octet-stream"],
  ["/save.", "dot", "application/octet-stream"],
  ["/app.constructor", "odd", "application/octet-stream"],
  ["/empty", "", "application/octet-stream"],
])("the path %j is answered with its file", async (path, text, type) => {
  const { answer, text: body } = await ask(`qf-game://ghost-hunt${path}`);
  expect([answer.status, body]).toEqual([200, text]);
  expect(Object.fromEntries(answer.headers)).toEqual({
    "content-type": type,
    "content-security-policy": expect.stringContaining("connect-src 'none'"),
    "x-content-type-options": "nosniff",
    "cache-control": "no-store",
  });
});

test("the relay between the app's page and a game is there without any bundle", async () => {
  const { answer, text } = await ask("qf-game://_relay/");
  expect(answer.headers.get("content-security-policy")).toContain("frame-src qf-game:;");
  expect(text).toContain("<script>");
});

// Decoded once, "%252e%252e" is the plain name "%2e%2e", which is merely not found. The host
// "other" answers "not installed" despite its bad path, as the bundle is looked up before the path
// is judged.
test.each([
  ["qf-game://ghost-hunt/sprites/hero.png", 404, "not found"],
  ["qf-game://ghost-hunt/%252e%252e/x", 404, "not found"],
  ["qf-game://ghost-hunt/a%2F..%2F..%2Fx", 403, "forbidden"],
  ["qf-game://ghost-hunt/..%5Cx", 403, "forbidden"],
  ["qf-game://ghost-hunt/x%00.png", 403, "forbidden"],
  ["qf-game://ghost-hunt/100%", 403, "forbidden"],
  ["qf-game://ghost-hunt//", 403, "forbidden"],
  ["qf-game://other/..%2Fx", 404, "not installed"],
  ["qf-game://broken/", 400, "bad request"],
  ["nonsense", 400, "bad request"],
])("%s is answered %i %s", async (url, status, reason) => {
  const { answer, text } = await ask(url);
  expect([answer.status, text]).toEqual([status, reason]);
  expect(answer.headers.has("content-security-policy")).toBe(false);
});
