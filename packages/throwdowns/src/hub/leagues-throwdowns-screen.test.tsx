// @vitest-environment jsdom
import { PageActionsSlotProvider, useAccount } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { LeagueFeedEntry } from "@quillfield/validators/leagues";
import type { ThrowdownFeedEntry, ThrowdownStanding } from "@quillfield/validators/throwdowns";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useThrowdown } from "../race/use-throwdown";
import { useServerClock } from "../time/use-server-clock";
import { LeaguesThrowdownsScreen } from "./leagues-throwdowns-screen";

/**
 * Builds a full entry for a scheduled race hosted by the user. The given part is spread last, so
 * it overrides the defaults.
 */
const race = (part: Partial<ThrowdownFeedEntry>): ThrowdownFeedEntry => ({
  id: "sprint",
  title: "Sprint",
  joinCode: "ABC-DEF",
  label: "scheduled",
  language: "en",
  textSource: "library",
  startBehaviour: "manual",
  startPolicy: null,
  scheduledStartAt: null,
  mode: "wait_for_all",
  raceDurationMs: null,
  completedAt: null,
  createdAt: 1,
  isPublic: true,
  isCreator: true,
  textPreview: "",
  participants: [],
  leaderboardPreview: [],
  ...part,
});

/**
 * Plays the part of the service's data: the fake feed reads this variable at each call, so a test
 * changes it to change the next reading.
 */
let races: ThrowdownFeedEntry[];
/**
 * The second runner has no rank, speed or accuracy, which covers a race that wasn't finished.
 */
const standings: ThrowdownStanding[] = [
  { finishRank: 1, displayName: "Ben", wpm: 70, accuracy: 98 },
  { finishRank: null, displayName: "Cy", wpm: null, accuracy: null },
];
let leagues: LeagueFeedEntry[];
const friday: LeagueFeedEntry = {
  id: "friday",
  name: "Friday",
  description: null,
  rollupLabel: null,
  isCreator: true,
  participants: [],
  throwdowns: [],
  overallLeaderboardPreview: [],
};
/**
 * Creating and deleting change the shared list as well as answering, so a reading made afterwards
 * shows the result.
 */
const league = {
  // The variable is read inside the function. A list captured when this object was made would miss
  // later assignments.
  feed: async () => ({ leagues, nextCursor: null }),
  create: vi.fn(async () => {
    leagues = [friday];
    return friday;
  }),
  detail: async () => ({
    name: "Friday",
    standings: [
      { rank: 1, userId: "ben", userName: "Ben", points: 18, bestWpm: 71, races: 2 },
      { rank: 2, userId: "ada", userName: "Ada", points: 16, bestWpm: 75, races: 2 },
    ],
    history: [],
  }),
  delete: vi.fn(async () => {
    leagues = [];
    return true;
  }),
};
/**
 * By default the calls to delete, patch and join are refused. A test that needs success overrides
 * a single call, and the next one is refused again.
 */
const throwdown = {
  feed: async () => ({ throwdowns: races, nextCursor: null, serverNow: Date.now() }),
  live: vi.fn(async () => null),
  results: vi.fn(
    async (): Promise<object | null> => ({ status: "complete", completedAt: 1, standings }),
  ),
  delete: vi.fn(async () => false),
  patch: vi.fn(async () => false),
  join: vi.fn(async (): Promise<{ throwdownId: string } | null> => null),
  connect: vi.fn(async () => true),
  disconnect: vi.fn(async () => true),
  // Subscribing gives back an unsubscribe function, which does nothing here.
  onMessage: () => () => {},
};

/**
 * An object by default; one null answer makes the join dialog say that the service can't be
 * reached.
 */
const me = vi.fn(async (): Promise<object | null> => ({}));

