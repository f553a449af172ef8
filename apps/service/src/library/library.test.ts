import {
  LibraryRecentResponse,
  LibraryTextDetail,
  LibraryTextSummary,
} from "@quillfield/validators/library";
import { afterAll, beforeAll, expect, test } from "vitest";
import { z } from "zod";
import type { Service } from "../server";
import { signIn, startTestService } from "../testing";

let now = 1_000;
let service: Service;
let ada: string;
let ben: string;
beforeAll(async () => {
  service = await startTestService({ now: () => now });
  ada = await signIn(service, "ada");
  ben = await signIn(service, "ben");
});
afterAll(() => service.close());

const call = (cookie: string, path: string, init: RequestInit = {}) =>
  fetch(`${service.url}/api/library/${path}`, { ...init, headers: { cookie } });

const open = (cookie: string, { id }: LibraryTextSummary, language: unknown) =>
  call(cookie, `texts/${id}/opened`, { method: "POST", body: JSON.stringify({ language }) });

const recentOf = async (cookie: string) =>
  LibraryRecentResponse.parse(await (await call(cookie, "recent")).json()).recent.map(
    ({ text, language, openedAt }) => [text.id, language, openedAt],
  );

const readTexts = async () =>
  z.object({ texts: z.array(LibraryTextSummary) }).parse(await (await call(ada, "texts")).json())
    .texts;

test("each text can be read in each language that the catalog names", async () => {
  for (const { id, languages, words } of await readTexts()) {
    for (const language of languages) {
      const answer = await call(ada, `texts/${id}?language=${language}`);
      const text = LibraryTextDetail.parse(await answer.json());
      expect(text).toMatchObject({ id, language, wordCount: words[language] });
      for (const character of text.specialCharacters) expect(text.body).toContain(character);
    }
  }
  expect((await call(ada, "texts/nowhere?language=en")).status).toBe(404);
  expect((await call("", "texts")).status).toBe(401);
});

test("the texts opened last come first, each once, for their reader alone", async () => {
  const texts = await readTexts();
  const [first, second] = texts.filter(({ languages }) => languages.includes("en"));
  if (!first || !second) throw new Error("too few texts");
  for (const text of [first, second, first]) {
    now += 1;
    expect((await open(ada, text, "en")).ok).toBe(true);
  }
  expect(await recentOf(ada)).toEqual([
    [first.id, "en", now],
    [second.id, "en", now - 1],
  ]);
  expect((await open(ada, first, "xx")).status).toBe(404);
  expect((await open(ada, first, 5)).status).toBe(400);
  expect(await recentOf(ben)).toEqual([]);
});
