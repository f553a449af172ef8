export interface AnswerGuard {
  /**
   * Begins a request. Call the answered function once its answer has come: it tells whether that
   * still counts, and from then on no request begun earlier does. An answer that changes nothing,
   * such as a failure, needn't ask.
   */
  expect(): () => boolean;
  /** No answer to a request begun before this counts any more. */
  drop(): void;
}

/** Keeps older answers from overwriting newer ones, and what has been shown since. */
export function createAnswerGuard(): AnswerGuard {
  let begun = 0;
  let firstThatCounts = 1;
  return {
    expect() {
      begun += 1;
      const request = begun;
      return () => {
        if (request < firstThatCounts) return false;
        firstThatCounts = request;
        return true;
      };
    },
    drop() {
      firstThatCounts = begun + 1;
    },
  };
}