beforeEach(() => {
  // Clears the recorded calls, so checks such as "not called" cover one test.
  vi.clearAllMocks();
  races = [];
  leagues = [];
  window.api = {
    app: { me },
    throwdown,
    league,
    presence: { snapshot: async () => ({ online: [] }), onMessage: () => () => {} },
    config: { get: async () => ({ webBaseUrl: "https://quillfield.example" }) },
  } as never;
  // jsdom has no matchMedia, so a fixed answer stands in for it; this one matches every query.
  window.matchMedia = () =>
    ({ matches: true, addEventListener() {}, removeEventListener() {} }) as never;
  // The signed-in user is Ada, which the tests rely on for the "You" mark, the name sent on
  // connecting and the winner's heading.
  useAccount.setState({ me: { user: { id: "ada", name: "Ada" } } as never });
});
// The screen is unmounted before the race store is reset, so the reset can't render it again. The
// reset is needed because the store outlives each test.
afterEach(() => {
  cleanup();
  useThrowdown.getState().reset();
});

/**
 * Renders the screen with a separate element as the slot for page actions. The async act lets the
 * first readings settle before a test looks at the page.
 */
async function open() {
  const actions = document.body.appendChild(document.createElement("div"));
  await act(
    async () =>
      void render(
        <PageActionsSlotProvider value={actions}>
          <LeaguesThrowdownsScreen LibraryPicker={() => null} winnerMedal="Medal" />
        </PageActionsSlotProvider>,
      ),
  );
}
/**
 * Fails when no button or several have the name, so a press can't hit the wrong one unnoticed.
 */
const button = (name: string) => screen.getByRole("button", { name });
const press = (name: string) => act(async () => void fireEvent.click(button(name)));

