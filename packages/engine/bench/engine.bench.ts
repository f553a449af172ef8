/*
 * Measures what typing costs: the time for a single key in a short and a long text, and the time
 * to work out the results of a long run. Each figure is returned with its unit and goal. Comparing
 * 1,000 with 10,000 characters shows whether the cost of a key grows with the text.
 */
import { type Measure, percentile } from "../../../scripts/measure.ts";
import {
  buildSessionAnalysis,
  computeMetrics,
  type KeystrokeLog,
  liveSnapshot,
  type SessionConfig,
  TypingSession,
} from "../src/index";

export async function bench(): Promise<Measure[]> {
  // Results dropped on purpose: these runs warm up the code, so that compiling it doesn't count in
  // the timed ones.
  typeText(1000);
  typeText(10_000);
  const short = typeText(1000);
  const long = typeText(10_000);

  const readings = Array.from({ length: 9 }, () => {
    const startedAt = performance.now();
    // The analysis holds the series.
    computeMetrics(long.log, long.config);
    buildSessionAnalysis(long.log);
    return performance.now() - startedAt;
  });

  return [
    {
      name: "one key, 1,000 characters",
      value: percentile(short.keyTimes, 50),
      unit: "µs",
      goal: 20,
    },
    {
      name: "one key, 10,000 characters",
      value: percentile(long.keyTimes, 50),
      unit: "µs",
      goal: 20,
    },
    {
      name: "metrics, series and analysis of 10,000 keys",
      value: percentile(readings, 50),
      unit: "ms",
      goal: 50,
    },
  ];
}

/** Times each key with the figures and the snapshot that the screen reads after it. */
function typeText(length: number): {
  keyTimes: number[];
  log: KeystrokeLog;
  config: SessionConfig;
} {
  // Ends in a space, so that repeats join as separate words.
  const words = "the quick brown fox jumps over the lazy dog and runs far away from here ";
  const config: SessionConfig = {
    sourceText: words.repeat(Math.ceil(length / words.length)).slice(0, length),
    inputPolicy: "advance",
    mode: "custom",
    language: "en",
  };
  const session = new TypingSession(config);
  const keyTimes: number[] = [];
  for (let index = 0; index < length; index++) {
    const expected = config.sourceText.charAt(index);
    // Every 23rd key is wrong, except where a space is expected: there it would be surplus, which
    // holds the caret back and puts it out of step with `index`.
    const key = index % 23 === 0 && expected !== " " ? "#" : expected;
    const startedAt = performance.now();
    session.handleKey({ key, timestampMs: index * 120 });
    session.getLiveMetrics();
    liveSnapshot(session.state);
    // Milliseconds to microseconds.
    keyTimes.push((performance.now() - startedAt) * 1000);
  }
  return { keyTimes, log: session.getResult().log, config };
}
