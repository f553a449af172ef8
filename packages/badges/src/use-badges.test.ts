// @vitest-environment jsdom
import { emptyBadgeStats, type MyBadgesResponse } from "@quillfield/validators/badges";
import { beforeEach, expect, test, vi } from "vitest";
import { useBadges } from "./use-badges";

const list = vi.fn<() => Promise<MyBadgesResponse | null>>();
const award = { badgeId: "first_gear", context: null, earnedAt: 1 };
const stats = { ...emptyBadgeStats(), bestWpm: 42 };

beforeEach(() => {
  window.api = { badges: { list } } as never;
  useBadges.getState().clear();
});

test("awards that can't be read leave those that were", async () => {
  const { refresh } = useBadges.getState();
  list.mockResolvedValueOnce({ badges: [award], stats });
  await refresh();
  const read = { badges: [award], stats, loading: false };
  expect(useBadges.getState()).toMatchObject(read);

  list.mockResolvedValueOnce(null);
  await expect(refresh()).rejects.toThrow("could not be read");
  list.mockRejectedValueOnce(new Error("no handler"));
  await expect(refresh()).rejects.toThrow("no handler");
  expect(useBadges.getState()).toMatchObject(read);
});

test("an answer for the former profile is dropped", async () => {
  list.mockResolvedValueOnce({ badges: [award] });
  const refreshing = useBadges.getState().refresh();
  useBadges.getState().clear();
  await expect(refreshing).rejects.toThrow("profile changed");
  expect(useBadges.getState()).toMatchObject({ badges: [], loading: false });
});

test("fresh badges add up", () => {
  const { markFresh } = useBadges.getState();
  markFresh(["storm"]);
  const { freshIds } = useBadges.getState();
  markFresh([]);
  expect(useBadges.getState().freshIds).toBe(freshIds);
  markFresh(["takeoff"]);
  expect([...useBadges.getState().freshIds]).toEqual(["storm", "takeoff"]);
});

test("a slow answer neither fails nor takes back what a newer one has brought", async () => {
  const slow = Promise.withResolvers<MyBadgesResponse>();
  list.mockReturnValueOnce(slow.promise).mockResolvedValueOnce({ badges: [award] });
  const refreshing = useBadges.getState().refresh();
  await useBadges.getState().refresh();
  slow.resolve({ badges: [] });
  await refreshing;
  expect(useBadges.getState().badges).toEqual([award]);
});
