// @vitest-environment jsdom
import { PageActionsSlotProvider, useAccount, useSession, useUi } from "@quillfield/app-state";
import type {
  CompetitionCurrentResponse,
  CompetitionLeaderboardResponse,
  CompetitionSummary,
  CompetitionTextResponse,
} from "@quillfield/validators/competitions";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useCompetitions } from "../competitions/use-competitions";
import { CompetitionsScreen } from "./competitions-screen";
import { GlobalLeaderboardScreen } from "./global-leaderboard-screen";

// Lottie alone is replaced, by an empty element. The other components stay real, so the roles,
// names and focus that the tests look for are theirs.
vi.mock(import("@quillfield/design-system"), async (load) => ({
  ...(await load()),
  Lottie: () => <i />,
}));

const HOUR = 3_600_000;

/**
 * Open by default: it began an hour ago, ends in two hours and has one of five attempts used. The
 * times are taken at the call, and the given fields come last, so they win.
 */
const competition = (id: string, fields: Partial<CompetitionSummary> = {}): CompetitionSummary => ({
  id,
  type: "weekly",
  title: `Week ${id}`,
  startsAt: Date.now() - HOUR,
  endsAt: Date.now() + 2 * HOUR,
  status: "active",
  languages: ["en", "de", "eo"].map((language) => ({
    language,
    textId: language,
    wordCount: 100,
    difficultyMultiplier: 1,
  })),
  attemptsMax: 5,
  attemptsUsed: 1,
  attemptsRemaining: 4,
  ...fields,
});
const special = competition("gala", { type: "special", title: "Gala" });

const passage = (language: string, body: string): CompetitionTextResponse => ({
  competitionId: "9",
  language,
  textId: language,
  body,
  wordCount: 100,
  difficultyMultiplier: 1.25,
  specialCharacters: [],
});

/**
 * The competition part of window.api. By default a passage is its language code 101 times over, so
 * a test can tell from the text which language was asked for.
 */
const api = {
  current: vi.fn<() => Promise<CompetitionCurrentResponse | null>>(),
  text: vi.fn(async ({ language }: { language: string }) =>
    passage(language, `${language} `.repeat(101)),
  ),
  leaderboard: vi.fn(),
  overall: vi.fn(),
};
/**
 * A board that was read and has no entries, unlike null, by which the tests mean one that couldn't
 * be read.
 */
const emptyBoard = async ({ language }: { language: string }) => ({
  language,
  entries: [],
  me: null,
});
/**
 * Esperanto isn't active. Its passage can still be chosen in a competition, under the button "EO",
 * but it gets no all-time board.
 */
const listLanguages = vi.fn(async () => [
  { id: "1", code: "en", name: "English", active: true, sortOrder: 1 },
  { id: "2", code: "de", name: "Deutsch", active: true, sortOrder: 2 },
  { id: "3", code: "eo", name: "Esperanto", active: false, sortOrder: 3 },
]);
/**
 * Sets what later reads find; a page already shown learns of it with its next refresh. Without
 * arguments nothing is open. The half hour in 2.5 leaves time to pass during a test while the text
 * still says "2h".
 */
const open = (...competitions: CompetitionSummary[]) =>
  api.current.mockResolvedValue({ competitions, nextStartsAt: Date.now() + 2.5 * HOUR });

// The stores outlive a test, so these three go back to their initial state; the second argument
// replaces the state instead of merging into it. The boards are mocked anew because clearing a
// mock's calls keeps its implementation, and one test leaves them answering null.
beforeEach(() => {
  window.api = { competition: api, languages: { list: listLanguages } } as never;
  // jsdom has no matchMedia. This one says yes to whatever is asked, reduced motion included.
  window.matchMedia = () =>
    ({ matches: true, addEventListener() {}, removeEventListener() {} }) as never;
  useUi.setState(useUi.getInitialState(), true);
  useAccount.setState(useAccount.getInitialState(), true);
  useCompetitions.setState(useCompetitions.getInitialState(), true);
  // The special one is listed first, yet it is the weekly one that starts out as the current card.
  open(special, competition("9"));
  for (const board of [api.leaderboard, api.overall]) board.mockImplementation(emptyBoard);
});
// Real timers return here and not at the end of the test that fakes them, so a failure in it can't
// stop the clock for the tests after it.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.clearAllMocks();
});

