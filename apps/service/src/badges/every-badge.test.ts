/*
 * Checks the badge catalogue against the real awarding code, with an in-memory database for each
 * world. createWorld keeps one movable clock, and its helpers write runs, competition attempts,
 * races, leagues and plans straight into the tables at that clock's time. The reach table turns a
 * metric and a figure into such deeds, often adding a near miss that must not count. The first
 * test asks for one less than the goal and then for the goal itself; the last spoils what was
 * stored and expects the same awards again.
 */
import { randomUUID } from "node:crypto";
import { BADGE_CATALOG, BADGE_IDS } from "@quillfield/badges/catalog";
import {
  badgeAward,
  competitionAttempt,
  league,
  leagueMember,
  openDatabase,
  roadmap,
  roadmapDrill,
  roadmapSession,
  sessionAnalysis,
  throwdown,
  throwdownParticipant,
  typingSession,
  user,
  userBadgeStats,
} from "@quillfield/db";
import { SESSION_MODES } from "@quillfield/engine";
import type { BadgeMetric } from "@quillfield/validators/badges";
import { type SessionSummary, toLocalDay } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { eq } from "drizzle-orm";
import { expect, test } from "vitest";
import { createCompetitionStore } from "../competitions/competition-store";
import type { FeatureContext } from "../feature";
import { createLanguages } from "../languages/languages";
import { pointsFor } from "../leagues/league-table";
import { LIBRARY_TEXTS } from "../library/texts/library-texts";
import { toSessionRow } from "../sessions/session-rows";
import { awardBadges } from "./award-badges";

const DAY = 24 * 60 * 60 * 1000;
/**
 * A run poor enough for the deeds to build on: each entry in reach raises just the fields its
 * metric looks at, over 10 wpm and 50 accuracy.
 */
const { summary: SLOW_RUN, analysis } = typedRun({ wpm_net: 10, accuracy: 50 });
/**
 * A figure of n takes the first n codes. Past six the index gives undefined, which compete would
 * turn into its default "en", a language already used.
 */
const LANGUAGES = ["de", "es", "fr", "it", "pt", "en"];

