/*
 * Tests of the library channels against a service whose answers each test swaps. Lists must come
 * whole or not at all, a text with its body or a reason, and an opening must report whether the
 * service took it. The id a/b shows that a slash is sent as %2F and doesn't split the path.
 */
import { IPC } from "@quillfield/validators/ipc";
import { expect, test } from "vitest";
import { callMain } from "../../../test/electron";
import { startService } from "../../../test/service";
import { mountLibraryIpc } from "./library-ipc";

const row = { id: "a/b", name: "Tides", level: "easy", category: "sea", languages: ["en"] };
/**
 * The row as it is read: the missing words are filled in with an empty record.
 */
const text = { ...row, words: {} };
const detail = { ...row, language: "en", body: "The tide", wordCount: 2, difficultyMultiplier: 1 };
const GET_TEXT = "GET /api/library/texts/a%2Fb?language=en";
const input = { groupId: "a/b", language: "en" };

test.each([
  ["GET /api/library/texts", IPC.libraryList, "texts", row, text],
  [
    "GET /api/library/recent",
    IPC.libraryRecent,
    "recent",
    { text: row, language: "en", openedAt: 5 },
    { text, language: "en", openedAt: 5 },
  ],
])("%s gives a whole list or none", async (route, channel, member, sent, read) => {
  const { signedFetch, answers } = await startService({ [route]: { json: { [member]: [sent] } } });
  mountLibraryIpc({ signedFetch });
  expect(await callMain(channel)).toEqual([read]);
  // A missing member counts as an empty list, unlike the unreadable entry below, which gives null.
  answers[route] = { json: {} };
  expect(await callMain(channel)).toEqual([]);
  // One line serves both routes: the level spoils the second text, the null text the second recent
  // entry.
  answers[route] = { json: { [member]: [sent, { ...sent, level: "odd", text: null }] } };
  expect(await callMain(channel)).toBeNull();
});

test("a text comes as it is to be typed, or with the reason why it doesn't", async () => {
  const { signedFetch, answers, routes } = await startService({ [GET_TEXT]: { json: detail } });
  mountLibraryIpc({ signedFetch });
  const read = (payload: unknown = input) => callMain(IPC.libraryGetText, payload);
  expect(await read()).toEqual({ ok: true, body: "The tide", specialCharacters: [] });

  const network = { ok: false, code: "network" };
  // A row without a body can't be read as a text, which counts as a network failure although the
  // status is fine.
  answers[GET_TEXT] = { json: row };
  expect(await read()).toEqual(network);
  answers[GET_TEXT] = { status: 503 };
  expect(await read()).toEqual(network);
  answers[GET_TEXT] = { status: 404 };
  expect(await read()).toEqual({ ok: false, code: "not_found" });

  const asked = routes().length;
  // Neither id may reach the service: as a path segment, ".." would lead to another route.
  for (const groupId of ["", ".."]) expect(await read({ ...input, groupId })).toEqual(network);
  expect(routes()).toHaveLength(asked);
});

test("an opening is recorded when the service says so", async () => {
  const route = "POST /api/library/texts/a%2Fb/opened";
  const { signedFetch, answers, requests } = await startService({ [route]: { status: 200 } });
  mountLibraryIpc({ signedFetch });
  expect(await callMain(IPC.libraryRecordOpened, input)).toBe(true);
  expect(requests.map(({ body }) => JSON.parse(body))).toEqual([{ language: "en" }]);
  answers[route] = { status: 500 };
  expect(await callMain(IPC.libraryRecordOpened, input)).toBe(false);
  // The one-letter language is refused before a request, so the count stays at two.
  expect(await callMain(IPC.libraryRecordOpened, { ...input, language: "e" })).toBe(false);
  expect(requests).toHaveLength(2);
});
