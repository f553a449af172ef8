import type { WpmSample } from "@quillfield/engine";
import { MAX_SYNC_BYTES, type SessionGetResult, SourceText } from "@quillfield/validators/sessions";

/** Of a run that is too long to be sent whole: more than anybody types in one. */
const MOST_SAMPLES = 20_000;
const MOST_CHARACTERS = 1_000_000;

export const toSyncBody = (items: string[]) => `{"sessions":[${items.join()}]}`;

/**
 * A run as JSON that fits a request by itself. One that is too long keeps all its figures, and
 * loses of its series and its text what nobody typed.
 */
export function toSyncItem({ summary, analysis, sourceText }: SessionGetResult): string {
  const whole = JSON.stringify({ summary, analysis, source_text: sourceText });
  const fits = Buffer.byteLength(toSyncBody([whole])) <= MAX_SYNC_BYTES;
  if (fits && SourceText.safeParse(sourceText).success) return whole;
  return JSON.stringify({
    summary,
    analysis: { ...analysis, series: thinOut(analysis.series) },
    source_text: sourceText.slice(0, MOST_CHARACTERS),
  });
}

/** The ends of a level stretch draw the same line as all its seconds. */
function thinOut(series: WpmSample[]): WpmSample[] {
  const kept = series.filter(({ rawWpm, netWpm, hasError }, index) =>
    [series[index - 1], series[index + 1]].some(
      (next) => next?.rawWpm !== rawWpm || next.netWpm !== netWpm || next.hasError !== hasError,
    ),
  );
  // A key that is stuck types for days.
  const step = Math.ceil(kept.length / MOST_SAMPLES);
  return kept.filter((_, index) => index % step === 0);
}
