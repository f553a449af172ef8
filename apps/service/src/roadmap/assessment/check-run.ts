/*
 * Computes the figures of a typed run and holds its log against the passage. A log that names
 * other characters than the passage has, covers too little of it, is too fast or can't be computed
 * ends in the same 422 `implausible`.
 */
import {
  type ComputedMetrics,
  computeMetrics,
  type InputPolicyName,
  type KeystrokeLog,
} from "@quillfield/engine";
import { ServiceError } from "../../http/service-error";
import { FASTEST_WPM } from "../../sessions/fastest-typist";

const LEAST_TYPED = 0.9;

/** The figures of a run from its keystrokes. Refuses a log that nobody can have typed on the text. */
export function checkRun(
  log: KeystrokeLog,
  passage: string,
  inputPolicy: InputPolicyName,
): ComputedMetrics {
  // A set of places, so one typed again after a correction counts once. Of 200 characters at least
  // 180 must turn up.
  const typed = new Set<number>();
  for (const record of log) {
    if (record.kind !== "keystroke" || record.expected === "") continue;
    if (record.expected !== passage[record.index]) throw new ServiceError(422, "implausible");
    typed.add(record.index);
  }
  const metrics = measure(log, passage, inputPolicy);
  if (metrics.wpmGross > FASTEST_WPM || typed.size < passage.length * LEAST_TYPED) {
    throw new ServiceError(422, "implausible");
  }
  return metrics;
}

function measure(log: KeystrokeLog, sourceText: string, inputPolicy: InputPolicyName) {
  try {
    return computeMetrics(log, { sourceText, inputPolicy });
  } catch {
    throw new ServiceError(422, "implausible");
  }
}
