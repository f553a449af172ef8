export const TIMED_OUT = Symbol("timed out");

/** The answer, or `TIMED_OUT` when it takes longer; a failure passes through. */
export async function withTimeout<Answer>(
  answer: Promise<Answer>,
  limitMs: number,
): Promise<Answer | typeof TIMED_OUT> {
  let timer: NodeJS.Timeout | undefined;
  const late = new Promise<typeof TIMED_OUT>((resolve) => {
    timer = setTimeout(resolve, limitMs, TIMED_OUT);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
