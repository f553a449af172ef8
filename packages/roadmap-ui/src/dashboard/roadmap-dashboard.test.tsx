// @vitest-environment jsdom
import { TooltipProvider } from "@quillfield/design-system";
import { RoadmapSessionAnalyzer } from "@quillfield/roadmap";
import type {
  RoadmapDrillRun,
  RoadmapDrillView,
  RoadmapHistoryEntry,
  SkillSummary,
} from "@quillfield/validators/roadmap";
import { plan, planDrill } from "@quillfield/validators/testing";
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import type { LastDrillVerdict } from "../plan/use-roadmap-plan";
import { RoadmapDashboard } from "./roadmap-dashboard";

// Unmounts what a test rendered. Otherwise the screen queries of the next test would find its
// texts and buttons too.
afterEach(cleanup);

/**
 * A fixed noon in UTC, on 3 March 2025 since months count from 0, so the report doesn't depend on
 * the day the tests run.
 */
const NOW = Date.UTC(2025, 2, 3, 12);
const onPractise = vi.fn();

/**
 * Renders the dashboard with a report that the real analyzer makes from the plan, so these tests
 * cover the figures as well as the markup. The defaults apply to what is left out, not to null: a
 * null history stays null and stands for past plans that couldn't be read.
 */
function show(
  drills: RoadmapDrillView[],
  { runs = [], history = [], verdict = null }: Partial<Showing> = {},
) {
  const roadmap = plan(drills);
  const report = new RoadmapSessionAnalyzer()
    .plan(roadmap)
    .addAll(runs)
    .history(history ?? [])
    .report(NOW);
  render(
    <TooltipProvider>
      <RoadmapDashboard
        roadmap={roadmap}
        report={report}
        isPastKnown={history !== null}
        lastVerdict={verdict}
        onPractise={onPractise}
      />
    </TooltipProvider>,
  );
  // The same objects that the dashboard was given, so a test can compare them with what onPractise
  // receives.
  return roadmap.drills;
}
interface Showing {
  runs: RoadmapDrillRun[];
  history: RoadmapHistoryEntry[] | null;
  verdict: LastDrillVerdict | null;
}

const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>("button", { name });
/**
 * A title can stand in the hero as well as in the list. This takes the first list item that holds
 * it.
 */
const line = (title: string) =>
  screen.getAllByText(title).flatMap((text) => text.closest("li") ?? [])[0] as HTMLElement;

test("a new plan starts with its first day, and holds back the next", () => {
  const [first, second] = show([planDrill({ title: "One" }), planDrill({ title: "Two" })]);
  fireEvent.click(button("Begin"));
  expect(onPractise).toHaveBeenLastCalledWith(first);
  expect(screen.getByText("Target 30 WPM at 90% · 0 of 2 days done")).toBeTruthy();
  // The hero's button and the day's cell in the grid both lead to onPractise, hence two calls in
  // all.
  fireEvent.click(button("Week 1, day 1: One — next up — target 30 wpm at 90%"));
  expect(onPractise).toHaveBeenCalledTimes(2);
  const locked = "Week 1, day 2: Two — locked, pass week 1 day 1 first — target 30 wpm at 90%";
  expect(button(locked).disabled).toBe(true);
  expect(within(line("Two")).getByText("Pass week 1 day 1 first")).toBeTruthy();
  expect(second?.title).toBe("Two");
  expect(screen.getByText(/^This is your first plan/)).toBeTruthy();
  // The first rendering has to go before the next, or its "first plan" sentence would still be
  // found below.
  cleanup();
  show([planDrill()], { history: null });
  expect(screen.queryByText(/^This is your first plan/)).toBeNull();
});

test("a day that is still being written can't be started from anywhere", () => {
  // While the passage is pending the hero leaves its button out, whereas the grid keeps the day's
  // button but disables it.
  show([planDrill({ title: "One", passage: null, passageStatus: "pending" })]);
  expect(screen.queryByRole("button", { name: "Begin" })).toBeNull();
  expect(button(/day 1: One — next up/).disabled).toBe(true);
  expect(within(line("One")).getByText("Preparing…")).toBeTruthy();
});

test("a done day shows its run, and a failed one what it lacked", () => {
  const done = planDrill({ title: "One", completedAt: NOW });
  const next = planDrill({ title: "Two" });
  // The fractions test the rounding: 41.4 WPM has to show as 41, and an accuracy of 96.5 as 97%.
  const run = { drillId: done.id, endedAt: NOW, wpmNet: 41.4, accuracy: 96.5 } as RoadmapDrillRun;
  show([done, next], {
    runs: [{ ...run, consistency: null, durationSeconds: 90, totalKeystrokes: 300 } as never],
    verdict: { drillId: next.id, passed: false, verdict: "both_short" } as LastDrillVerdict,
  });
  expect(button(/41 net WPM at 97%, above target$/)).toBeTruthy();
  expect(within(line("One")).getByText("41 wpm · 97%")).toBeTruthy();
  expect(within(line("Two")).getByText("speed and accuracy short")).toBeTruthy();
  expect(within(line("Two")).getByRole("button", { name: "Try again" })).toBeTruthy();
  expect(screen.getByText("Your last few drills average 1 WPM above target.")).toBeTruthy();
  expect(screen.getByText("1-day streak")).toBeTruthy();
});

test("a plan whose days are all done asks for a new assessment", () => {
  // The only day is done, so the hero falls back on it and offers "Repeat". The week is folded,
  // and no second "Repeat" may show.
  show([planDrill({ completedAt: NOW })]);
  expect(screen.getByText("Plan complete")).toBeTruthy();
  expect(screen.getByRole("button", { name: /^Week 1/, expanded: false })).toBeTruthy();
  expect(screen.getAllByRole("button", { name: "Repeat" })).toHaveLength(1);
});

test("what got better and worse since the last plan", () => {
  // The comparison needs nothing but the error rate, so the rest of the summary is left out.
  const summary = (errorRate: number) => ({ errorRate }) as SkillSummary;
  const past = {
    ...plan([], { targets: { netWpm: 37.6, accuracy: 95 } }),
    diff: [
      { skill: "left_index", before: summary(0.02), after: summary(0.0323) },
      { skill: "top_row", before: summary(0.0104), after: summary(0.01) },
    ],
  } as RoadmapHistoryEntry;
  show([planDrill()], { history: [past] });
  expect(screen.getByText("watch this")).toBeTruthy();
  const moves = screen.getByRole("region", { name: "Since your last roadmap" });
  // Improvements come first, although the diff names the regression first. The left index finger
  // went from 0.02 to 0.0323, which is 1.2 points, and the top row fell by 0.04 points, too little
  // for one decimal.
  expect([...moves.querySelectorAll("li")].map(({ textContent }) => textContent)).toEqual([
    "Fewer errorsTop row<0.1 pts",
    "More errorsLeft index finger1.2 pts",
  ]);
  expect(within(moves).getByText("Your target speed went up 2 WPM.")).toBeTruthy();
});
