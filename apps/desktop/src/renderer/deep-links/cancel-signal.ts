/** Tells a route that is under way to stop at its next check. */
export interface CancelSignal {
  cancelled: boolean;
}

export const NEVER_CANCELLED: Readonly<CancelSignal> = Object.freeze({ cancelled: false });
