import { type BadgeAwardDto, emptyBadgeStats } from "@quillfield/validators/badges";
import { expect, test } from "vitest";
import {
  BADGE_IDS,
  type BadgeFormat,
  buildBadgeGallery,
  formatBadgeProgress,
  pickFeaturedBadge,
  sortBadgeRows,
} from ".";

const award = (badgeId: string, earnedAt: number): BadgeAwardDto => ({
  badgeId,
  earnedAt,
  context: null,
});

test("an award counts once, and stays whole when its figure falls", () => {
  const awards = [award("on_fire", 5), award("on_fire", 9), award("from_next_year", 7)];
  const stats = { ...emptyBadgeStats(), longestStreak: 3, totalRuns: 4 };
  const rows = buildBadgeGallery(awards, stats);
  expect(rows.map(({ badgeId }) => badgeId)).toEqual(BADGE_IDS);
  expect(rows.filter(({ earned }) => earned)).toMatchObject([
    { badgeId: "on_fire", earnedAt: 5, value: 3, ratio: 1 },
  ]);
  expect(rows.find(({ badgeId }) => badgeId === "warming_up")).toMatchObject({
    earnedAt: null,
    value: 4,
    ratio: 0.4,
  });
});

test("the newest award leads, then the badge nearest to its goal", () => {
  const awards = [award("storm", 5), award("takeoff", 5), award("gamer", 9)];
  // The goal of first_steps is met, its award still to come.
  const stats = { ...emptyBadgeStats(), totalRuns: 5 };
  const rows = buildBadgeGallery(awards, stats);
  const order = sortBadgeRows(rows).map(({ badgeId }) => badgeId);
  expect(order.slice(0, 5)).toEqual(["gamer", "takeoff", "storm", "first_steps", "warming_up"]);
  expect(pickFeaturedBadge(rows.toReversed())).toMatchObject({
    row: { badgeId: "gamer" },
    earned: true,
  });
  expect(pickFeaturedBadge(buildBadgeGallery([]))).toMatchObject({
    row: { badgeId: "first_gear", value: 0 },
    earned: false,
  });
  expect(pickFeaturedBadge([])).toBeNull();
});

test.each<[BadgeFormat, number, number, string]>([
  ["wpm", 87.6, 100, "Record: 88 WPM / 100 WPM"],
  ["wpm", 99.6, 100, "Record: 99 WPM / 100 WPM"],
  ["percent", 94.96, 95, "Record: 94.9% / 95%"],
  ["percent", 94.27, 95, "Record: 94.3% / 95%"],
  ["percent", 0, 95, "Record: 0.0% / 95%"],
  ["chars", 12_345.9, 25_000, "Progress: 12,345/25,000"],
  ["minutes", 45, 120, "Progress: 45/120 min"],
  ["days", 3, 7, "Progress: 3/7 days"],
])("progress in %s: %d of %d", (format, value, goal, text) => {
  expect(formatBadgeProgress({ meta: { format }, value, goal })).toBe(text);
});
