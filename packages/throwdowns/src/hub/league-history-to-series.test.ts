/*
 * Checks that colours are given out before the highlighted line is moved to the front.
 */
import { expect, test } from "vitest";
import { leagueHistoryToSeries } from "./league-history-to-series";

test("leagueHistoryToSeries keeps colours by first race and moves the highlighted member first", () => {
  const race = (userId: string, finishedAt: number, wpm: number, userName = userId) => ({
    userId,
    userName,
    finishedAt,
    wpm,
  });
  // "early" raced first, at 10, and gets red; "late" keeps blue even in front. The rows of "early"
  // arrive newest first and must be turned round.
  const rows = [race("late", 30, 70), race("early", 20, 50, "Old"), race("early", 10, 40, "New")];
  const series = leagueHistoryToSeries(rows, { palette: ["red", "blue"], highlightUserId: "late" });
  expect(series).toEqual([
    { userId: "late", label: "late", color: "blue", points: [{ x: 0, y: 70 }] },
    {
      userId: "early",
      label: "New",
      color: "red",
      points: [
        { x: 0, y: 40 },
        { x: 1, y: 50 },
      ],
    },
  ]);
});
