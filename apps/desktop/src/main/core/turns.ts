/** Runs one work at a time, each when the one before has ended, however it ended. */
export function createTurns() {
  let turn: Promise<unknown> = Promise.resolve();
  return <Answer>(work: () => Promise<Answer>): Promise<Answer> => {
    const answer = turn.then(work);
    turn = answer.catch(() => {});
    return answer;
  };
}
