/*
 * Drives the sign-in page over real HTTP, playing both the browser and the app that opened it. A
 * test starts with a page address from startInApp, posts forms to it with submit, reads the code
 * out of the answered HTML and, where it matters, trades that code for a session with exchange.
 * One service and one account are shared: the first test creates the account, and the later ones
 * sign in to it or expect its email to be taken, so the order of the tests counts.
 */
import { createHash, randomBytes } from "node:crypto";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import type { Service } from "../server";
import { startTestService } from "../testing";

let service: Service;
// It stands still: however long the guesses take, none comes after the wait for the one before.
const now = Date.now();

beforeAll(async () => {
  service = await startTestService({ now: () => now });
});
afterAll(() => service.close());

/**
 * Each call makes a new verifier and state, so two calls stand for two separate requests of the
 * app. The page address carries just the SHA-256 of the verifier; the verifier itself is held back
 * for exchange.
 */
function startInApp() {
  const verifier = randomBytes(32).toString("base64url");
  const state = randomBytes(8).toString("hex");
  const query = new URLSearchParams({
    client_id: "desktop",
    state,
    code_challenge: createHash("sha256").update(verifier).digest("base64url"),
  });
  return { verifier, state, page: `${service.url}/desktop/authorize?${query}` };
}

/**
 * Names the service's own origin unless told otherwise, because the POST route answers 403 to any
 * other. The given headers are spread last, so a test can put a foreign origin in its place.
 */
const submit = (page: string, fields: Record<string, string>, headers: HeadersInit = {}) =>
  fetch(page, {
    method: "POST",
    body: new URLSearchParams(fields),
    headers: { origin: service.url, ...headers },
  });

/**
 * The code is base64url over JSON that holds the identifier and the state. An empty code, which
 * codeIn gives for a page without a link, makes JSON.parse throw, so the test fails here.
 */
function exchange(code: string, verifier: string) {
  const { identifier, state } = JSON.parse(Buffer.from(code, "base64url").toString());
  return fetch(`${service.url}/api/auth/electron/token`, {
    method: "POST",
    headers: { origin: "quillfield-local:/", "content-type": "application/json" },
    body: JSON.stringify({ token: identifier, state, code_verifier: verifier }),
  });
}

/**
 * Turns Set-Cookie lines into a Cookie header by cutting each at its first semicolon: "a=1;
 * Path=/" and "b=2; HttpOnly" become "a=1; b=2".
 */
const cookieOf = (response: Response) =>
  response.headers
    .getSetCookie()
    .map((line) => line.split(";", 1)[0])
    .join("; ");

const codeIn = (html: string) =>
  /quillfield-local:\/\/auth\/callback#token=([\w-]+)"/.exec(html)?.[1] ?? "";

/**
 * The name holds markup on purpose, so that a page which didn't escape it would show.
 */
const account = { name: "Ada <b>", email: "ada@example.com", password: "a long password" };

describe("the sign-in page", () => {
  test("creates an account and hands a code to the app that works once", async () => {
    const { page, verifier } = startInApp();
    const response = await submit(page, { step: "create", ...account });
    expect(response.status).toBe(200);
    const code = codeIn(await response.text());

    const first = await exchange(code, verifier);
    expect(first.status).toBe(200);
    const me = await fetch(`${service.url}/api/me`, { headers: { cookie: cookieOf(first) } });
    expect(await me.json()).toMatchObject({
      user: { name: account.name, email: account.email },
      activeOrganizationId: null,
    });
    // The verifier is still the right one, so it's the code being used up that makes this fail.
    expect((await exchange(code, verifier)).ok).toBe(false);
  });

  test("offers the browser's own session, for that app's code alone", async () => {
    const earlier = await submit(startInApp().page, { step: "sign-in", ...account });
    const cookie = cookieOf(earlier);
    const { page } = startInApp();
    const offer = await (await fetch(page, { headers: { cookie } })).text();
    expect(offer).toContain("Ada &lt;b&gt;");

    const response = await submit(page, { step: "continue" }, { cookie });
    const code = codeIn(await response.text());
    // This verifier belongs to another call of startInApp, so its hash isn't the challenge that
    // the code was made for.
    expect((await exchange(code, startInApp().verifier)).ok).toBe(false);
  });

  // Each row is a form and a piece of the message it must bring up. The third row creates the
  // account that the first test already made.
  test.each([
    [{ step: "sign-in", email: account.email, password: "wrong password" }, "isn’t right"],
    [{ step: "sign-in", email: "ada", password: "x" }, "Enter an email address"],
    [{ step: "create", ...account }, "already"],
    [{ step: "create", ...account, email: "b@example.com", password: "short" }, "at least 8"],
  ])("refuses %o and keeps what was typed", async (fields, message) => {
    const response = await submit(startInApp().page, fields);
    const html = await response.text();
    expect(response.status).toBe(422);
    expect(html).toContain(message);
    expect(html).toContain(`value="${fields.email}"`);
    // The closing quote makes this look for the password at the end of an attribute, where a
    // refilled field would have it.
    expect(html).not.toContain(`${fields.password}"`);
  });

  test.each([
    ["another website", { origin: "https://example.com" }],
    ["another port", { origin: "http://127.0.0.1:1" }],
    ["a page that hides its origin", { origin: "null" }],
  ])("takes no form from %s", async (_name, headers) => {
    const response = await submit(startInApp().page, { step: "sign-in", ...account }, headers);
    expect(response.status).toBe(403);
    // The credentials are right here, so a missing origin check would show as a session cookie.
    expect(response.headers.getSetCookie()).toEqual([]);
  });

  test("asks to start in the app when the app's request is missing", async () => {
    const response = await fetch(`${service.url}/desktop/authorize?client_id=desktop`);
    expect(response.status).toBe(400);
    expect(await response.text()).toContain("Start in the app");
  });
});

test("whoever guesses passwords is asked to wait, and keeps nobody out of their own browser", async () => {
  const { page } = startInApp();
  const signIn = { step: "sign-in", ...account };
  const cookie = cookieOf(await submit(page, signIn));
  const guess = { ...signIn, password: "a guess" };
  for (let count = 0; count < 7; count++) await submit(page, guess);
  const others = { step: "create", ...account, email: "eve@example.com" };
  // Neither stranger is known for this account: one brings no cookies, the other those of a
  // browser that signed in as somebody else.
  for (const stranger of ["", cookieOf(await submit(page, others))]) {
    const html = await (await submit(page, signIn, { cookie: stranger })).text();
    expect(html).toContain("Too many wrong passwords. Wait a minute and try again.");
  }
  // The same password at the same moment gets in, because this cookie came from an earlier sign-in
  // to the account.
  expect((await submit(page, signIn, { cookie })).status).toBe(200);
});
