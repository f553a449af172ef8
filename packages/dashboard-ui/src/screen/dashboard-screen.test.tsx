// @vitest-environment jsdom
import { useAccount, useSession, useUi } from "@quillfield/app-state";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useDashboard } from "../data/use-dashboard";
import { DashboardScreen } from "./dashboard-screen";

/**
 * The en-CA locale writes YYYY-MM-DD in local time, the form of the `day` field. An ISO string
 * would give the UTC day, which can differ near midnight.
 */
const toDay = (date: Date) => date.toLocaleDateString("en-CA");
const daily = vi.fn();
const plan = vi.fn();
const summary = vi.fn();
/** Tells the page that runs were filed. */
let arrive = () => {};

beforeEach(() => {
  // The stores outlive a test. Passing `true` replaces the whole state instead of merging into it,
  // so nothing set by an earlier test stays behind.
  useUi.setState(useUi.getInitialState(), true);
  useDashboard.setState(useDashboard.getInitialState(), true);
  daily.mockImplementation(async () => ({ days: [] }));
  plan.mockImplementation(async () => null);
  summary.mockImplementation(async () => null);
  // Holds just the calls these tests need, hence the cast. Keys answer null and the academy
  // rejects in every test, so both ways of failing are covered.
  window.api = {
    dashboard: { summary },
    stats: { daily, keys: async () => null },
    session: {
      onArrived(listener: typeof arrive) {
        // Keeps the page's listener, so that a test can call `arrive()` in the place of the app.
        arrive = listener;
        return () => {};
      },
    },
    roadmap: { plan },
    academy: { progress: () => Promise.reject(new Error("not there")) },
  } as never;
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * The async `act` lets answers that are already settled reach the store and the page before a test
 * looks.
 */
const open = (isOffered = true) =>
  act(async () => {
    render(<DashboardScreen isOffered={() => isOffered} libraryLaunch={null} academyCard={null} />);
  });
/**
 * Matches the whole text of an element. `queryByText` throws on two matches, so true also means
 * that the text is there once.
 */
const has = (text: string) => screen.queryByText(text) !== null;

test("leads nowhere that isn't there", async () => {
  await open(false);
  expect(screen.getAllByRole("heading", { level: 3 }).map((title) => title.textContent)).toEqual([
    "Speed over time",
    "Practice streak",
    "Keys to work on",
  ]);
  expect(has("No finished sessions yet — your first one starts the line.")).toBe(true);
});

test("shows what came, and says what didn't", async () => {
  // The days fail while summary and plan succeed, which shows that one failed part doesn't take
  // the others with it.
  daily.mockRejectedValue(new Error("no"));
  summary.mockResolvedValue({
    competitions: [],
    throwdowns: [{ id: "r", title: "Friday race", label: "live", participants: [{}] }],
    badgeCount: 3,
    gameCount: null,
    libraryCount: 0,
  });
  // One of two drills is done, hence "1/2", and the open one is the next step: "Week 1 · Day 2",
  // "Reaches".
  const drills = [
    { week: 1, day: 1, title: "Home row", completedAt: 1 },
    { week: 1, day: 2, title: "Reaches", completedAt: null },
  ];
  const weeks = [{ week: 1, theme: "Even hands" }];
  plan.mockResolvedValue({ roadmap: { weeks, drills } });
  await open();
  // A count of 0 is shown as "0 passages", while the null game count leaves "Typing games" without
  // a number.
  for (const text of [
    ...["0 passages", "Typing games", "3 earned", "None right now", "1 open"],
    ...["Couldn’t load your progress.", "Couldn’t load your activity."],
    ...["Couldn’t load your keys."],
    ...["Even hands", "1/2", "Week 1 · Day 2", "Reaches", "Racing now · 1 racer"],
  ]) {
    expect(has(text), text).toBe(true);
  }
  // The first reread is partial and later ones are complete, so the note has to appear and then go
  // away again.
  daily.mockResolvedValueOnce({ days: [], isPartial: true }).mockResolvedValue({ days: [] });
  await act(async () => arrive());
  expect(has("More of your runs may still come from your account.")).toBe(true);
  await act(async () => arrive());
  expect(has("More of your runs may still come from your account.")).toBe(false);
  expect(has("No typing activity in the last year yet.")).toBe(true);
  fireEvent.click(screen.getByRole("button", { name: /^Badges/ }));
  expect(useUi.getState().activeScreen).toBe("badges");
});

test("says of nothing that there is none before it could be read", async () => {
  plan.mockResolvedValue({ roadmap: null, everFetched: false });
  // Never settles, so the refresh can't end. The plan has answered by then, but with nothing
  // fetched yet it still reads as loading.
  summary.mockReturnValue(new Promise(() => {}));
  await open();
  expect(has("Loading your roadmap…")).toBe(true);
  expect(has("Loading your competitions…")).toBe(true);
  cleanup();
  // Now every read settles and the refresh ends, so what is still unknown counts as failed.
  summary.mockResolvedValue(null);
  await open();
  expect(has("Couldn’t load your roadmap.")).toBe(true);
  expect(has("Couldn’t load competitions.")).toBe(true);
  plan.mockResolvedValue({ roadmap: null, everFetched: true });
  // Focus makes the page read again. With `everFetched` true, a null roadmap means that there is
  // no plan.
  await act(async () => void window.dispatchEvent(new Event("focus")));
  expect(has("No plan yet — an assessment writes you one.")).toBe(true);
});

test("counts a run once its sheet has closed, and a new day once it is looked at", async () => {
  // Fakes the date alone: promises and timers have to run on for `act` to finish.
  vi.useFakeTimers({ now: new Date(2026, 2, 28, 23, 50), toFake: ["Date"] });
  await open();
  const run = { sessionCount: 1, totalKeystrokes: 9, totalCorrect: 9, wpmNetSum: 50 };
  daily.mockImplementation(async () => ({
    days: [{ ...run, day: toDay(new Date()), totalSeconds: 60, bestWpmNet: 50 }],
  }));
  // Nothing is typed here. The mock's answer has changed, so the new footer shows that closing the
  // sheet reads the days again.
  await act(async () => useUi.getState().openTyping());
  await act(async () => useUi.getState().closeTyping());
  const footer = "1 session across 1 day · 1-day streak · best 1";
  expect(has(footer)).toBe(true);

  // Twenty minutes later it is the next day, and the mock dates its run by the new clock.
  vi.setSystemTime(new Date(2026, 2, 29, 0, 10));
  await act(async () => void window.dispatchEvent(new Event("focus")));
  expect(has(footer)).toBe(true);
  // The footer reads the same on both days, so this date is what proves that the page moved on.
  expect(screen.getByTitle("1 session on 29 Mar 2026")).toBeTruthy();
});

test("nobody sees the figures of the user before", async () => {
  summary.mockResolvedValue({ badgeCount: 7 });
  await open();
  expect(has("7 earned")).toBe(true);
  cleanup();
  // Leaves the new user's summary pending, so no answer can overwrite the 7. The store isn't reset
  // between the two openings either: the change of user has to clear it.
  summary.mockReturnValue(new Promise(() => {}));
  useSession.setState({ user: { id: "u2", name: "", email: "" } });
  await open();
  expect(has("7 earned")).toBe(false);
});

test("figures that come late for the profile before aren't shown", async () => {
  const show = (activeOrganizationId: string | null) =>
    useAccount.setState({ me: { user: { id: "u2" }, activeOrganizationId } as never });
  show(null);
  // Settled by hand, so that the answer for the first profile can arrive after the switch to the
  // second.
  const late = Promise.withResolvers<object>();
  summary.mockReturnValueOnce(late.promise);
  await open();
  await act(async () => show("club"));
  await act(async () => late.resolve({ badgeCount: 7 }));
  // The switch itself asked again, which makes the first request outdated: its answer is dropped
  // when it comes.
  expect(summary).toHaveBeenCalledTimes(2);
  expect(has("7 earned")).toBe(false);
});
