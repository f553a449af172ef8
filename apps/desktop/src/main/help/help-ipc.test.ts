/*
 * Tests the help calls from the page's side, with a real store in memory and a user the tests can
 * switch, then the store's limits and the gate for video refreshes directly. Marks go in through
 * one call and come back through the list, which shows whose they are and in what order.
 */
import { openDatabase } from "@quillfield/db";
import type { HelpRecentEntry } from "@quillfield/validators/help";
import { IPC } from "@quillfield/validators/ipc";
import { beforeEach, expect, test, vi } from "vitest";
import { callMain } from "../../../test/electron";
import { createHelpVideosRefreshGate, mountHelpIpc } from "./help-ipc";
import { createHelpRecentStore, HELP_RECENT_CAP } from "./help-recent-store";

let userId: string | null;
let store: ReturnType<typeof createHelpRecentStore>;
beforeEach(() => {
  userId = "ada";
  store = createHelpRecentStore(openDatabase(":memory:"));
  mountHelpIpc({
    store: () => store,
    videos: { get: vi.fn(), refresh: vi.fn() },
    // Reads the variable at each call, so a test changes user, or signs out with null, by
    // assigning it.
    resolveIdentity: async () => (userId === null ? null : { userId }),
  });
});

const mark = (slug: string, version = "1.0") => callMain(IPC.helpRecentMark, { slug, version });
const slugs = async () =>
  ((await callMain(IPC.helpRecentList)) as HelpRecentEntry[]).map(({ slug }) => slug);

test("each user has their own documents, and reading one again brings it to the front", async () => {
  const clock = vi.spyOn(Date, "now");
  for (const [at, slug] of ["sign-in", "earn-badges", "sign-in"].entries()) {
    // The marks fall at 800, 1200 and 1600 ms. The last two both show as second 1, rounded down,
    // so the order can't rest on the seconds shown.
    clock.mockReturnValue(800 + at * 400);
    expect(await mark(slug, `1.${at}`)).toBe(true);
  }
  expect(await callMain(IPC.helpRecentList)).toEqual([
    { slug: "sign-in", version: "1.2", viewedAt: 1 },
    { slug: "earn-badges", version: "1.1", viewedAt: 1 },
  ]);
  // The second user's clearing must leave the first user's list as it was.
  userId = "ivo";
  expect(await slugs()).toEqual([]);
  await mark("watch-a-replay");
  expect(await callMain(IPC.helpRecentClear)).toBe(true);
  userId = "ada";
  expect(await slugs()).toEqual(["sign-in", "earn-badges"]);
});

// The last row has a known slug, so its version alone gets it refused.
test.each([
  ["no document of the app", { slug: "gone", version: "1.0" }],
  ["no slug", { slug: "Sign in", version: "1.0" }],
  ["no version", { slug: "sign-in", version: "1.0.0" }],
])("%s is not marked", async (_name, payload) => {
  expect(await callMain(IPC.helpRecentMark, payload)).toBe(false);
  expect(await slugs()).toEqual([]);
});

test("nothing is kept for nobody", async () => {
  userId = null;
  expect([await mark("sign-in"), await slugs(), await callMain(IPC.helpRecentClear)]).toEqual([
    false,
    [],
    false,
  ]);
});

test("twenty documents are remembered, and those that the app has lost don't count as shown", () => {
  // Runs from 0 to 20, one more than the cap, so "doc-0" falls out.
  for (let at = 0; at <= HELP_RECENT_CAP; at += 1) store.mark("ada", `doc-${at}`, "1.0", at);
  store.mark("ivo", "doc-0", "1.0", 0);
  // "doc-19" plays the lost document. It is skipped before the limit counts, so the default list
  // still has five.
  const list = (limit?: number) =>
    store.list("ada", (slug) => slug !== "doc-19", { limit }).map(({ slug }) => slug);
  expect(list()).toEqual(["doc-20", "doc-18", "doc-17", "doc-16", "doc-15"]);
  // Twenty are kept and one is lost, which leaves nineteen, down to "doc-1".
  expect(list(100)).toHaveLength(HELP_RECENT_CAP - 1);
  expect(list(100).at(-1)).toBe("doc-1");
  // The cap counts for each user: this mark has the lowest time and still stays.
  expect(store.list("ivo", () => true)).toHaveLength(1);
});

test("the page can't ask for the videos more often than every ten seconds", async () => {
  const refresh = vi.fn(async () => true);
  let time = 0;
  const ask = createHelpVideosRefreshGate({ videos: { refresh }, now: () => time });
  const answers: boolean[] = [];
  // The loop assigns the clock itself. At 9,999 the gap is still too short, at 10,000 it is just
  // enough. Refused calls don't restart the wait, or the last one would fail too.
  for (time of [0, 5_000, 9_999, 10_000]) answers.push(await ask());
  expect(answers).toEqual([true, false, false, true]);
});
