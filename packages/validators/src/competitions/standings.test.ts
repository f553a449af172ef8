/*
 * Pins the edges of the competition helpers: the instants at which a status changes, podiums with
 * too few entries, gaps without a row above, and the text that a custom source needs.
 */
import { expect, test } from "vitest";
import { effectiveCompetitionStatus, gapToNextRank, podiumSplit, WeeklyConfigUpdateBody } from ".";

// Both bounds are tested at the instant itself: a start at 10 is already active and an end at 10
// already closed. The fourth row shows that a stored active status wins over a start still ahead.
test.each([
  ["scheduled", 10, 20, "active"],
  ["scheduled", 11, 20, "scheduled"],
  ["active", 1, 10, "closed"],
  ["active", 15, 20, "active"],
  ["closed", 15, 20, "closed"],
] as const)("stored as %s from %s to %s it is %s at 10", (status, startsAt, endsAt, effective) => {
  expect(effectiveCompetitionStatus({ status, startsAt, endsAt }, new Date(10))).toBe(effective);
});

test("the podium stands second, first, third", () => {
  const places = (count: number) => {
    const { podium, rest } = podiumSplit(Array.from({ length: count }, (_, index) => index + 1));
    return [podium.map(({ place, entry }) => [place, entry]), rest];
  };
  const [first, second, third] = [1, 2, 3].map((place) => [place, place]);
  expect(places(5)).toEqual([
    [second, first, third],
    [4, 5],
  ]);
  // With two entries the slice for place 3 is empty, so that place vanishes instead of holding
  // undefined.
  expect(places(2)).toEqual([[second, first], []]);
  expect(places(0)).toEqual([[], []]);
});

test("the gap to the rank above is unknown where that row is missing", () => {
  const board = [
    { rank: 1, score: 90 },
    { rank: 2, score: 80 },
  ];
  expect(gapToNextRank(board, { rank: 2, score: 80 })).toBe(10);
  // Rank 3 looks for rank 2, and 80 - 80 gives 0, which is a known gap and differs from null.
  expect(gapToNextRank(board, { rank: 3, score: 80 })).toBe(0);
  expect(gapToNextRank(board, { rank: 4, score: 10 })).toBeNull();
  expect(gapToNextRank(board, { rank: 1, score: 90 })).toBeNull();
});

test("the custom source needs its text", () => {
  const passes = (body: object) => WeeklyConfigUpdateBody.safeParse(body).success;
  expect(passes({ textSource: "ai" })).toBe(true);
  expect(passes({ textSource: "custom", customTextGroupId: null })).toBe(false);
});
