/*
 * Checks that an uncontested race counts towards races and best speed but not towards points.
 */
import { expect, test } from "vitest";
import { leagueStandings } from "./league-table";

test("a race against nobody is counted and gives no points", () => {
  const run = (throwdownId: string, userId: string, finishRank: number, wpm: number) => ({
    throwdownId,
    userId,
    userName: userId,
    finishRank,
    wpm,
    accuracy: 98,
    finishedAt: 1,
  });
  const history = [
    run("alone", "ada", 1, 90),
    run("duel", "ben", 1, 60),
    run("duel", "ada", 2, 50),
  ];
  const members = ["ada", "ben"].map((userId) => ({ userId, userName: userId }));
  // Ada's win in "alone" adds nothing, so her 8 points for second place in "duel" leave her behind
  // Ben's 10, although she has the higher best speed.
  expect(leagueStandings(members, history, new Set(["duel"]))).toMatchObject([
    { userId: "ben", points: 10, races: 1 },
    { userId: "ada", points: 8, races: 2, bestWpm: 90 },
  ]);
});