/**
 * The async act lets answers that are already there arrive, so a test starts on a page drawn with
 * them.
 */
const show = (page = <CompetitionsScreen badges={[]} />) =>
  act(async () =>
    render(
      <PageActionsSlotProvider value={document.body.appendChild(document.createElement("div"))}>
        {page}
      </PageActionsSlotProvider>,
    ),
  );
/**
 * Takes the first match, since a name can occur twice: an empty board has "Compete now" both in
 * its empty state and in the rail.
 */
const button = (name: string | RegExp) => screen.getAllByRole("button", { name })[0] as HTMLElement;
const press = (name: string | RegExp) => act(async () => void fireEvent.click(button(name)));
/**
 * The screens read again when the window gets the focus.
 */
const refresh = () => act(async () => void fireEvent.focus(window));

test("a competition is opened, and its passage typed in the chosen language", async () => {
  await show();
  expect(button(/^Weekly/).getAttribute("aria-current")).toBe("true");
  await press(/^Weekly/);
  expect(screen.getByRole("heading", { name: "Passage · English" })).toBeTruthy();
  // The body has 101 × 3 = 303 characters. The preview keeps 300 of them, which is "en " a hundred
  // times, and adds the ellipsis: 301.
  expect(screen.getByText(/^(en )+…$/).textContent).toHaveLength(301);
  expect(screen.getByText("~3 min")).toBeTruthy();
  expect(screen.getByText("No scores yet in English. Be the first.")).toBeTruthy();
  await press("Deutsch");
  await press("Start attempt");
  // The preset carries the whole passage, all 101 words, and not the shortened preview.
  expect(useUi.getState()).toMatchObject({
    typingPreset: { mode: "challenge", challengeId: "9", customText: "de ".repeat(101) },
    typingAutoStart: true,
    typingLocked: true,
  });
  await press("All competitions");
  // The focus returns to the card that was opened, instead of getting lost with the detail.
  expect(document.activeElement).toBe(button(/^Weekly/));
});

test("nothing starts before its passage is there, whatever comes late", async () => {
  const english = Promise.withResolvers<CompetitionTextResponse>();
  const unknown = Promise.withResolvers<CompetitionTextResponse>();
  // The first request, for English, gets the first promise and the one for "EO" the second. Both
  // are still open when the language changes.
  api.text.mockReturnValueOnce(english.promise).mockReturnValueOnce(unknown.promise);
  await show();
  await press(/^Weekly/);
  await press("EO");
  await act(async () => english.resolve(passage("en", "english")));
  // English has arrived while Esperanto is chosen. It must neither enable the button nor become
  // the text to type.
  expect((button("Start attempt") as HTMLButtonElement).disabled).toBe(true);
  await act(async () => unknown.resolve(passage("eo", "esperanto")));
  await press("Start attempt");
  expect(useUi.getState().typingPreset?.customText).toBe("esperanto");
});

test("what an outage hides is there again with the service, and what it finds stays", async () => {
  api.text.mockRejectedValueOnce(new Error("offline"));
  await show();
  await press(/^Weekly/);
  expect(screen.getByText(/^Couldn’t load the passage/)).toBeTruthy();
  await refresh();
  expect(screen.getByText(/^(en )+…$/)).toBeTruthy();
  // The service fails a second time, now with the passage already read: what is on the screen has
  // to stay.
  api.current.mockResolvedValue(null);
  api.text.mockRejectedValue(new Error("offline"));
  await refresh();
  expect(screen.getByText(/^(en )+…$/)).toBeTruthy();
  // The rejection would outlast this test, because clearing the mocks keeps their implementations.
  api.text.mockImplementation(async ({ language }) =>
    passage(language, `${language} `.repeat(101)),
  );
});

