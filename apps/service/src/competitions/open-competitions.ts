/*
 * Builds the list of open competitions for one user, which the competition routes and the
 * dashboard both send. Stored seconds become milliseconds here.
 */
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import { ATTEMPTS, type CompetitionStore } from "./competition-store";

/** What a user can enter now, with the attempts that are left to them. */
export function listOpenCompetitions(
  store: CompetitionStore,
  userId: string,
): CompetitionSummary[] {
  // Has to come before listOpen, so that the list is read from a schedule that was just brought up
  // to date.
  store.keepSchedule();
  return store.listOpen().map((shown) => {
    const attemptsUsed = store.countAttempts(shown.id, userId);
    return {
      id: shown.id,
      type: shown.type,
      title: shown.title,
      startsAt: shown.startsAt * 1000,
      endsAt: shown.endsAt * 1000,
      status: "active",
      languages: store.textsOf(shown).map(({ id, language, wordCount, difficultyMultiplier }) => ({
        language,
        textId: id,
        wordCount,
        difficultyMultiplier,
      })),
      attemptsMax: ATTEMPTS,
      attemptsUsed,
      attemptsRemaining: Math.max(0, ATTEMPTS - attemptsUsed),
    };
  });
}
