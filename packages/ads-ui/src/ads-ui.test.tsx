// @vitest-environment jsdom
import { analytics } from "@quillfield/analytics";
import { useAds, useFeatureFlags, useUi } from "@quillfield/app-state";
import type { ActiveAd } from "@quillfield/validators/ads";
import { act, cleanup, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { AdCard, openCta, SidebarAdSlot } from ".";

/** What is watched, and how much of it the window shows. */
let observers: ((share: number) => void)[] = [];
/**
 * Reports to the newest observer, since the stub adds one entry per construction. Before the first
 * one exists this does nothing.
 */
const show = (share: number) => act(() => observers.at(-1)?.(share));
/**
 * Moves the fake clock, so the hook's timer fires exactly when a test says so.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

const setWindowVisible = (visible: boolean) =>
  act(() => {
    // The getter has to change before the event goes out, because the hook reads the state while
    // it handles that event.
    vi.spyOn(document, "visibilityState", "get").mockReturnValue(visible ? "visible" : "hidden");
    document.dispatchEvent(new Event("visibilitychange"));
  });

const image = { hash: "h", mimeType: "image/png", width: 1, height: 1, sizeBytes: 1 } as const;
/**
 * Runs in two placements and not in "academy", which the test for an empty card relies on. Its
 * dashboard layout wants an image, so it shows as "text" until one is placed.
 */
const ad: ActiveAd = {
  id: "ad-1",
  kind: "image",
  badgeLabel: "New",
  title: "A quieter keyboard",
  subtitle: null,
  message: "For late evenings.",
  ctaLabel: "Have a look",
  ctaUrl: "https://example.com/keyboard",
  placements: [
    { placement: "sidebar", layout: "text", creativeSet: 1 },
    { placement: "dashboard", layout: "image-left", creativeSet: 1 },
  ],
  assets: { "1": { square: image } },
};

/**
 * The images are keyed by creative set and shape, as in "1:square". The empty default stands for
 * an image that was not delivered.
 */
const place = (placed: ActiveAd | null, imageDataUrl: Record<string, string> = {}) =>
  act(() => useAds.setState({ snapshot: { ad: placed, imageDataUrl, fetchedDay: "" } }));

beforeEach(() => {
  vi.useFakeTimers();
  observers = [];
  // jsdom has no IntersectionObserver, and without one the hook returns early and counts nothing.
  vi.stubGlobal(
    "IntersectionObserver",
    class {
      constructor(report: (entries: { intersectionRatio: number }[]) => void) {
        observers.push((share) => report([{ intersectionRatio: share }]));
      }
      observe() {}
      disconnect() {}
    },
  );
  vi.spyOn(analytics, "impression");
  vi.spyOn(analytics, "track");
  // With "noopener" a browser answers null as well.
  vi.spyOn(window, "open").mockReturnValue(null);
});

afterEach(() => {
  // Unmounts first, so that resetting the stores renders no card that is still mounted.
  cleanup();
  // `true` replaces the whole state instead of merging into it, so no key from a test survives.
  useAds.setState(useAds.getInitialState(), true);
  useFeatureFlags.setState(useFeatureFlags.getInitialState(), true);
  useUi.setState(useUi.getInitialState(), true);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe("AdCard", () => {
  // Each break starts the second anew: 900 ms end at a share of 0.4, the next 800 ms end when the
  // window is hidden, and 999 ms are still one short. The last millisecond completes the count,
  // and a further hour adds nothing.
  test("counts an ad once it was half in view for a full second without a break", () => {
    place(ad);
    render(<AdCard placement="dashboard" />);
    show(0.5);
    wait(900);
    show(0.4);
    wait(5000);
    show(0.5);
    wait(800);
    setWindowVisible(false);
    setWindowVisible(true);
    wait(999);
    expect(analytics.impression).not.toHaveBeenCalled();
    wait(1);
    wait(3_600_000);
    expect(vi.mocked(analytics.impression).mock.calls).toEqual([
      ["ad", { adId: "ad-1", placement: "dashboard", layout: "text" }],
    ]);

    // Another id has to be counted afresh, through the observer that was created last.
    place({ ...ad, id: "ad-2" });
    show(1);
    wait(1000);
    expect(analytics.impression).toHaveBeenCalledTimes(2);
  });

  test("shows its image only when it was delivered", () => {
    place(ad);
    const { container } = render(<AdCard placement="dashboard" />);
    expect(container.querySelector("[data-layout=text] img")).toBeNull();
    place(ad, { "1:square": "data:image/png;base64,AA==" });
    expect(container.querySelector("[data-layout=image-left] img")).toBeTruthy();
  });

  test("reports a click and then opens the address", () => {
    place(ad);
    render(<AdCard placement="dashboard" />);
    act(() => screen.getByText("Have a look").click());
    expect(analytics.track).toHaveBeenCalledWith("ad_cta_clicked", {
      adId: "ad-1",
      placement: "dashboard",
    });
    expect(window.open).toHaveBeenCalledWith("https://example.com/keyboard", "_blank", "noopener");
  });

  test("is nothing where no ad runs and while ads are off", () => {
    place(ad);
    const { container, rerender } = render(<AdCard placement="academy" />);
    expect(container.innerHTML).toBe("");
    rerender(<AdCard placement="dashboard" />);
    expect(container.innerHTML).not.toBe("");
    // Spreads the present flags, so that the one for ads is all that changes.
    act(() =>
      useFeatureFlags.setState(({ flags }) => ({ flags: { ...flags, isAdsEnabled: false } })),
    );
    expect(container.innerHTML).toBe("");
  });
});

test("SidebarAdSlot hides its card with the rail and keeps it in place", () => {
  place(ad);
  render(<SidebarAdSlot />);
  const card = screen.getByRole("article");
  act(() => useUi.setState({ sidebarCollapsed: true }));
  // Queries by role skip hidden elements, so the card is not found although it is still in the
  // document.
  expect(screen.queryByRole("article")).toBeNull();
  act(() => useUi.setState({ sidebarCollapsed: false }));
  // Compares the node itself: a card that was removed and built again would fail here, and would
  // also be counted as seen a second time.
  expect(screen.getByRole("article")).toBe(card);
});

// The scheme is matched without regard to case, so "HTTPS" opens a window while plain http and a
// script address do not.
test.each([
  ["HTTPS://example.com", 1],
  ["http://example.com", 0],
  ["javascript:alert(1)", 0],
])("openCta(%s) opens %d windows", (url, count) => {
  openCta(url);
  expect(window.open).toHaveBeenCalledTimes(count);
});
