/*
 * Gives a component the state of an asynchronous load. The effect stores each outcome together
 * with the `load` and key it belongs to, and drawing compares that pair with the current one.
 */
import { useEffect, useState } from "react";
import { createAnswerGuard } from "./create-answer-guard";

export type Loaded<Value> =
  { status: "loading" } | { status: "ready"; value: Value } | { status: "error"; error: unknown };

const LOADING = { status: "loading" } as const;

/** Loads the value of a key. What comes for an earlier key, or an earlier `load`, is dropped. */
export function useLoaded<Key, Value>(load: (key: Key) => Promise<Value>, key: Key): Loaded<Value> {
  const [answer, setAnswer] = useState<{
    load: typeof load;
    key: Key;
    loaded: Loaded<Value>;
  } | null>(null);
  useEffect(() => {
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    const settle = (loaded: Loaded<Value>) => {
      if (isCurrent()) setAnswer({ load, key, loaded });
    };
    load(key).then(
      (value) => settle({ status: "ready", value }),
      (error) => settle({ status: "error", error }),
    );
    return answers.drop;
  }, [load, key]);
  // A new key is drawn once before the effect runs; the comparison hides the old value meanwhile.
  // An inline `load`, new at every drawing, would never match.
  return answer?.load === load && answer.key === key ? answer.loaded : LOADING;
}
