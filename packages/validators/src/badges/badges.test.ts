/*
 * Shows that stats must carry every known metric if they are there at all, while unknown metrics
 * are stripped and missing stats are accepted.
 */
import { expect, test } from "vitest";
import { emptyBadgeStats, MyBadgesResponse } from ".";

test("one missing metric fails the answer, a newer one is dropped", () => {
  const stats = emptyBadgeStats();
  const { gamesPlayed: _, ...older } = stats;
  expect(MyBadgesResponse.parse({ badges: [], stats: { ...stats, newer: 1 } }).stats).toEqual(
    stats,
  );
  expect(MyBadgesResponse.safeParse({ badges: [], stats: older }).success).toBe(false);
  expect(MyBadgesResponse.safeParse({ badges: [] }).success).toBe(true);
});