/** A service with one person who types and one to compete with. */
function createWorld() {
  const { db: database } = openDatabase(":memory:", { foreignKeys: true });
  let clock = Date.UTC(2026, 0, 14, 12);
  // Attempts, races and league memberships are stored in whole seconds, while runs and roadmaps
  // take the clock's milliseconds as they are. Mixing the two would put deeds at wildly wrong
  // times.
  const seconds = () => Math.floor(clock / 1000);
  const context = { database, now: () => clock };
  // Language rows must be there before any competition is entered, since textsOf joins passages to
  // them and would find none.
  createLanguages(context as FeatureContext).seed?.();
  const [userId, rival] = ["ada", "ben"] as const;
  for (const id of [userId, rival]) {
    const email = `${id}@example.com`;
    database.insert(user).values({ id, name: id, email }).run();
  }
  const competitions = createCompetitionStore(context);

  function type(change: Partial<SessionSummary> = {}, sourceText = "") {
    // The clock moves on a minute before each run, so no two end at the same instant and their
    // order is certain. Fields in change win over the defaults, even ended_at and local_day.
    clock += 60_000;
    const local_day = toLocalDay(new Date(clock));
    const session_id = randomUUID();
    const summary = { ...SLOW_RUN, session_id, ended_at: clock, local_day, ...change };
    const row = toSessionRow(summary, { userId, organizationId: null });
    database.insert(typingSession).values(row).run();
    const sessionId = session_id;
    database.insert(sessionAnalysis).values({ sessionId, userId, sourceText, analysis }).run();
  }

  // Enters the user with a score of 50, between newcomers with 60 and a rival with 40. With ahead
  // at 9 the user stands tenth; with behind at 1 there is somebody to beat.
  function compete(
    type: "weekly" | "special",
    { wpm = 20, language = "en", ahead = 0, behind = 0 } = {},
  ) {
    // The clock may have left the filed competitions behind, and listOpen finds only what has been
    // filed, so the schedule is brought up to date first.
    competitions.keepSchedule();
    const open = competitions.listOpen().find((each) => each.type === type);
    if (!open) throw new Error(`No ${type} competition`);
    const text = competitions.textsOf(open).find((each) => each.language === language);
    const attempt = (by: string, score: number) =>
      database
        .insert(competitionAttempt)
        .values({
          id: randomUUID(),
          competitionId: open.id,
          userId: by,
          language,
          textId: text?.id ?? "",
          sessionId: randomUUID(),
          wpm,
          accuracy: 100,
          difficultyMultiplier: 1,
          score,
          submittedAt: seconds(),
        })
        .run();
    attempt(userId, 50);
    if (behind) attempt(rival, 40);
    for (let place = 0; place < ahead; place++) {
      // Each place ahead needs a person of its own, because a board keeps one attempt per user.
      const id = randomUUID();
      database.insert(user).values({ id, name: id, email: id }).run();
      attempt(id, 60);
    }
  }

  // The rival takes first place unless the user has it, and then comes second. A rank of 4
  // therefore needs no further racers: the two rows simply say 4 and 1. The rival hosts by
  // default, so that races don't count as hosted by the user.
  function race(
    rank: number,
    { host = rival, leagueId }: { host?: string; leagueId?: string } = {},
  ) {
    const id = randomUUID();
    database
      .insert(throwdown)
      .values({
        id,
        creatorId: host,
        leagueId: leagueId ?? null,
        joinCode: id,
        textBody: "a race",
        wordCount: 2,
        language: "en",
        textSource: "custom",
        status: "complete",
        completedAt: seconds(),
      })
      .run();
    const racers = [
      { userId, finishRank: rank },
      { userId: rival, finishRank: rank === 1 ? 2 : 1 },
    ];
    for (const racer of racers) {
      database
        .insert(throwdownParticipant)
        .values({ id: randomUUID(), throwdownId: id, displayName: "", startedAt: 1, ...racer })
        .run();
    }
  }

  function joinLeague(createdBy: string) {
    const leagueId = randomUUID();
    database.insert(league).values({ id: leagueId, name: "League", createdBy }).run();
    const joinedAt = seconds();
    database.insert(leagueMember).values({ id: randomUUID(), leagueId, userId, joinedAt }).run();
    return leagueId;
  }

  function plan({ drillsDone = 0, isComplete = false } = {}) {
    const id = randomUUID();
    const common = { userId, language: "en", keyboardLayout: "qwerty" } as const;
    database
      .insert(roadmapSession)
      .values({ id, profile: {}, ...common })
      .run();
    // As a plan is left when the next one takes its place.
    const filing = { status: "archived", title: "", overview: "", weeks: [], targets: {} } as const;
    database
      .insert(roadmap)
      .values({
        id,
        roadmapSessionId: id,
        createdAt: clock,
        completedAt: isComplete ? clock : null,
        ...filing,
        ...common,
      })
      .run();
    // Twenty drills fill four weeks of five days: drill 7 falls in week 2 on day 3. Asking for
    // more than 20 done drills still gives 20.
    for (let drill = 0; drill < 20; drill++) {
      const [week, day] = [Math.floor(drill / 5) + 1, (drill % 5) + 1];
      const texts = { title: "", instructions: "", skills: [], minutes: 5 };
      database
        .insert(roadmapDrill)
        .values({
          id: randomUUID(),
          roadmapId: id,
          week,
          day,
          ...texts,
          completedAt: drill < drillsDone ? clock : null,
        })
        .run();
    }
  }

  const times = (count: number, act: (index: number) => void) => {
    for (let index = 0; index < count; index++) act(index);
  };
  // The week is added after each entry, so the next one meets a new weekly competition, and
  // whatever follows the last entry does too.
  const competeWeekly = (count: number, field = {}) =>
    times(count, () => {
      compete("weekly", field);
      clock += 7 * DAY;
    });

  /** What a person does until a figure is as high as asked for, and no higher. */
  const reach: Record<BadgeMetric, (figure: number) => void> = {
    bestWpm: (wpm_net) => type({ wpm_net }),
    cleanWpm: (wpm_net) => type({ wpm_net, accuracy: 98 }),
    bestAccuracy: (accuracy) => type({ accuracy }),
    highAccuracyRuns: (runs) => times(runs, () => type({ accuracy: 99.5 })),
    // The run with an error comes first and must add nothing, or one less than the goal would
    // already earn the badge.
    perfectRuns: (runs) => {
      type({ uncorrected_errors: 1 });
      times(runs, () => type({ uncorrected_errors: 0 }));
    },
    // A run at 50 accuracy breaks the series and a single good one follows. For 5 the figure must
    // be 5: neither 6, the sum, nor 1, the series still going.
    accuracyRunStreak: (runs) => {
      times(runs, () => type({ accuracy: 95 }));
      type();
      type({ accuracy: 95 });
    },
    totalRuns: (runs) => times(runs, () => type()),
    totalChars: (total_keystrokes) => type({ total_keystrokes }),
    totalMinutes: (minutes) => type({ duration_seconds: minutes * 60 }),
    // Two days between runs leave a day empty, so these days add up without ever forming a streak.
    activeDays: (days) =>
      times(days, () => {
        type();
        clock += 2 * DAY;
      }),
    // Five idle days at the end see the streak broken before anything is read; the longest one has
    // to stand all the same.
    longestStreak: (days) => {
      times(days, () => {
        type();
        clock += DAY;
      });
      clock += 5 * DAY;
    },
    // Nothing is done for this one. The entry is here because the record's type asks for one per
    // metric.
    currentStreak: () => {},
    competitionsEntered: (count) => {
      compete("special");
      competeWeekly(count - 1);
    },
    weeklyCompetitionsEntered: (count) => competeWeekly(count),
    specialCompetitionsEntered: (count) => times(count, () => compete("special")),
    competitionBestWpm: (wpm) => compete("special", { wpm }),
    competitionLanguages: (count) =>
      times(count, (index) => compete("weekly", { language: LANGUAGES[index] })),
    // Nine ahead makes tenth place, which counts; ten ahead in the last week makes eleventh, which
    // must not.
    weeklyTop10: (count) => {
      competeWeekly(count, { ahead: 9 });
      competeWeekly(1, { ahead: 10 });
    },
    // The last week is entered alone. First place on a board without anybody else must not count
    // as a win.
    competitionWins: (count) => {
      competeWeekly(count, { behind: 1 });
      competeWeekly(1);
    },
    throwdownsRaced: (count) => times(count, () => race(2)),
    throwdownWins: (count) => {
      times(count, () => race(1));
      race(2);
    },
    throwdownPodiums: (count) => {
      times(count, () => race(3));
      race(4);
    },
    throwdownsHosted: (count) => times(count, () => race(2, { host: userId })),
    leaguesJoined: (count) => times(count, () => joinLeague(rival)),
    leaguesFounded: (count) => times(count, () => joinLeague(userId)),
    leagueRaces: (count) => {
      const leagueId = joinLeague(rival);
      times(count, () => race(2, { leagueId }));
      race(2);
    },
    // Spends the points from first place downwards: a rank is raced while its points fit into what
    // is left, then the next rank is tried. What is left never falls below zero, so the sum is
    // exact. The loop needs ranks whose points can make up any remainder; one worth nothing would
    // be raced for ever.
    leaguePoints: (points) => {
      const leagueId = joinLeague(rival);
      for (let rank = 1, left = points; left > 0; ) {
        if (pointsFor(rank) > left) rank += 1;
        else {
          race(rank, { leagueId });
          left -= pointsFor(rank);
        }
      }
    },
    roadmapsCreated: (count) => times(count, () => plan()),
    roadmapsCompleted: (count) => {
      times(count, () => plan({ isComplete: true }));
      plan();
    },
    // One plan has room for 20 drills, so the figure is split over two: 25 becomes 12 and 13. That
    // also shows that drills add up across plans.
    roadmapDrillsDone: (count) => {
      plan({ drillsDone: Math.floor(count / 2) });
      plan({ drillsDone: Math.ceil(count / 2) });
    },
    modesPlayed: (count) => times(count, (index) => type({ mode: SESSION_MODES[index] })),
    timedDurations: (count) =>
      times(count, (index) => type({ mode_variant: `timed:${[15, 30, 60, 120][index]}` })),
    languagesTyped: (count) =>
      times(count, (index) => {
        const texts = LIBRARY_TEXTS.flatMap(({ variants }) => variants);
        const text = texts.find(({ language }) => language === LANGUAGES[index]);
        // As the app files it, whatever the text.
        type({ mode: "custom", language: "en" }, text?.body);
      }),
    gamesPlayed: (count) =>
      times(count, (index) => type({ mode: "game", game_id: `game-${index}` })),
  };

  return {
    reach,
    database,
    /** Answers the moment at which it begins. */
    letMonthPass() {
      const before = clock;
      clock += 30 * DAY;
      return before;
    },
    /** When each badge was earned. */
    async badges() {
      const { badges } = await awardBadges(context, {
        userId,
        organizationId: null,
        sessionId: "",
      });
      return new Map(badges.map(({ badgeId, earnedAt }) => [badgeId, earnedAt]));
    },
  };
}

