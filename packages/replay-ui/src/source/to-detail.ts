/*
 * Reshapes a stored session into the detail that the replay viewer reads, from snake case to camel
 * case. Settings it does not know and missing parts of the analysis get defaults, so an old run
 * still opens.
 */
import {
  InputPolicyNameSchema,
  KeyboardLayoutSchema,
  type SessionAnalysis,
  type SessionMode,
} from "@quillfield/engine";
import type { SessionGetResult } from "@quillfield/validators/sessions";
import type { ReplaySessionDetail } from "./replay-source";

/** Stored analyses are read as they are; old ones may lack a part. */
const NO_ANALYSIS: SessionAnalysis = {
  keys: {},
  bigrams: {},
  words: {},
  weakKeys: [],
  weakBigrams: [],
  weakWords: [],
  series: [],
  heatmap: {},
};

/**
 * An input policy that the schema does not know becomes "standard" and such a layout "qwerty",
 * where a plain parse would throw. The stored analysis is spread last, so its parts win and the
 * empty ones only fill gaps: without a heatmap the result has {} there.
 */
export function toDetail({ summary, analysis, sourceText }: SessionGetResult): ReplaySessionDetail {
  return {
    sessionId: summary.session_id,
    endedAt: summary.ended_at,
    mode: summary.mode as SessionMode,
    modeVariant: summary.mode_variant,
    wpmNet: summary.wpm_net,
    accuracy: summary.accuracy,
    durationSeconds: summary.duration_seconds,
    sourceText,
    inputPolicy: InputPolicyNameSchema.catch("standard").parse(summary.input_policy),
    keyboardLayout: KeyboardLayoutSchema.catch("qwerty").parse(summary.keyboard_layout),
    analysis: { ...NO_ANALYSIS, ...analysis },
  };
}
