export interface AnswerGuard {
  /** Begins a request. The answered function tells whether its answer still counts. */
  expect(): () => boolean;
  /** No answer to a request begun before this counts any more. */
  drop(): void;
}

/** Keeps late answers from overwriting what has been asked for, or shown, since. */
export function createAnswerGuard(): AnswerGuard {
  let age = 0;
  return {
    expect() {
      const begun = age;
      return () => begun === age;
    },
    drop() {
      age += 1;
    },
  };
}
