// @vitest-environment jsdom
import type { ThrowdownsFeedResponse } from "@quillfield/validators/throwdowns";
import { expect, test, vi } from "vitest";
import { useLeagues } from "./use-leagues";
import { useThrowdownLive } from "./use-throwdown-live";
import { useThrowdownsFeed } from "./use-throwdowns-feed";

// The store is shared by the tests in this file, so each step here builds on the list, the query
// and the cursor left by the step before.
test("the feed grows by pages, and follows each search and change", async () => {
  const page = (ids: string[], nextCursor: string | null) =>
    ({
      throwdowns: ids.map((id) => ({ id })),
      nextCursor,
      serverNow: Date.now(),
    }) as unknown as ThrowdownsFeedResponse;
  const feed = vi.fn<() => Promise<ThrowdownsFeedResponse | null>>();
  const remove = vi.fn(async () => false);
  window.api = { throwdown: { feed, delete: remove } } as never;
  const store = useThrowdownsFeed.getState();
  const ids = () => useThrowdownsFeed.getState().entries.map(({ id }) => id);

  // The second page repeats "b", yet the list must come out as a, b, c: an entry already listed is
  // not added twice.
  feed.mockResolvedValueOnce(page(["a", "b"], "b")).mockResolvedValueOnce(page(["b", "c"], "c"));
  await store.search("heat");
  await store.loadMore();
  expect(ids()).toEqual(["a", "b", "c"]);
  // A further page answered with null leaves the three entries alone, and the request still
  // carries the query "heat" and the last cursor "c".
  feed.mockResolvedValueOnce(null);
  await store.loadMore();
  expect(ids()).toHaveLength(3);
  expect(feed).toHaveBeenLastCalledWith({ q: "heat", includeExpired: false, cursor: "c" });

  // A refused deletion causes no new reading, so the count stays at three: one search and two
  // further pages.
  expect(await store.remove("a")).toBe(false);
  expect(feed).toHaveBeenCalledTimes(3);
  // Null in answer to a changed filter empties the list, unlike null for a further page, because
  // the old entries don't belong to the new filter.
  feed.mockResolvedValueOnce(null);
  await store.setShowExpired(true);
  expect(useThrowdownsFeed.getState()).toMatchObject({ entries: [], nextCursor: null });

  // A deleted league leaves its races to this list.
  const league = { feed: async () => null, delete: async () => true };
  Object.assign(window.api, { league });
  feed.mockResolvedValueOnce(page(["freed"], null));
  await useLeagues.getState().remove("league");
  expect(ids()).toEqual(["freed"]);
});

test("an answer to an earlier search belongs to another list", async () => {
  // Resolvers are kept in the order of the calls, which lets the test answer the requests in
  // reverse.
  const answers: ((answer: ThrowdownsFeedResponse) => void)[] = [];
  const feed = () => new Promise((resolve) => answers.push(resolve));
  window.api = { throwdown: { feed } } as never;
  const { search, loadMore } = useThrowdownsFeed.getState();
  useThrowdownsFeed.setState({ entries: [], nextCursor: "b" });
  const asked = [loadMore(), search("he"), search("heat")];
  const page = (id: string) => ({ throwdowns: [{ id }], nextCursor: null, serverNow: 0 }) as never;
  // The newest search is answered first; the two late answers must not replace or extend its list.
  for (const at of [2, 1, 0]) answers[at]?.(page(`answer ${at}`));
  await Promise.all(asked);
  expect(useThrowdownsFeed.getState().entries).toEqual([{ id: "answer 2" }]);
});

test("more than fifty running races are asked for in groups", async () => {
  // 120 ids make groups of 50, 50 and 20. Just the first is answered, and the null from the others
  // must not undo it.
  const live = vi.fn(async ({ ids }: { ids: string[] }) =>
    ids[0] === "0" ? { throwdowns: [{ id: "0", participants: [] }] } : null,
  );
  window.api = { throwdown: { live } } as never;
  await useThrowdownLive.getState().refresh(Array.from({ length: 120 }, (_, id) => String(id)));
  expect(live.mock.calls.map(([{ ids }]) => ids.length)).toEqual([50, 50, 20]);
  expect([...useThrowdownLive.getState().byId.keys()]).toEqual(["0"]);
});
