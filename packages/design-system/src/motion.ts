/** The motion tokens of styles.css, in the form that the animation library takes. */
export const DURATION = { instant: 0.08, fast: 0.14, base: 0.22, slow: 0.42 } as const;

export const EASE = {
  standard: [0.3, 0, 0.2, 1],
  emphasized: [0.2, 0, 0, 1],
  entrance: [0.05, 0.7, 0.1, 1],
  exit: [0.3, 0, 0.8, 0.15],
} as const satisfies Record<string, readonly [number, number, number, number]>;

/** When the card at this place of a grid enters, in milliseconds; every eight cards start anew. */
export const staggerDelay = (index: number): number => (index % 8) * 60;
