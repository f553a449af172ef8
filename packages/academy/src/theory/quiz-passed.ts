export const QUIZ_PASS_RATIO = 2 / 3;

export const quizPassed = (correct: number, total: number): boolean =>
  correct >= Math.ceil(total * QUIZ_PASS_RATIO);