test("a code is joined in capitals, and a refused one is explained", async () => {
  await open();
  expect(screen.getByText("No throwdowns yet.")).toBeTruthy();
  await press("Join");
  fireEvent.change(screen.getByLabelText("Throwdown Code"), { target: { value: " ab3-x9k " } });
  // The page has a Join button of its own, so the last match is taken to reach the one in the
  // dialog.
  const join = screen.getAllByRole("button", { name: "Join" }).at(-1) as HTMLElement;
  await act(async () => void fireEvent.click(join));
  expect(screen.getByText(/^Couldn't join/)).toBeTruthy();
  // The join is refused as before, but the account call now answers null too, and that changes the
  // explanation from a refused code to an unreachable service.
  me.mockResolvedValueOnce(null);
  await act(async () => void fireEvent.click(join));
  expect(screen.getByText(/^The service can't be reached/)).toBeTruthy();
  expect(throwdown.connect).not.toHaveBeenCalled();

  throwdown.join.mockResolvedValueOnce({ throwdownId: "sprint" });
  await act(async () => void fireEvent.click(join));
  // The typed " ab3-x9k " has lost its spaces and gained capitals.
  expect(throwdown.join).toHaveBeenLastCalledWith({ code: "AB3-X9K" });
  expect(throwdown.connect).toHaveBeenCalledWith({ throwdownId: "sprint", displayName: "Ada" });
});

test("a code that is answered after its dialog has closed leads nowhere", async () => {
  await open();
  await press("Join");
  // Holds the answer back, so that the dialog can be closed while the request is still open.
  const { promise, resolve } = Promise.withResolvers<{ throwdownId: string }>();
  throwdown.join.mockReturnValueOnce(promise);
  const field = screen.getByLabelText("Throwdown Code");
  fireEvent.change(field, { target: { value: "AB3-X9K" } });
  fireEvent.submit(field);
  await press("Close");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  // The code turns out to be good, but the user has left; entering the race now would pull them
  // away from the hub.
  await act(async () => resolve({ throwdownId: "sprint" }));
  expect(throwdown.connect).not.toHaveBeenCalled();
});

test("a race that couldn't be deleted is still there, and the user hears of it", async () => {
  races = [race({})];
  const error = vi.spyOn(toast, "error");
  await open();
  await press("Delete Sprint");
  await press("Delete");
  // The fake refuses the deletion, so there must be one toast, a closed dialog and a card still in
  // place.
  expect(throwdown.delete).toHaveBeenCalledWith({ throwdownId: "sprint" });
  expect(error).toHaveBeenCalledOnce();
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(screen.getByRole("article", { name: "Sprint" })).toBeTruthy();
});

test("a race is renamed by its host until it starts", async () => {
  races = [race({})];
  await open();
  await press("Edit Sprint");
  const title = screen.getByLabelText("Title");
  fireEvent.change(title, { target: { value: " Final " } });
  // The first save is refused, which keeps the dialog open with its reason and lets the same title
  // be saved again below.
  await press("Save");
  expect(screen.getByText("Only scheduled throwdowns can be renamed.")).toBeTruthy();
  // The service's data changes together with the accepted answer, so the new title on the card has
  // to come from a fresh reading.
  throwdown.patch.mockImplementationOnce(async () => {
    races = [race({ title: "Final" })];
    return true;
  });
  await press("Save");
  // " Final " is sent without its outer spaces.
  expect(throwdown.patch).toHaveBeenLastCalledWith({ throwdownId: "sprint", title: "Final" });
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(screen.getByRole("article", { name: "Final" })).toBeTruthy();
});

test("a league is founded, ranks its members, and leaves its races behind", async () => {
  await open();
  await press("New League");
  fireEvent.change(screen.getByLabelText("Name"), { target: { value: "Friday" } });
  await press("Create");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(league.create).toHaveBeenCalledWith({ name: "Friday" });
  const heat = race({ id: "heat", title: "Heat" });
  const overallLeaderboardPreview = [{ rank: 1, displayName: "Ben", avgWpm: 70 }];
  leagues = [{ ...friday, throwdowns: [heat], overallLeaderboardPreview }];
  // Focusing the window makes the hub read its feeds again, which brings in the league data
  // assigned just above.
  await act(async () => void fireEvent.focus(window));
  expect(screen.getByRole("article", { name: "Friday" }).textContent).toContain("70 WPM");

  await press("View full");
  // Waits for the board to load; the slice below drops the header row. "1Ben18712" runs the cells
  // together: rank 1, Ben, 18 points, best speed 71, 2 races.
  const rows = await screen.findAllByRole("row");
  expect(rows.map(({ textContent }) => textContent).slice(1)).toEqual([
    "1Ben18712",
    "2AdaYou16752",
  ]);
  await press("Close");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());

  // The detached race is put into the race feed before the deletion, so finding its card at the
  // end shows that this feed was read again too.
  races = [heat];
  await press("Delete Friday");
  await press("Delete");
  await waitFor(() => expect(screen.queryByRole("article", { name: "Friday" })).toBeNull());
  expect(screen.getByRole("article", { name: "Heat" })).toBeTruthy();
});

test("only its founder is offered to change or delete a league", async () => {
  leagues = [friday, { ...friday, id: "monday", name: "Monday", isCreator: false }];
  await open();
  expect(screen.getByRole("article", { name: "Monday" })).toBeTruthy();
  // The pattern ends in a space, so it matches buttons that name a league. Two results, both for
  // Friday, prove that Monday offers neither.
  expect(screen.getAllByRole("button", { name: /^(Edit|Delete) / })).toEqual([
    button("Edit Friday"),
    button("Delete Friday"),
  ]);
});

test("a finished race has its board in place of its lobby", async () => {
  races = [race({ label: "finished", leaderboardPreview: standings })];
  await open();
  expect(screen.queryByRole("button", { name: "Join to lobby" })).toBeNull();
  await press("View full");
  const rows = screen.getByRole("dialog").querySelectorAll("li");
  // Cy has no rank but is numbered 2 by place in the list, and the missing speed is shown as a
  // dash.
  expect([...rows].map(({ textContent }) => textContent)).toEqual(["1Ben70 WPM", "2Cy—"]);
});

test("what couldn't be read isn't called empty", async () => {
  races = [race({ label: "finished", leaderboardPreview: standings })];
  // Fails the first reading alone; the spy then falls back to the fake feed, so the reading on
  // focus succeeds.
  vi.spyOn(league, "feed").mockResolvedValueOnce(null as never);
  throwdown.results.mockResolvedValueOnce(null);
  await open();
  expect(screen.getByText("Couldn’t load your leagues")).toBeTruthy();
  await press("View full");
  expect(screen.getByText(/^Couldn’t load the results/)).toBeTruthy();

  await press("Close");
  // A rejected reading must end like a null one. The race loaded earlier gives way to the failure
  // message, while the leagues, now read and empty, say so.
  vi.spyOn(throwdown, "feed").mockRejectedValueOnce(new Error("gone"));
  await act(async () => void fireEvent.focus(window));
  expect(screen.getByText("No leagues yet.")).toBeTruthy();
  expect(screen.getByText("Couldn’t load your throwdowns")).toBeTruthy();
});

test("a search is told what it has found", async () => {
  races = [race({})];
  await open();
  const search = screen.getByLabelText("Search leagues and throwdowns");
  fireEvent.change(search, { target: { value: "spri" } });
  fireEvent.keyDown(search, { key: "Enter" });
  // The fake feeds ignore the query, so the counts are simply what they returned: no leagues and
  // one race. A null cursor leaves out "or more".
  await screen.findByText("0 leagues, 1 throwdown found");
});

test("the results keep the service's order, and go with the race", async () => {
  // Shared by the two who didn't finish. One gets a completion of 42 and the other none, which
  // must read as 0%.
  const runner = { finishRank: null, wpm: 0, accuracy: null };
  useThrowdown.setState({
    phase: "results",
    activeId: "sprint",
    results: [
      {
        userId: "ben",
        displayName: "Ben",
        finishRank: 1,
        wpm: 71,
        accuracy: 96.5,
        attemptsUsed: 1,
      },
      { userId: "ada", displayName: "Ada", finishRank: 1, wpm: 71, accuracy: null },
      { userId: "cy", displayName: "Cy", ...runner, completion: 42 },
      { userId: "di", displayName: "Di", ...runner },
    ],
  });
  await open();
  expect(screen.getByRole("heading").textContent).toBe("🏆 You won!");
  expect(screen.getByText("Medal")).toBeTruthy();
  // Ben and Ada share rank 1 but are numbered 1 and 2 by their place in the list. An accuracy of
  // 96.5 is shown as 97%, and a missing accuracy or attempt count is left out.
  expect(screen.getAllByRole("listitem").map(({ textContent }) => textContent)).toEqual([
    "1. Ben71 wpm · 97% · 1 attempt",
    "2. Ada71 wpm",
    "3. CyDNF · 42% typed",
    "4. DiDNF · 0% typed",
  ]);
  await press("Back to Throwdowns");
  // Leaving the results also disconnects from the race, and the hub's controls come back.
  expect(throwdown.disconnect).toHaveBeenCalledWith({ throwdownId: "sprint" });
  expect(button("New Throwdown")).toBeTruthy();
});

test("a clock that is set right behind the track is followed, though the room says nothing", async () => {
  // The fake clock has to be in place before the server time is set, since the offset is taken
  // from it: 400,000 against 1,000,000 puts this device 600,000 ms ahead.
  vi.useFakeTimers({ now: 1_000_000 });
  const truth = 400_000;
  useServerClock.getState().setFromServerNow(truth);
  useThrowdown.setState({ phase: "race", activeId: "sprint" });
  await open();
  // The device clock jumps to the true time, so the stored offset is now wrong by its whole size.
  vi.setSystemTime(truth);
  await act(async () => void vi.advanceTimersByTime(500));
  // After the 500 ms both must read the same. With the old offset the server clock would still be
  // 600,000 ms behind.
  expect(useServerClock.getState().now()).toBe(Date.now());
  // Fake timers would otherwise carry over into the next test.
  vi.useRealTimers();
});

test("nobody wins alone", async () => {
  // Ada holds rank 1 as in the winning case, but the other runner has no rank, so neither the
  // winner's heading nor the medal may appear.
  const ada = { userId: "ada", displayName: "Ada", finishRank: 1, wpm: 71, accuracy: null };
  const absent = { userId: "ben", displayName: "Ben", finishRank: null, wpm: 0, accuracy: null };
  useThrowdown.setState({ phase: "results", activeId: "sprint", results: [ada, absent] });
  await open();
  expect(screen.getByRole("heading").textContent).toBe("Results");
  expect(screen.queryByText("Medal")).toBeNull();
});
