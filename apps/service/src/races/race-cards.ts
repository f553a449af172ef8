/*
 * Turns race rows and their participants into the cards that lists of races show. A caller selects
 * races with `CARD_COLUMNS`, fetches the participants of all of them at once, and passes each race
 * with its own group to `toRaceCard`. That last step relies on the order in which the participants
 * were read.
 */
import { throwdown, throwdownParticipant } from "@quillfield/db";
import type {
  ThrowdownFeedEntry,
  ThrowdownLabel,
  ThrowdownStatus,
} from "@quillfield/validators/throwdowns";
import { asc, getTableColumns, inArray, sql } from "drizzle-orm";
import type { FeatureContext } from "../feature";
import { type Race, toMs } from "./room-state";

/**
 * Applied twice: in SQL, so that long texts aren't loaded, and again on the card, for a race that
 * was read with its whole text.
 */
const PREVIEW_LENGTH = 160;
const PODIUM = 3;

/** A race as its card shows it: the text can be a hundred times as long. */
export const CARD_COLUMNS = {
  ...getTableColumns(throwdown),
  textBody: sql<string>`substr(${throwdown.textBody}, 1, ${PREVIEW_LENGTH})`,
};

/**
 * An expired race is shown as cancelled.
 */
const LABELS: Record<ThrowdownStatus, ThrowdownLabel> = {
  waiting: "scheduled",
  racing: "live",
  complete: "finished",
  cancelled: "cancelled",
  expired: "cancelled",
};

export const labelOf = ({ status }: Pick<Race, "status">) => LABELS[status];

type Participant = typeof throwdownParticipant.$inferSelect;

/** Who takes part in each of these races: the finishers by rank, then the others. */
export function participantsOf(
  database: FeatureContext["database"],
  races: readonly Pick<Race, "id">[],
): Map<string, Participant[]> {
  const ids = races.map(({ id }) => id);
  // SQLite sorts NULL first, so the first key puts the unranked last: ranks NULL, 2, 1 come out as
  // 1, 2, NULL. Equal ranks and the unranked follow in order of their rowid.
  const rows = database
    .select()
    .from(throwdownParticipant)
    .where(inArray(throwdownParticipant.throwdownId, ids))
    .orderBy(
      sql`${throwdownParticipant.finishRank} IS NULL`,
      asc(throwdownParticipant.finishRank),
      asc(sql`${throwdownParticipant}.rowid`),
    )
    .all();
  // Grouping keeps the order of the rows within each race.
  return Map.groupBy(rows, ({ throwdownId }) => throwdownId);
}

/** What the hub shows of a race, with its winners once it is over. */
export function toRaceCard(
  race: Race,
  participants: readonly Participant[],
  userId: string,
): ThrowdownFeedEntry {
  // Takes the first three as the podium, which holds only while the participants come sorted by
  // rank.
  const winners = participants.filter(({ finishRank }) => finishRank !== null).slice(0, PODIUM);
  return {
    id: race.id,
    title: race.title,
    joinCode: race.joinCode,
    label: labelOf(race),
    language: race.language,
    textSource: race.textSource,
    startBehaviour: race.startBehaviour,
    startPolicy: race.startPolicy,
    scheduledStartAt: toMs(race.scheduledStartAt),
    mode: race.mode,
    raceDurationMs: race.roundDurationMs,
    completedAt: toMs(race.completedAt),
    createdAt: race.createdAt * 1000,
    isPublic: race.isPublic,
    isCreator: race.creatorId === userId,
    textPreview: race.textBody.slice(0, PREVIEW_LENGTH),
    participants: participants.map(({ userId, displayName }) => ({ userId, displayName })),
    leaderboardPreview: winners.map(({ finishRank, displayName, wpm, accuracy }) => ({
      finishRank,
      displayName,
      wpm,
      accuracy,
    })),
  };
}
