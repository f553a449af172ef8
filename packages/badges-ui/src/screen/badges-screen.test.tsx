// @vitest-environment jsdom
import { useAccount } from "@quillfield/app-state";
import { BADGE_IDS, useBadges } from "@quillfield/badges";
import { act, cleanup, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BadgesScreen } from "./badges-screen";

/**
 * vi.mock is moved above the imports, so the object its factory returns has to exist by then;
 * vi.hoisted moves it up too.
 */
const share = vi.hoisted(() => ({ downloadBadgeShareImages: vi.fn() }));
vi.mock(import("../share/download-badge-share-images"), () => share);

/**
 * Months count from 0: this is 5 March, at midnight in local time.
 */
const earnedAt = new Date(2025, 2, 5).getTime();
const award = { badgeId: "on_fire", context: null, earnedAt };
const list = vi.fn();

beforeEach(() => {
  window.api = { badges: { list } } as never;
  // jsdom has no matchMedia. This one says yes to each query, so one for reduced motion matches as
  // well.
  window.matchMedia = () =>
    ({ matches: true, addEventListener() {}, removeEventListener() {} }) as never;
  useAccount.setState({ me: { user: { id: "u1", name: "Ada" } } as never });
  // The store lives outside React and outlasts a test: awards read in one would show up in the
  // next.
  useBadges.getState().clear();
});
afterEach(cleanup);

const cardsOf = (section: string) =>
  within(screen.getByRole("region", { name: section })).getAllByRole("listitem");

/**
 * Waits inside act until the mocked answer has come in and been rendered, so a test can look at
 * the result at once.
 */
async function open(answer: unknown) {
  list.mockResolvedValue(answer);
  await act(async () => render(<BadgesScreen />));
}

test("without an award everything lies ahead", async () => {
  await open({ badges: [] });
  expect(screen.queryByRole("region", { name: "Earned" })).toBeNull();
  expect(cardsOf("Next up")).toHaveLength(BADGE_IDS.length);
  expect(screen.getByText("Closest to earning").parentElement?.textContent).toContain("First Gear");
});

test("awards that were never read are not told as none", async () => {
  useAccount.setState({ me: null, loaded: true });
  // Null means that the awards couldn't be read, unlike an empty list. The standings must then be
  // absent rather than claim that nothing is earned.
  await open(null);
  expect(screen.getByText("You are offline")).toBeTruthy();
  expect(screen.queryByText(`of ${BADGE_IDS.length}`)).toBeNull();
  list.mockResolvedValue({ badges: [award] });
  // Focus makes the mounted screen read again, and the collection takes the place of the notice.
  await act(async () => fireEvent.focus(window));
  expect(cardsOf("Earned")).toHaveLength(1);
});

test("a category narrows the cards, not the standings", async () => {
  await open({ badges: [award] });
  expect(cardsOf("Earned")).toHaveLength(1);
  // The pattern is open at its end because the button's name goes on with the count. On Fire is of
  // another category, so the earned section goes away.
  fireEvent.click(screen.getByRole("button", { name: /^Speed/ }));
  expect(screen.queryByRole("region", { name: "Earned" })).toBeNull();
  expect(cardsOf("Next up")).toHaveLength(7);
  expect(screen.getByText("Latest unlock").parentElement?.textContent).toContain("On Fire");
  expect(screen.getByRole("progressbar", { name: "Badges earned" }).ariaValueNow).toBe("1");
});

test("awards are read again when the window is, and stay when they can't be", async () => {
  await open({ badges: [] });
  list.mockResolvedValue({ badges: [award] });
  await act(async () => fireEvent.focus(window));
  expect(cardsOf("Earned")).toHaveLength(1);
  // A failed read after a good one must not empty the collection.
  list.mockResolvedValue(null);
  await act(async () => fireEvent.focus(window));
  expect(cardsOf("Earned")).toHaveLength(1);
});

test("a badge's images are made once at a time, and again after a failure", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await open({ badges: [award] });
  const button = screen.getByRole("button", { name: "Download On Fire badge images" });
  // A promise's executor runs at once, so this is the real reject before the first click. The last
  // click gets the same promise, already rejected, which is enough to count a second call.
  let fail = (_: Error) => {};
  share.downloadBadgeShareImages.mockReturnValue(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  fireEvent.click(button);
  fireEvent.click(button);
  // The second click came while the promise was pending and must not have started another run.
  expect(share.downloadBadgeShareImages).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      tone: "amber",
      playerName: "Ada",
      medalMarkup: expect.stringMatching(/^<svg.*qf-medal-mill/),
    }),
  );
  fail(new Error("no canvas"));
  // The button is freed only after the rejection has travelled through the awaiting handler, so
  // the test has to wait for it.
  await waitFor(() => expect(button.getAttribute("aria-disabled")).toBe("false"));
  fireEvent.click(button);
  expect(share.downloadBadgeShareImages).toHaveBeenCalledTimes(2);
});
