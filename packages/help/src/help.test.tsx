// @vitest-environment jsdom
import { analytics } from "@quillfield/analytics";
import { PageActionsSlotProvider, PageScrollProvider, useUi } from "@quillfield/app-state";
import type { HelpRecentEntry, HelpVideoRendererRow } from "@quillfield/validators/help";
import { act, cleanup, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HelpScreen } from ".";
import { HelpDocScreen } from "./reader/help-doc-screen";
import { HelpBridges } from "./state/help-bridges";
import { useHelp } from "./state/use-help";

/**
 * The mocked help API reads these two at each call, so a test fills them before open() and can
 * look at recent afterwards.
 */
let recent: HelpRecentEntry[];
let videos: HelpVideoRendererRow[];
const help = {
  recentList: async () => recent,
  // A marked document moves to the front and its earlier entry goes, so each slug stands once, the
  // latest first.
  recentMark: async ({ slug, version }: HelpRecentEntry) => {
    recent = [{ slug, version, viewedAt: 1 }, ...recent.filter((entry) => entry.slug !== slug)];
    return true;
  },
  recentClear: async () => {
    recent = [];
    return true;
  },
  videosGet: async () => ({ fetchedAt: 1, videos }),
  videosRefresh: vi.fn(async () => false),
  onVideosUpdated: () => () => {},
};
const writeText = vi.fn(async (_text: string) => true);

beforeEach(() => {
  recent = [];
  videos = [];
  window.api = { help, clipboard: { writeText }, platform: { os: "linux" } } as never;
  // jsdom has neither matchMedia nor scrollIntoView, so both are supplied before anything renders.
  window.matchMedia = () =>
    ({ matches: false, addEventListener() {}, removeEventListener() {} }) as never;
  Element.prototype.scrollIntoView = vi.fn();
  // There is no worker here: the search runs on the page.
  vi.spyOn(console, "warn").mockReturnValue();
  // The second argument replaces the whole state instead of merging into it, so nothing that an
  // earlier test set remains.
  useUi.setState({ ...useUi.getInitialState(), activeScreen: "help" }, true);
});
afterEach(cleanup);

/**
 * Both elements stand outside the React tree and are shared by all tests. Cleanup doesn't reset
 * them, so a scroll position lasts until something sets it anew.
 */
const pane = document.createElement("div");
const toolbar = document.createElement("div");

/**
 * Plays the app's frame: activeScreen chooses between the list and the reader, while HelpBridges
 * stays mounted through the change.
 */
function Shell() {
  const activeScreen = useUi((state) => state.activeScreen);
  return (
    <PageScrollProvider value={pane}>
      <PageActionsSlotProvider value={toolbar}>
        <HelpBridges />
        {activeScreen === "help" ? <HelpScreen /> : <HelpDocScreen />}
      </PageActionsSlotProvider>
    </PageScrollProvider>
  );
}

async function open() {
  document.body.append(toolbar, pane);
  const shell = render(<Shell />);
  // Lets the promises started on mount settle within act, so their updates are drawn before a test
  // looks.
  await act(async () => {});
  return shell;
}

const button = (name: string | RegExp) => screen.getByRole("button", { name });
const heading = (name: string) => screen.findByRole("heading", { name });
const region = (name: string) => within(screen.getByRole("region", { name }));
const press = async (name: string | RegExp) => {
  fireEvent.click(button(name));
  await act(async () => {});
};
const type = async (query: string) => {
  fireEvent.change(screen.getByRole("searchbox"), { target: { value: query } });
  // Results can be read only after any dynamic import that the typing started has settled.
  await act(() => vi.dynamicImportSettled());
};

test("a word leads to its document by the keyboard, from the first letter on", async () => {
  await open();
  await heading("Find an answer");
  const box = screen.getByRole("searchbox", { name: "Search help" });
  await type("t");
  expect(screen.getByRole("status").textContent).toBe("12 found");
  await type("typing");
  // The box names the marked result in aria-activedescendant, so this looks it up anew after each
  // key.
  const marked = () => document.getElementById(box.getAttribute("aria-activedescendant") ?? "");
  const [first, second] = region("Results").getAllByRole("button");
  expect(marked()).toBe(first);
  fireEvent.keyDown(box, { key: "ArrowDown" });
  expect(marked()).toBe(second);
  expect(second?.getAttribute("aria-current")).toBe("true");
  // One press returns to the first result and the next is made at the top of the list; Enter must
  // still open "Typing settings".
  fireEvent.keyDown(box, { key: "ArrowUp" });
  fireEvent.keyDown(box, { key: "ArrowUp" });
  fireEvent.keyDown(box, { key: "Enter" });
  await heading("Typing settings");

  await press("Help");
  const again = screen.getByRole<HTMLInputElement>("searchbox");
  // Going back keeps the query and puts the focus in the box. Escape then brings back the home
  // screen, which offers the article just read.
  expect([again.value, document.activeElement]).toEqual(["typing", again]);
  fireEvent.keyDown(again, { key: "Escape" });
  await heading("Typing settings");
  expect(screen.getByText("Continue reading")).toBeTruthy();
});

