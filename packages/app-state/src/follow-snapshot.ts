import { createAnswerGuard } from "./create-answer-guard";

/**
 * Takes what there is now and whatever is pushed from then on; answers a function that stops it. A
 * push is newer than an answer that comes after it.
 */
export function followSnapshot<Value>(
  receive: (value: Value) => void,
  read: () => Promise<Value>,
  onPushed: (listener: (value: Value) => void) => () => void,
): () => void {
  const answers = createAnswerGuard();
  const stop = onPushed((value) => {
    answers.drop();
    receive(value);
  });
  const isCurrent = answers.expect();
  read().then(
    (value) => {
      if (isCurrent()) receive(value);
    },
    () => {},
  );
  return () => {
    answers.drop();
    stop();
  };
}
