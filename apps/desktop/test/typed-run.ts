/*
 * Makes up a keystroke log from a text and derives the summary and the analysis from it with the
 * engine, so the three agree unless a test overrides a field. The result goes through the input
 * schema, which throws on an override that doesn't fit.
 */
import { buildSessionAnalysis, buildSessionRecord, type KeystrokeLog } from "@quillfield/engine";
import { SessionSaveInput, type SessionSummary } from "@quillfield/validators/sessions";
import { v7 as uuidv7 } from "uuid";

const TEXT = "The quick brown fox jumps over the lazy dog, then rests beside a quiet river.";

/** A finished run as the page hands it in; the summary's fields can be set one by one. */
export function typedRun(
  summary: Partial<SessionSummary> = {},
  { text = TEXT, keyMs = 180 }: { text?: string; keyMs?: number } = {},
) {
  // `TEXT` has 77 characters, so only index 39, the space after "lazy", is typed wrong. The offset
  // changes by +37 or -13 between keys: at 180 ms the times are 0, 217, 384, and they keep rising
  // while `keyMs` is above 13.
  const log: KeystrokeLog = [...text].map((character, index) => ({
    kind: "keystroke",
    index,
    expected: character,
    pressed: index % 40 === 39 ? "#" : character,
    category: index % 40 === 39 ? "incorrect" : "correct",
    // Uneven, as hands are, and the same every time.
    timestampMs: index * keyMs + ((index * 37) % 50),
  }));
  log.push({ kind: "control", action: "complete", timestampMs: text.length * keyMs });

  // Read before the spread below, since the day and the start are derived from it.
  const endedAt = summary.ended_at ?? Date.UTC(2025, 4, 20, 12);
  const mode = summary.mode ?? "timed";
  return SessionSaveInput.parse({
    summary: {
      ...buildSessionRecord(log, {
        sourceText: text,
        mode,
        inputPolicy: "standard",
        language: "en",
      }),
      session_id: uuidv7(),
      mode_variant: "timed:60",
      text_preview: text.slice(0, 200),
      local_day: new Date(endedAt).toISOString().slice(0, 10),
      started_at: endedAt - 60_000,
      ended_at: endedAt,
      ...summary,
    },
    analysis: buildSessionAnalysis(log),
    sourceText: text,
    log,
  });
}
