import { FASTEST_WPM, KEYS_PER_WORD, MS_PER_MINUTE } from "@quillfield/engine";

export { FASTEST_WPM };

/** The keys that nobody exceeds in this time. */
export const keysWithin = (ms: number) => (FASTEST_WPM * KEYS_PER_WORD * ms) / MS_PER_MINUTE;
