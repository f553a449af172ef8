// @vitest-environment jsdom
import { mountOverlay, useUi } from "@quillfield/app-state";
import { useThrowdown } from "@quillfield/throwdowns";
import { render } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { dismissRaceNotice } from "../notices/race-notice";
import { FEATURE_OVERLAYS } from "../shell/feature-overlays";
import { isRaceInView, RaceFollower } from "./race-follower";

// Replaced so that the tests can count dismissals; vitest hoists this call above the imports.
vi.mock(import("../notices/race-notice"), () => ({ dismissRaceNotice: vi.fn() }) as never);

beforeEach(() => {
  // A bridge that never delivers a message and whose unsubscribe does nothing, so the tests move
  // the race along by setting the store themselves.
  window.api = { throwdown: { onMessage: () => () => {} } } as never;
});

test("what opens late, or was open, gives way to the track", () => {
  const closeDrill = vi.spyOn(FEATURE_OVERLAYS.drill, "close").mockReturnValue(null);
  render(<RaceFollower />);
  const { openTyping, setActiveScreen } = useUi.getState();
  setActiveScreen("library");
  openTyping();
  mountOverlay("drill");
  expect(closeDrill).not.toHaveBeenCalled();

  // Subscribers run inside setState, so the result can be checked on the next line without
  // waiting.
  useThrowdown.setState({ phase: "race" });
  expect(useUi.getState()).toMatchObject({ typingOpen: false, activeScreen: "throwdowns" });
  expect(closeDrill).toHaveBeenCalledTimes(1);
  // The phase doesn't change here. It is the follower's watch on typingOpen turning true that
  // closes the sheet again.
  openTyping({ mode: "custom", customText: "late" }, { autoStart: true });
  expect(useUi.getState().typingOpen).toBe(false);
  closeDrill.mockClear();
  // Opening another overlay leaves the race's own entry unchanged, which is how the follower tells
  // it from its own mounting of the race.
  mountOverlay("drill");
  expect(closeDrill).toHaveBeenCalledTimes(1);

  useThrowdown.setState({ phase: "lobby" });
  openTyping();
  expect(useUi.getState().typingOpen).toBe(true);
});

test("a lobby left open behind another screen needs its notice until it is looked at again", () => {
  render(<RaceFollower />);
  const { openTyping, closeTyping, setActiveScreen } = useUi.getState();
  closeTyping();
  setActiveScreen("library");
  useThrowdown.setState({ activeId: "friday", phase: "lobby" });
  const isNoticeShown = () =>
    !isRaceInView("friday") && vi.mocked(dismissRaceNotice).mock.calls.length === 0;
  expect(isNoticeShown()).toBe(true);
  openTyping();
  // The right screen is not enough while the typing sheet still covers it.
  setActiveScreen("throwdowns");
  expect(isNoticeShown()).toBe(true);
  closeTyping();
  expect(isRaceInView("friday")).toBe(true);
  expect(dismissRaceNotice).toHaveBeenLastCalledWith("friday");

  vi.mocked(dismissRaceNotice).mockClear();
  setActiveScreen("library");
  expect(isNoticeShown()).toBe(true);
  // A race counts as in view on any screen, so this dismisses the notice though the user was in
  // the library.
  useThrowdown.setState({ phase: "race" });
  expect(dismissRaceNotice).toHaveBeenCalledWith("friday");
});
