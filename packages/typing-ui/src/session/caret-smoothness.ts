/** How long the caret glides to its next place, in milliseconds. */
export const CARET_SMOOTHNESS_MS = { off: 0, slow: 220, medium: 120, fast: 60 } as const;
