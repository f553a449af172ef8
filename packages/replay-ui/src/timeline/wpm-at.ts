import type { WpmSample } from "@quillfield/engine";

/** The net speed at a time, between the samples of a run's seconds. */
export function wpmAt(series: readonly WpmSample[], seconds: number): number {
  const after = series.findIndex((sample) => sample.tSeconds >= seconds);
  if (after === -1) return series.at(-1)?.netWpm ?? 0;
  const next = series[after];
  const previous = series[after - 1];
  if (!next) return 0;
  if (!previous) return next.netWpm;
  const share = (seconds - previous.tSeconds) / (next.tSeconds - previous.tSeconds || 1);
  return previous.netWpm + (next.netWpm - previous.netWpm) * share;
}
