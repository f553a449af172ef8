// @vitest-environment jsdom
import { useUi } from "@quillfield/app-state";
import { TooltipProvider } from "@quillfield/design-system";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { closeTypingSheet, typingStore } from "./typing-store";

/**
 * Shared by all tests here; its calls are cleared after each one, so a recorded call belongs to
 * the current test.
 */
const save = vi.fn(async () => true);

beforeEach(async () => {
  const none = async () => undefined;
  Object.assign(window, {
    api: {
      session: { save },
      window: { isFullscreen: async () => false, setFullscreen: none },
      customText: { list: async () => [], remember: none },
      app: { preferencesSet: none },
    },
  });
  const { TypingSheet } = await import("./typing-sheet");
  render(
    <TooltipProvider>
      <TypingSheet />
    </TooltipProvider>,
  );
});

afterEach(() => {
  // The typing store belongs to its module and outlives the render, so it has to be put back to
  // setup before the next test. This comes before cleanup, while the sheet is still mounted.
  act(closeTypingSheet);
  cleanup();
  vi.clearAllMocks();
});

/**
 * Opens the sheet through the UI store, as the app does. The async act also gives the launch,
 * which followRequest doesn't await, time to settle.
 */
const open = (...request: Parameters<ReturnType<typeof useUi.getState>["openTyping"]>) =>
  act(async () => useUi.getState().openTyping(...request));

test("opens on the setup, or starts the run it is asked for, once", async () => {
  // Without autoStart the preset only configures the store, so the phase stays at setup.
  await open({ wordCount: 10 });
  expect(typingStore.getState()).toMatchObject({ phase: "setup", config: { wordCount: 10 } });
  const texts = vi.fn();
  // Counts changes to a new, non-empty text; clearing the text doesn't count.
  const stop = typingStore.subscribe(({ text }, before) => {
    if (text && text !== before.text) texts();
  });
  // The sheet is still open from the first request. followRequest acts again because the preset is
  // a different object.
  await open({ mode: "custom", customText: "ab" }, { autoStart: true, locked: true });
  expect(typingStore.getState()).toMatchObject({ phase: "armed", text: "ab", locked: true });
  expect(texts).toHaveBeenCalledTimes(1);
  stop();
});

test("files a finished run and shows its results", async () => {
  await open({ mode: "custom", customText: "ab" }, { autoStart: true });
  const input = screen.getByLabelText("Typing input");
  fireEvent.keyDown(input, { key: "a", code: "KeyA" });
  fireEvent.keyDown(input, { key: "b", code: "KeyB" });
  // Two correct keys out of two give 100.0%.
  expect(screen.getByText("100.0%")).toBeTruthy();
  expect(save).toHaveBeenCalledWith(
    expect.objectContaining({
      sourceText: "ab",
      summary: expect.objectContaining({ mode_variant: "custom", accuracy: 100 }),
    }),
  );
});

test("gives up the run on Escape, which files nothing", async () => {
  await open({ mode: "timed" }, { autoStart: true });
  const input = screen.getByLabelText("Typing input");
  fireEvent.keyDown(input, { key: "a", code: "KeyA" });
  // As an open tooltip does, which closes on the same key.
  document.addEventListener("keydown", (event) => event.stopPropagation(), { once: true });
  // With the event stopped at the document, a bubbling listener on the window would not hear this
  // key; the sheet must close all the same.
  fireEvent.keyDown(input, { key: "Escape", code: "Escape" });
  expect(screen.queryByRole("dialog")).toBeNull();
  expect(typingStore.getState()).toMatchObject({ phase: "setup", locked: false });
  expect(save).not.toHaveBeenCalled();
});

test("starts a competition, and forgets it before its setup can start it again", async () => {
  const competition = { mode: "challenge", customText: "ab", challengeId: "c1" } as const;
  await open(competition, { autoStart: true, locked: true });
  expect(typingStore.getState()).toMatchObject({ phase: "armed", text: "ab", config: competition });
  // Returning to setup from a mode that isn't a setup mode makes the store's subscriber pick the
  // first setup mode and drop the challenge id.
  act(closeTypingSheet);
  expect(typingStore.getState().config).toMatchObject({ mode: "timed", challengeId: undefined });
});
