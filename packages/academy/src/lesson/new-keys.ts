/*
 * Resolves the key tokens of a lesson into what the brief can show: a label, a finger and, for
 * control keys, a cap id. It also words the finger names and the standfirst.
 */
import type { KeyboardLayout } from "@quillfield/engine";
import { FINGER_NAME, type FingerId, fingerHand } from "@quillfield/typing-ui";
import type { KeyToken } from "../course/course-types";
import { fingerForCharSafe } from "../look/finger-for-char-safe";

export interface NewKey {
  label: string;
  finger: FingerId | null;
  /** The key's id on the drawn keyboard, for a key that types no character. */
  capId?: string;
}

/** The same on every layout. */
const CONTROL_KEYS = new Map<KeyToken, NewKey>([
  ["LSHIFT", { label: "Shift", finger: "left_pinky", capId: "shift-left" }],
  ["RSHIFT", { label: "Shift", finger: "right_pinky", capId: "shift-right" }],
  ["TAB", { label: "Tab", finger: "left_pinky", capId: "tab" }],
  ["CAPS", { label: "Caps", finger: "left_pinky", capId: "capslock" }],
  ["ENTER", { label: "Enter", finger: "right_pinky", capId: "enter" }],
  ["BKSP", { label: "Backspace", finger: "right_pinky", capId: "backspace" }],
]);

/**
 * The table is tried first because control tokens are names, not characters. Any other token keeps
 * its own spelling as the label and is looked up in lower case, so F stays "F" but is found as
 * "f".
 */
export const newKeyOf = (token: KeyToken, layout: KeyboardLayout): NewKey =>
  CONTROL_KEYS.get(token) ?? {
    label: token,
    finger: fingerForCharSafe(token.toLowerCase(), layout),
  };

export const fingerLabel = (finger: FingerId | null): string => {
  if (!finger) return "Not on this layout";
  return `${fingerHand(finger) === "left" ? "Left" : "Right"} ${FINGER_NAME[finger]}`;
};

/**
 * The index is the count: 4 gives "Four", and 5 runs past the end and is written as a digit.
 */
const COUNTS = ["No", "One", "Two", "Three", "Four"];

export function briefStandfirst(newKeyCount: number, minutes: number): string {
  if (newKeyCount === 0) return "No new keys — this one is about how you use the ones you have.";
  const keys = newKeyCount === 1 ? "key" : "keys";
  return `${COUNTS[newKeyCount] ?? newKeyCount} new ${keys}, about ${minutes} minutes.`;
}
