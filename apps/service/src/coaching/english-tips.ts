/*
 * Holds the English wording of typing advice: a name for each finger and tips to be shown as they
 * are or filled in with a key.
 */
import type { FingerSkill } from "@quillfield/engine";

/** What the coach says in English, whether of one run or of an assessment. */
export const FINGERS: Record<FingerSkill, string> = {
  left_pinky: "left little finger",
  left_ring: "left ring finger",
  left_middle: "left middle finger",
  left_index: "left index finger",
  right_index: "right index finger",
  right_middle: "right middle finger",
  right_ring: "right ring finger",
  right_pinky: "right little finger",
};

export const TIPS = {
  hurry:
    "Slow down until you hardly miss a key. Speed comes back by itself within a few runs, while a practised mistake stays.",
  stops:
    "Read one word ahead of the one you type. Most stops come from finding the next word, not the next key.",
  // The finger goes in right after “your”, so it takes a phrase like those in FINGERS: “q” with
  // "left little finger" reads “q” belongs to your left little finger.
  key: (key: string, finger: string) =>
    `“${key}” belongs to your ${finger}. Let that finger alone move, and bring it back to its home key before the next one.`,
  ease: "Keep your shoulders low and your wrists straight. Loose hands are quicker than strong ones.",
};
