/*
 * Turns stored attempts into a ranked board with one place per user. The caller chooses the
 * attempts through a condition, such as the one ofBoard builds for one competition in one
 * language, and readBoard sorts, thins out and numbers them.
 */
import { competitionAttempt, user } from "@quillfield/db";
import type { CompetitionLeaderboardEntry } from "@quillfield/validators/competitions";
import { and, asc, desc, eq, type SQL, sql } from "drizzle-orm";
import { shownName } from "../accounts/shown-name";
import type { FeatureContext } from "../feature";

interface Place extends CompetitionLeaderboardEntry {
  userId: string;
}

/** Everybody's best attempt of those that `where` takes in; among equals, the earlier stands first. */
export function readBoard(database: FeatureContext["database"], where: SQL | undefined): Place[] {
  const rows = database
    .select({ attempt: competitionAttempt, userName: user.name })
    .from(competitionAttempt)
    .innerJoin(user, eq(user.id, competitionAttempt.userId))
    .where(where)
    .orderBy(desc(competitionAttempt.score), asc(sql`${competitionAttempt}.rowid`))
    .all();
  // Rows come best first and a Map keeps the order of insertion, so a user's first row is the best
  // one and positions become ranks. Scores of 60 by A, 55 by B and 50 by A give A rank 1 and B
  // rank 2.
  const best = new Map<string, (typeof rows)[number]>();
  for (const row of rows) {
    if (!best.has(row.attempt.userId)) best.set(row.attempt.userId, row);
  }
  return [...best.values()].map(({ attempt, userName }, index) => ({
    rank: index + 1,
    userId: attempt.userId,
    userName: shownName(userName),
    wpm: attempt.wpm,
    accuracy: attempt.accuracy,
    score: attempt.score,
    submittedAt: attempt.submittedAt * 1000,
  }));
}

export const ofBoard = (competitionId: string, language: string) =>
  and(
    eq(competitionAttempt.competitionId, competitionId),
    eq(competitionAttempt.language, language),
  );
