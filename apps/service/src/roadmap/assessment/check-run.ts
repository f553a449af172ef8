import { gunzipSync } from "node:zlib";
import {
  type ComputedMetrics,
  computeMetrics,
  type InputPolicyName,
  type KeystrokeLog,
  KeystrokeLogSchema,
} from "@quillfield/engine";
import { ServiceError } from "../../http/service-error";

const FASTEST_WPM = 300;
const LEAST_TYPED = 0.9;

/** An uploaded log; null when it is missing or can't be read. */
export function parseLog(bytes: Uint8Array | null): KeystrokeLog | null {
  try {
    return bytes && KeystrokeLogSchema.parse(JSON.parse(gunzipSync(bytes).toString()));
  } catch {
    return null;
  }
}

/** The figures of a run from its keystrokes. Refuses a log that nobody can have typed on the text. */
export function checkRun(
  log: KeystrokeLog,
  passage: string,
  inputPolicy: InputPolicyName,
): ComputedMetrics {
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
