/*
 * Turns a run's log and settings into one flat row of rounded figures. The figures come from
 * replaying the log through computeMetrics, not from counters kept during typing, so the row
 * depends on the log and settings alone. A single zod schema gives both the run-time check and the
 * static type of that row.
 */
import { z } from "zod";
import type { KeystrokeLog } from "./keystroke-log";
import { KeyboardLayoutSchema } from "./layout-rows";
import { roundForStorage } from "./numbers";
import { InputPolicyNameSchema, type SessionConfig, SessionModeSchema } from "./session-config";
import { computeMetrics } from "./session-metrics";

export const SessionRecordSchema = z.object({
  mode: SessionModeSchema,
  input_policy: InputPolicyNameSchema,
  language: z.string().min(1),
  keyboard_layout: KeyboardLayoutSchema.default("qwerty"),
  wpm_gross: z.number(),
  wpm_net: z.number(),
  accuracy: z.number(),
  consistency: z.number().nullable(),
  duration_seconds: z.number(),
  total_keystrokes: z.int(),
  correct_keystrokes: z.int(),
  error_count: z.int(),
  uncorrected_errors: z.int(),
});

export type SessionRecord = z.infer<typeof SessionRecordSchema>;

/**
 * The row isn't parsed by the schema here, so the "qwerty" fallback is applied by hand as well.
 */
export function buildSessionRecord(log: KeystrokeLog, config: SessionConfig): SessionRecord {
  const metrics = computeMetrics(log, config);
  // A null consistency stays null, since 0 would read as a measured, very uneven speed.
  return {
    mode: config.mode,
    input_policy: config.inputPolicy,
    language: config.language,
    keyboard_layout: config.keyboardLayout ?? "qwerty",
    wpm_gross: roundForStorage(metrics.wpmGross),
    wpm_net: roundForStorage(metrics.wpmNet),
    accuracy: roundForStorage(metrics.accuracy),
    consistency: metrics.consistency === null ? null : roundForStorage(metrics.consistency),
    duration_seconds: roundForStorage(metrics.durationMs / 1000),
    total_keystrokes: metrics.totalKeystrokes,
    correct_keystrokes: metrics.correctKeystrokes,
    error_count: metrics.incorrectKeystrokes,
    uncorrected_errors: metrics.uncorrectedErrors,
  };
}