test("a word that nothing has is reported once the typing rests", async () => {
  // The clock is faked before the first render, so a delayed report waits until the test moves the
  // time on.
  vi.useFakeTimers();
  const track = vi.spyOn(analytics, "track");
  await open();
  for (const query of ["x", "xy", "xyz", "xyzz"]) await type(query);
  expect(screen.getByRole("status").textContent).toMatch(/^Nothing matches “xyzz”\. Try a word/);
  expect(region("Common questions").getAllByRole("button")).toHaveLength(3);
  vi.advanceTimersByTime(1_000);
  vi.useRealTimers();
  // Four queries came without the clock moving, so only the last is reported, by its length of 4
  // and not by its text.
  expect(track.mock.calls.filter(([event]) => event === "help_search_empty")).toEqual([
    ["help_search_empty", { queryLength: 4 }],
  ]);
});

test("what was read is offered again, with what has changed since", async () => {
  // The first entry becomes the large card and has an outdated version, the second has no document
  // and is left out, and the third goes to "Also read" with its mark.
  recent = [
    { slug: "sign-in", version: "0.9", viewedAt: 3 },
    { slug: "gone", version: "1.0", viewedAt: 2 },
    { slug: "earn-badges", version: "2.0", viewedAt: 1 },
  ];
  await open();
  await heading("Sign in to Quillfield");
  expect(screen.getByText(/This article has been updated since you read it\.$/)).toBeTruthy();
  const list = region("Also read");
  expect(list.getAllByRole("listitem").map(({ textContent }) => textContent)).toEqual([
    "Earn badgesUpdated",
  ]);
  fireEvent.click(list.getByRole("button", { name: "Clear" }));
  await heading("Find an answer");
  expect(screen.queryByRole("region", { name: "Also read" })).toBeNull();
});

test("one question is open at a time, and leads to its article", async () => {
  await open();
  const questions = region("Common questions");
  // The buttons are taken before the first click, because an open answer adds a button of its own,
  // which would then stand second.
  const [first, second] = questions.getAllByRole("button");
  if (first) fireEvent.click(first);
  if (second) fireEvent.click(second);
  expect(questions.getAllByRole("button", { expanded: true })).toEqual([second]);
  await press("Read the full article");
  await heading("The browser did not hand me back to the app");
  expect(recent[0]?.slug).toBe("deep-link-did-not-open");
});

test("an article leads on to others, and back to where the reader was", async () => {
  await open();
  // jsdom lays nothing out, so the position is set by hand and the event tells the listeners.
  pane.scrollTop = 300;
  fireEvent.scroll(pane);
  await press(/^Start a warm-up session/);
  expect(pane.scrollTop).toBe(0);
  // A scroll within the article must not overwrite the 300 kept for the list, which the way back
  // restores below.
  fireEvent.scroll(pane);
  const contents = within(screen.getByRole("navigation", { name: "On this page" }));
  fireEvent.click(contents.getByRole("button", { name: "While you type" }));
  // The jump moves the focus too, which a heading can take only through the tabIndex of -1 that
  // markdownComponents gives it.
  expect(document.activeElement).toBe(await heading("While you type"));
  await press(/^Typing\s+settings$/);
  await heading("Typing settings");
  await press("Help");
  expect(pane.scrollTop).toBe(300);

  // An unknown slug shows a message and isn't marked as read, so recent ends with just the two
  // real articles.
  act(() => useUi.getState().openHelpDoc("gone"));
  expect(screen.getByText("That article is not in this version of the app.")).toBeTruthy();
  await press("Back to Help");
  await heading("Typing settings");
  expect(recent.map(({ slug }) => slug)).toEqual(["typing-settings", "start-a-warm-up"]);
});

test("the card of the videos says so while there are none", async () => {
  await open();
  expect(region("Helper videos").getByText(/^No videos yet\./)).toBeTruthy();
});

test("a video's link is copied, or shown where it can't be", async () => {
  const url = "https://example.com/1";
  const film = { id: "one", title: "Zebra", description: "", url, provider: "vimeo" } as const;
  const rest = { durationSeconds: 3_725, category: null, thumbnailDataUrl: null };
  videos = [{ ...film, ...rest, relatedDocSlug: "sign-in" }];
  await open();
  const card = region("Helper videos");
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds, with minutes and seconds padded to two
  // digits.
  expect(card.getByText("1:02:05")).toBeTruthy();
  // Only the next copy fails, which brings the address into view. The one after falls back to the
  // mock's true and hides it again.
  writeText.mockResolvedValueOnce(false);
  await press("Copy link");
  expect(card.getByText(url)).toBeTruthy();
  await press("Copy link");
  expect(card.queryByText(url)).toBeNull();
  expect(button("Copied")).toBeTruthy();

  await type("zebra");
  expect(region("Results").getByText("Zebra")).toBeTruthy();
  fireEvent.keyDown(screen.getByRole("searchbox"), { key: "Enter" });
  // Enter on the found video must leave the list open, though the video names a related document.
  expect(useUi.getState().activeScreen).toBe("help");
});

test("the next user finds nothing of this one", async () => {
  recent = [{ slug: "sign-in", version: "1.0", viewedAt: 1 }];
  const { unmount } = await open();
  await type("theme");
  // The refresh isn't awaited, so it is still under way when the tree goes. The store lives
  // outside the tree, so unmounting alone wouldn't empty it.
  void useHelp.getState().refreshRecent();
  unmount();
  await waitFor(() =>
    expect(useHelp.getState()).toMatchObject({ recent: [], query: "", results: [] }),
  );
});
