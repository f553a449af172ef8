/*
 * Works out the competitions around a given moment from the clock and the library alone, without
 * any stored state. The library is filtered and split into two pools once, on import; after that
 * the same moment gives the same ids, titles and texts. Times are in UTC milliseconds.
 */
import { LIBRARY_TEXTS, type LibraryVariant } from "../library/texts/library-texts";

const DAY = 24 * 60 * 60 * 1000;
const WEEK = 7 * DAY;
/** A Monday. */
const FIRST_WEEK = Date.UTC(2024, 0, 1);

export interface ScheduledCompetition {
  id: string;
  type: "weekly" | "special";
  title: string;
  startsAt: number;
  /**
   * The end is also the start of the next competition of the same type, so it no longer belongs to
   * this one.
   */
  endsAt: number;
  /** One passage for each language. */
  texts: LibraryVariant[];
}

/** Long enough to tell typists apart, short enough for a second try. */
const isPassage = ({ wordCount }: LibraryVariant) => wordCount >= 80 && wordCount <= 320;

const variants = LIBRARY_TEXTS.flatMap(({ level, variants }) =>
  variants.filter(isPassage).map((variant) => ({ level, variant })),
);
const WEEKLY = variants.filter(({ level }) => level !== "numbers" && level !== "super_hard");
const SPECIAL = variants.filter(({ level }) => level === "numbers" || level === "super_hard");

/** The passage of each language whose turn it is. */
function takeTurns(pool: typeof variants, turn: number): LibraryVariant[] {
  // Each language turns through its own passages: with three of them, turn 7 takes index 1,
  // whatever the other languages hold. A language without a passage in the pool has no group and
  // is left out.
  const byLanguage = Map.groupBy(pool, ({ variant }) => variant.language);
  return [...byLanguage.values()].flatMap((passages) => {
    const passage = passages[turn % passages.length];
    return passage ? [passage.variant] : [];
  });
}

const format = (options: Intl.DateTimeFormatOptions) => (at: number) =>
  new Intl.DateTimeFormat("en-GB", { timeZone: "UTC", ...options }).format(at);
const dayOf = format({ day: "numeric", month: "long" });
const monthOf = format({ month: "long", year: "numeric" });

function weekly(week: number): ScheduledCompetition {
  const startsAt = FIRST_WEEK + week * WEEK;
  return {
    id: `weekly-${new Date(startsAt).toISOString().slice(0, 10)}`,
    type: "weekly",
    title: `Week of ${dayOf(startsAt)}`,
    startsAt,
    endsAt: startsAt + WEEK,
    texts: takeTurns(WEEKLY, week),
  };
}

/**
 * A month of 12 is fine: Date.UTC(2024, 12) is 1 January 2025, and the turn 2024 * 12 + 12 equals
 * 2025 * 12 + 0. December's next competition is thus the same one that January works out for
 * itself.
 */
function special(year: number, month: number): ScheduledCompetition {
  const startsAt = Date.UTC(year, month);
  return {
    id: `special-${new Date(startsAt).toISOString().slice(0, 7)}`,
    type: "special",
    title: `Figures and marks, ${monthOf(startsAt)}`,
    startsAt,
    endsAt: Date.UTC(year, month + 1),
    texts: takeTurns(SPECIAL, year * 12 + month),
  };
}

/** What runs now and what comes next: a text each week, and a hard one each month. */
export function scheduleAt(now: number): ScheduledCompetition[] {
  // On 10 January 2024 nine days have passed, which gives week 1: it starts on 8 January and has
  // the id weekly-2024-01-08.
  const week = Math.floor((now - FIRST_WEEK) / WEEK);
  const date = new Date(now);
  const [year, month] = [date.getUTCFullYear(), date.getUTCMonth()];
  return [weekly(week), weekly(week + 1), special(year, month), special(year, month + 1)];
}
