import { KEYS_PER_WORD, MS_PER_MINUTE } from "@quillfield/engine";

/** Faster than anybody has typed a text of their own accord: what claims more was not typed. */
export const FASTEST_WPM = 300;

/** The keys that nobody exceeds in this time. */
export const keysWithin = (ms: number) => (FASTEST_WPM * KEYS_PER_WORD * ms) / MS_PER_MINUTE;
