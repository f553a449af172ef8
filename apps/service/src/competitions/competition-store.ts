/*
 * Keeps the planned competitions and their passages in the database and answers questions about
 * them. keepSchedule copies the plan into the tables and has to run before listOpen, nextStartsAt
 * or find can see a competition. Times are stored in seconds, while the clock, the schedule and
 * the answer of nextStartsAt use milliseconds.
 */
import {
  competition,
  competitionAttempt,
  language,
  textGroup,
  textVariant,
  user,
} from "@quillfield/db";
import { and, asc, desc, eq, gt, lte, min } from "drizzle-orm";
import type { FeatureContext } from "../feature";
import { type ScheduledCompetition, scheduleAt } from "./schedule";

/** Owns the texts of the competitions. It has no password, so nobody signs in as it. */
const AUTHOR = { id: "quillfield", name: "Quillfield", email: "texts@quillfield.invalid" };

/** In all languages and profiles together. */
export const ATTEMPTS = 5;

export type CompetitionStore = ReturnType<typeof createCompetitionStore>;
export type Competition = typeof competition.$inferSelect;

/** The competitions and their passages. */
export function createCompetitionStore({
  database,
  now,
}: Pick<FeatureContext, "database" | "now">) {
  const seconds = () => Math.floor(now() / 1000);

  // Writes the text group, then its passages, then the competition that refers to the group. One
  // id serves group and competition, and a passage adds its language: weekly-2026-01-19 has
  // weekly-2026-01-19-en.
  function file({ id, type, title, startsAt, endsAt, texts }: ScheduledCompetition): void {
    const createdBy = AUTHOR.id;
    database
      .insert(textGroup)
      .values({
        id,
        name: title,
        level: "medium",
        category: "competitions",
        status: "ready",
        createdBy,
      })
      .run();
    for (const { language: code, body, wordCount, difficultyMultiplier } of texts) {
      database
        .insert(textVariant)
        .values({
          id: `${id}-${code}`,
          groupId: id,
          language: code,
          body,
          wordCount,
          difficultyMultiplier,
          createdBy,
        })
        .run();
    }
    database
      .insert(competition)
      .values({
        id,
        type,
        title,
        textGroupId: id,
        startsAt: startsAt / 1000,
        endsAt: endsAt / 1000,
        createdAt: seconds(),
      })
      .run();
  }

  return {
    /** Files what is on now and next, so that there is always a competition to enter. */
    keepSchedule(): void {
      for (const planned of scheduleAt(now())) {
        // The planned id tells whether a competition is there already, so calling this again adds
        // nothing. One that is filed isn't updated if its plan changes.
        const isFiled = database
          .select({ id: competition.id })
          .from(competition)
          .where(eq(competition.id, planned.id))
          .get();
        if (isFiled) continue;
        // All or nothing: if a passage fails to be written, no competition row remains, and the
        // next call tries again. The author goes first because the rows name it as their creator,
        // and is left alone if present.
        database.transaction(() => {
          database.insert(user).values(AUTHOR).onConflictDoNothing().run();
          file(planned);
        });
      }
    },

    find: (id: string): Competition | undefined =>
      database.select().from(competition).where(eq(competition.id, id)).get(),

    // The start belongs to the competition and the end doesn't, so one that ends at midnight and
    // one that starts then are never open together. Descending order puts "weekly" before
    // "special" by the alphabet.
    listOpen: (): Competition[] =>
      database
        .select()
        .from(competition)
        .where(and(lte(competition.startsAt, seconds()), gt(competition.endsAt, seconds())))
        // The weekly ones first.
        .orderBy(desc(competition.type), asc(competition.endsAt))
        .all(),

    nextStartsAt(): number | null {
      const next = database
        .select({ at: min(competition.startsAt) })
        .from(competition)
        .where(gt(competition.startsAt, seconds()))
        .get();
      // With nothing ahead, min still yields a row, holding null, and the answer is null.
      return next?.at ? next.at * 1000 : null;
    },

    /** A competition's passages, in the order of the languages. */
    textsOf: ({ textGroupId }: Competition) =>
      database
        .select({ text: textVariant })
        .from(textVariant)
        .innerJoin(language, eq(language.code, textVariant.language))
        .where(eq(textVariant.groupId, textGroupId))
        .orderBy(asc(language.sortOrder))
        .all()
        .map(({ text }) => text),

    // No language is asked for, so two attempts in English and one in German make three.
    countAttempts: (competitionId: string, userId: string): number =>
      database
        .select({ id: competitionAttempt.id })
        .from(competitionAttempt)
        .where(
          and(
            eq(competitionAttempt.competitionId, competitionId),
            eq(competitionAttempt.userId, userId),
          ),
        )
        .all().length,
  };
}
