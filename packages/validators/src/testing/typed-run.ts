import {
  buildSessionAnalysis,
  buildSessionRecord,
  type SessionConfig,
  TypingSession,
} from "@quillfield/engine";
import { v7 as uuidv7 } from "uuid";
import { SessionSaveInput, type SessionSummary, toLocalDay } from "../sessions";

const TEXT = "The quick brown fox jumps over the lazy dog, then rests beside a quiet river.";

/**
 * A finished run as the page hands it in. The summary's fields can be set one by one. Typed wrong
 * first are every `missEvery`th character (none for 0) and the letters in `misses`, with the key
 * that is hit instead.
 */
export function typedRun(
  summary: Partial<SessionSummary> = {},
  {
    text = TEXT,
    missEvery = 40,
    misses = {},
    pace = 1,
  }: { text?: string; missEvery?: number; misses?: Record<string, string>; pace?: number } = {},
) {
  const config: SessionConfig = {
    sourceText: text,
    inputPolicy: "standard",
    mode: summary.mode ?? "timed",
    language: "en",
  };
  const session = new TypingSession(config);
  let timestampMs = 0;
  const press = (key: string) => {
    // Uneven, as hands are, and the same every time.
    timestampMs += (150 + (key.charCodeAt(0) % 7) * 20) / pace;
    session.handleKey({ key, timestampMs });
  };
  for (const [index, character] of [...text].entries()) {
    const isMissed = missEvery > 0 && index % missEvery === missEvery - 1;
    const instead = misses[character.toLowerCase()] ?? (isMissed ? "#" : undefined);
    if (instead) {
      press(instead);
      press("Backspace");
    }
    press(character === "\n" ? "Enter" : character);
  }

  const endedAt = summary.ended_at ?? Date.UTC(2025, 4, 20, 12);
  const record = buildSessionRecord(session.log, config);
  return SessionSaveInput.parse({
    summary: {
      ...record,
      session_id: uuidv7(),
      mode_variant: "timed:60",
      text_preview: text.slice(0, 200),
      local_day: toLocalDay(new Date(endedAt)),
      started_at: endedAt - Math.round(record.duration_seconds * 1000),
      ended_at: endedAt,
      ...summary,
    },
    analysis: buildSessionAnalysis(session.log),
    sourceText: text,
    log: session.log,
  });
}