test("a competition closes under the eyes of its user", async () => {
  // Faked before the page is shown, so that the page's one-second interval runs on the fake clock.
  vi.useFakeTimers();
  // 1.5 seconds are left, shown rounded down as "1s". Advancing by two seconds gives two ticks,
  // the second of them past the end.
  open(competition("9", { endsAt: Date.now() + 1500 }));
  await show();
  await press(/^Weekly/);
  expect(screen.getByText("1s")).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect((button("Competition closed") as HTMLButtonElement).disabled).toBe(true);
});

test("the selection outlives a refresh, and moves on from what has closed", async () => {
  await show();
  await press(/Gala/);
  await refresh();
  expect(screen.getByRole("heading", { name: "Gala" })).toBeTruthy();
  // Gala is gone from the answer, so the detail moves on to week 10 without a stop at the list.
  open(competition("10"));
  await refresh();
  expect(screen.getByRole("heading", { name: "Week 10" })).toBeTruthy();
  open();
  await refresh();
  expect(screen.getByText(/^The next one opens in 2h \d+m\. The Global/)).toBeTruthy();
  // The last good answer was an empty one, so there is nothing to keep on the screen, and the
  // failure is told.
  api.current.mockRejectedValue(new Error("offline"));
  await refresh();
  expect(screen.getByText("Couldn’t load the competitions")).toBeTruthy();
});

test("a late answer shows nobody the attempts of the user before", async () => {
  const late = Promise.withResolvers<CompetitionCurrentResponse>();
  api.current.mockReturnValueOnce(late.promise);
  const refreshing = useCompetitions.getState().refresh();
  // The user changes while the answer is still out. It holds the attempts of the user before, so
  // the store has to drop it and stay empty.
  useSession.getState().setUser({ id: "ben", name: "", email: "" });
  late.resolve({ competitions: [special], nextStartsAt: null });
  await refreshing;
  expect(useCompetitions.getState().current).toEqual([]);
});

// The columns are the language stored, the one then asked for, and its name in the text.
test.each([
  ["de", "de", "Deutsch"],
  ["eo", "en", "English"],
  [null, "en", "English"],
])("after %s the all-time board is that of %s", async (language, shown, name) => {
  useCompetitions.setState({ language });
  await show(<GlobalLeaderboardScreen badges={[]} />);
  expect(screen.getByText(`No scores yet in ${name}. Be the first.`)).toBeTruthy();
  expect(api.overall).toHaveBeenLastCalledWith({ language: shown });
  await press("Compete now");
  expect(useUi.getState().activeScreen).toBe("competitions");
});

test("a board that can't be read isn't called empty, and is read once the service is back", async () => {
  const first = { rank: 1, userName: "Ada", score: 90, wpm: 60, accuracy: 97, submittedAt: 0 };
  const board: CompetitionLeaderboardResponse = { language: "en", entries: [first], me: first };
  const signedIn = { user: { id: "ada", name: "Ada", email: "" }, activeOrganizationId: null };
  const cases = [
    { page: <GlobalLeaderboardScreen badges={[]} />, read: api.overall },
    { page: <CompetitionsScreen badges={[]} />, read: api.leaderboard },
  ];
  for (const { page, read } of cases) {
    useAccount.setState({ loaded: true, me: null });
    read.mockResolvedValue(null);
    await show(page);
    // This board is part of a competition's detail, which has to be opened first.
    if (read === api.leaderboard) await press(/^Weekly/);
    expect(screen.getByText(/^You are offline/)).toBeTruthy();
    expect(screen.queryByText(/^No (ranked run|scores) yet/)).toBeNull();

    read.mockResolvedValue(board);
    // No focus event here: the change of the account alone makes the board load again.
    await act(async () => useAccount.setState({ me: signedIn as never }));
    expect(screen.getByText("You hold first. Everyone else is chasing this number.")).toBeTruthy();

    // A read that fails after a good one leaves the board in place.
    read.mockResolvedValue(null);
    await refresh();
    expect(screen.getByText("#1")).toBeTruthy();
    // Takes the first page away before the loop shows the second; afterEach would run too late for
    // that.
    cleanup();
  }
});
