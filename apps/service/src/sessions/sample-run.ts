/*
 * Plays a text into the engine's `TypingSession` as key presses with computed times, then derives
 * the summary and the analysis from the log this leaves, so that both describe the same run.
 */
import { buildSessionAnalysis, buildSessionRecord, TypingSession } from "@quillfield/engine";
import type { SessionSyncItem } from "@quillfield/validators/sessions";
import { v7 } from "uuid";

/** A run of `text` as the app would upload it; every `missEvery`th key is hit wrong first. */
export function typeSampleRun(text: string, endedAt: number, missEvery = 0): SessionSyncItem {
  const config = {
    sourceText: text,
    inputPolicy: "standard",
    mode: "custom",
    language: "en",
  } as const;
  const session = new TypingSession(config);
  let timestampMs = 0;
  const press = (key: string) => {
    // The pause depends on the key alone, from 150 to 270 ms: "a" has code 97, 97 % 7 = 6, so 270.
    timestampMs += 150 + (key.charCodeAt(0) % 7) * 20;
    session.handleKey({ key, timestampMs });
  };
  for (const [index, character] of [...text].entries()) {
    // With 4, the characters at index 3, 7, 11 are missed; 0 turns misses off.
    if (missEvery && index % missEvery === missEvery - 1) {
      press("#");
      press("Backspace");
    }
    press(character);
  }
  const log = session.log;
  const record = buildSessionRecord(log, config);
  return {
    summary: {
      ...record,
      session_id: v7(),
      schema_version: 1,
      mode_variant: "custom",
      text_preview: text.slice(0, 200),
      local_day: new Date(endedAt).toISOString().slice(0, 10),
      is_baseline: false,
      is_certification_attempt: false,
      started_at: endedAt - Math.round(record.duration_seconds * 1000),
      ended_at: endedAt,
    },
    analysis: buildSessionAnalysis(log),
    source_text: text,
  };
}
