/*
 * Gives fingers their left-to-right order, hand, short name and Tailwind class strings. The three
 * colour tables use one hue per finger, so that a key's tint at rest, its solid fill as the next
 * key and the ring around its mark read as the same finger. Both thumbs share slate.
 */
import type { FingerSkill } from "@quillfield/engine";

/**
 * Each table below is a Record over this union, so a finger added here fails to compile until
 * every table has an entry; `HAND_FINGERS` has no such check for a finger left out.
 */
export type FingerId = FingerSkill | "left_thumb" | "right_thumb";

/** From left to right, as two hands lie on the keyboard. */
export const HAND_FINGERS = [
  "left_pinky",
  "left_ring",
  "left_middle",
  "left_index",
  "left_thumb",
  "right_thumb",
  "right_index",
  "right_middle",
  "right_ring",
  "right_pinky",
] as const satisfies readonly FingerId[];

/**
 * Reads the id's prefix. For "A" on qwerty, left_pinky gives "left", so the live keyboard marks
 * the right Shift.
 */
export const fingerHand = (finger: FingerId): "left" | "right" =>
  finger.startsWith("left") ? "left" : "right";

export const FINGER_NAME: Readonly<Record<FingerId, string>> = {
  left_pinky: "Pinky",
  left_ring: "Ring",
  left_middle: "Middle",
  left_index: "Index",
  left_thumb: "Thumb",
  right_thumb: "Thumb",
  right_index: "Index",
  right_middle: "Middle",
  right_ring: "Ring",
  right_pinky: "Pinky",
};

/** With the text that reads on it in both colour modes. */
export const FINGER_FILL: Readonly<Record<FingerId, string>> = {
  left_pinky: "bg-signal-blue-dark text-white",
  left_ring: "bg-signal-blue text-[#1a1a1a]",
  left_middle: "bg-signal-cyan text-[#1a1a1a]",
  left_index: "bg-signal-teal text-[#1a1a1a]",
  left_thumb: "bg-signal-slate text-white",
  right_thumb: "bg-signal-slate text-white",
  right_index: "bg-signal-amber text-[#1a1a1a]",
  right_middle: "bg-signal-orange text-[#1a1a1a]",
  right_ring: "bg-signal-pink text-[#1a1a1a]",
  right_pinky: "bg-signal-purple text-white",
};

/** A key at rest. */
export const FINGER_TINT: Readonly<Record<FingerId, string>> = {
  left_pinky: "bg-signal-blue-dark/25",
  left_ring: "bg-signal-blue/25",
  left_middle: "bg-signal-cyan/25",
  left_index: "bg-signal-teal/25",
  left_thumb: "bg-signal-slate/25",
  right_thumb: "bg-signal-slate/25",
  right_index: "bg-signal-amber/25",
  right_middle: "bg-signal-orange/25",
  right_ring: "bg-signal-pink/25",
  right_pinky: "bg-signal-purple/25",
};

/**
 * Classes stay written out in full, because Tailwind finds them by scanning the source for whole
 * names.
 */
export const FINGER_RING: Readonly<Record<FingerId, string>> = {
  left_pinky: "ring-signal-blue-dark",
  left_ring: "ring-signal-blue",
  left_middle: "ring-signal-cyan",
  left_index: "ring-signal-teal",
  left_thumb: "ring-signal-slate",
  right_thumb: "ring-signal-slate",
  right_index: "ring-signal-amber",
  right_middle: "ring-signal-orange",
  right_ring: "ring-signal-pink",
  right_pinky: "ring-signal-purple",
};
