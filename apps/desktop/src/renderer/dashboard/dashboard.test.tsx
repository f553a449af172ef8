// @vitest-environment jsdom
import { openDatabase, PERSONAL_CONTEXT } from "@quillfield/db";
import type { StatsDailyInput } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { render, screen } from "@testing-library/react";
import { v7 as uuidv7 } from "uuid";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createSessionStore } from "../../main/sessions/session-store";
import { Dashboard } from "./dashboard";

/**
 * Enough runs to give many of the 450 days several of them.
 */
const RUNS = 5_000;
const USER = "ada";

/**
 * setDate takes zero and negative days and rolls back over months and years, and it counts
 * calendar days, so a change of the clocks can't skip one.
 */
const dayBefore = (days: number) => {
  const date = new Date();
  date.setDate(date.getDate() - days);
  // The one locale that writes a date as the records do.
  return date.toLocaleDateString("en-CA");
};

/** More than a year of runs: some days have many, some have none, and no two runs are alike. */
function fileRuns() {
  const folder = temporaryFolder();
  const { raw } = openDatabase(`${folder}/quillfield.db`);
  const store = createSessionStore({ raw, logsDir: `${folder}/logs` });
  const { summary, analysis, sourceText } = typedRun({}, { text: "a few words" });
  const runs = Array.from({ length: RUNS }, (_, index) => {
    // Spreads the runs over 0 to 449 days back: run 1 gives 7919 % 20011 % 450 = 269. Days 6, 17,
    // 28 and so on up to 369 are emptied by moving their runs one day further back. That limits
    // recent streaks to ten days, while days 370 to 449 may form one of up to 80.
    const back = ((index * 7919) % 20_011) % 450;
    // The longest streak and the best lie further back than the grid.
    const daysAgo = back < 380 && back % 11 === 6 ? back + 1 : back;
    // Between 50 and 449 keystrokes, of which at most 16 are wrong, so the correct ones never fall
    // below zero.
    const typed = 50 + ((index * 31) % 400);
    // Speeds lie from 40 to just under 90, and runs older than 400 days get 100 more. The best
    // speed therefore always comes from outside the grid.
    return {
      analysis,
      sourceText,
      summary: {
        ...summary,
        session_id: uuidv7(),
        local_day: dayBefore(daysAgo),
        wpm_net: 40 + ((index * 104_729) % 5_000) / 100 + (daysAgo > 400 ? 100 : 0),
        total_keystrokes: typed,
        correct_keystrokes: typed - (index % 17),
        duration_seconds: 15 + ((index * 13) % 90),
      },
    };
  });
  store.applyRemoteSessions(USER, runs, 0);
  return { store, summaries: runs.map((run) => run.summary) };
}

/**
 * The texts of the label and its neighbours, in the order drawn. The label itself is at index 0,
 * so the value is at 1.
 */
const figure = (label: string) =>
  [...(screen.getByText(label).parentElement?.children ?? [])].map((part) => part.textContent);

test("5,000 runs come to what they add up to by hand", async () => {
  const { store, summaries } = fileRuns();
  const nothing = async () => null;
  window.api = {
    session: { onArrived: () => () => {} },
    dashboard: { summary: async () => ({ libraryCount: 40 }) },
    stats: {
      // Answers from the real store, so the test covers the database's sums as well as the
      // screen's.
      daily: async (input: StatsDailyInput) => ({
        days: store.listDailyStats(USER, PERSONAL_CONTEXT, input),
      }),
      keys: async () => ({ keys: store.listKeyStats(USER, PERSONAL_CONTEXT) }),
    },
    roadmap: { plan: nothing },
    academy: { progress: nothing },
    library: { list: async () => [] },
  } as never;
  render(<Dashboard isOffered={() => true} />);

  // From the Sunday 52 weeks before this week's.
  const firstDay = dayBefore(new Date().getDay() + 364);
  // Dates written as year, month, day sort as text in calendar order, so plain string comparison
  // works.
  const year = summaries.filter((run) => run.local_day >= firstDay);
  const daysOf = (runs: typeof summaries) => new Set(runs.map((run) => run.local_day));
  const days = daysOf(summaries);
  let current = 0;
  // Counts back from today and stops at the first day without a run, which is day 6 at the latest.
  while (days.has(dayBefore(current))) current += 1;
  let longest = 0;
  // Runs past the oldest possible day, 449, and starts again from zero at each empty day.
  for (let back = 0, streak = 0; back <= 451; back += 1) {
    streak = days.has(dayBefore(back)) ? streak + 1 : 0;
    longest = Math.max(longest, streak);
  }
  // Today and the six days before it make seven.
  const week = summaries.filter((run) => run.local_day >= dayBefore(6));
  let [typed, correct, seconds] = [0, 0, 0];
  for (const run of week) {
    typed += run.total_keystrokes;
    correct += run.correct_keystrokes;
    seconds += run.duration_seconds;
  }
  // Rounded to minutes before it is split into hours: 7,384 seconds are 123 minutes, shown as "2h
  // 3m".
  const minutes = Math.round(seconds / 60);

  await screen.findByText(
    `${year.length} sessions across ${daysOf(year).size} days · ${current}-day streak · best ${longest}`,
  );
  const best = Math.max(...summaries.map((run) => run.wpm_net));
  expect(figure("Best WPM")[1]).toBe(String(Math.round(best)));
  expect(figure("Accuracy")[1]).toBe(`${Math.round((100 * correct) / typed)}%`);
  expect(figure("Streak").slice(1)).toEqual([String(current), `best ${longest}`]);
  expect(figure("This week")[1]).toBe(`${Math.floor(minutes / 60)}h ${minutes % 60}m`);
  expect(screen.getByText("40 passages")).toBeTruthy();
});
