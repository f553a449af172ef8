// @vitest-environment jsdom
import { describe, expect, test, vi } from "vitest";
import { isQuickRestartChord, isTypingKeystroke, quickRestartLabel } from "./keyboard-event";
import { wordsCompleted } from "./text-position";

/**
 * Replaces the getter that `isMacPlatform` reads first. The platform is read anew on each call, so
 * this must run before the function under test.
 */
const onPlatform = (platform: string) =>
  vi.spyOn(navigator, "platform", "get").mockReturnValue(platform);

const WINDOWS = "Win32";
const MAC = "MacIntel";

// The platform decides only when Alt comes without Ctrl or AltGraph: "å" with Option types on a
// Mac, while "e" with Alt on Windows doesn't.
describe("isTypingKeystroke", () => {
  test.each([
    ["a letter", WINDOWS, { key: "a" }, true],
    ["an arrow", WINDOWS, { key: "ArrowLeft" }, false],
    ["Ctrl and a letter", WINDOWS, { key: "a", ctrlKey: true }, false],
    ["AltGr as Ctrl and Alt", WINDOWS, { key: "€", ctrlKey: true, altKey: true }, true],
    ["AltGr", WINDOWS, { key: "@", altKey: true, modifierAltGraph: true }, true],
    ["Alt and a letter", WINDOWS, { key: "e", altKey: true }, false],
    ["Option and a letter", MAC, { key: "å", altKey: true }, true],
    ["Command and a letter", MAC, { key: "v", metaKey: true }, false],
  ])("%s on %s: %j is typing: %s", (_name, platform, init, typing) => {
    onPlatform(platform);
    expect(isTypingKeystroke(new KeyboardEvent("keydown", init))).toBe(typing);
  });
});

// Shift is required on both platforms, and the second modifier must be the platform's own: Meta
// with Shift fails on Windows.
describe("the quick-restart chord", () => {
  test.each([
    [WINDOWS, { ctrlKey: true, shiftKey: true }, true, "Shift + Ctrl + Enter"],
    [WINDOWS, { metaKey: true, shiftKey: true }, false, "Shift + Ctrl + Enter"],
    [MAC, { metaKey: true, shiftKey: true }, true, "⇧ ⌘ ↩"],
    [MAC, { metaKey: true }, false, "⇧ ⌘ ↩"],
  ])("on %s with %j: %s", (platform, modifiers, matches, label) => {
    onPlatform(platform);
    const event = new KeyboardEvent("keydown", { key: "Enter", ...modifiers });
    expect(isQuickRestartChord(event, "shift-mod-enter")).toBe(matches);
    // With another setting, even the right modifiers don't match.
    expect(isQuickRestartChord(event, "enter")).toBe(false);
    expect(quickRestartLabel("shift-mod-enter")).toBe(label);
    expect(quickRestartLabel("esc")).toBeNull();
  });
});

// In "ab cd", caret 3 is past the space, so one word counts; caret 5 is the end of the text, which
// completes the second without a separator.
describe("wordsCompleted", () => {
  test.each([
    ["ab cd", 0, 0],
    ["ab cd", 3, 1],
    ["ab cd", 5, 2],
    ["a  b\nc", 3, 2],
    ["a  b\nc", 6, 3],
  ])("of %j at %i is %i", (text, caret, words) => {
    expect(wordsCompleted(text, caret)).toBe(words);
  });
});