test.each(BADGE_IDS)("%s is earned by who does what it says, then and not by less", async (id) => {
  const { metric, goal } = BADGE_CATALOG[id];
  const nearly = createWorld();
  nearly.reach[metric](goal - 1);
  expect((await nearly.badges()).get(id)).toBeUndefined();
  const done = createWorld();
  done.reach[metric](goal);
  const doneAt = done.letMonthPass();
  // An award dated when it was read would lie a month after doneAt and fail here. So would a
  // missing one, as undefined can't be compared.
  expect((await done.badges()).get(id)).toBeLessThanOrEqual(doneAt);
});

test("days that an earlier version left out are found again, and awards get their own day", async () => {
  const { reach, badges, database, letMonthPass } = createWorld();
  reach.longestStreak(7);
  const earned = await badges();
  // Awards are stored in seconds, hence the division; badges() answers in milliseconds.
  const readAt = letMonthPass() / 1000;
  // Stands in for figures kept under other rules, with a streak of 0 that the runs contradict.
  // Were it taken over, no new run would come to correct it and the deleted award would stay away.
  database
    .update(userBadgeStats)
    .set({ stats: { longestStreak: 0, counted: { rules: 1 } } })
    .run();
  database.delete(badgeAward).where(eq(badgeAward.badgeId, "on_fire")).run();
  // The awards that remain get a wrong day, that of the reading. Equality with the first answer
  // shows that both the lost award and the right days come back.
  database.update(badgeAward).set({ earnedAt: readAt }).run();
  expect(await badges()).toEqual(earned);
});
