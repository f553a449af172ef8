import { KeyboardLayoutSchema } from "@quillfield/engine";
import { z } from "zod";
import { Id } from "../fields";

export const TelemetryProfile = z.literal("keystroke.v1");

/** Milliseconds since the run started, not an instant. */
const RunTime = z.number().min(0);

export const TelemetryContext = z.object({
  language: Id,
  keyboardLayout: KeyboardLayoutSchema,
  inputModality: z.literal("keyboard"),
  startedAtEpochMs: z.number().min(0),
});
export type TelemetryContext = z.infer<typeof TelemetryContext>;

export const StimulusEvent = z.object({
  kind: z.literal("stimulus"),
  id: Id,
  expected: z.string(),
  shownAtMs: RunTime,
  targetAtMs: RunTime.optional(),
  /** Only "char", "word" and "text" can be scored as a typing session. */
  grain: z.enum(["key", "char", "word", "text"]).optional(),
  meta: z.record(z.string(), z.union([z.string(), z.number(), z.boolean()])).optional(),
});
export type StimulusEvent = z.infer<typeof StimulusEvent>;

export const KeystrokeEvent = z.object({
  kind: z.literal("keystroke"),
  stimulusId: Id.optional(),
  expected: z.string().nullable(),
  actual: z.string(),
  atMs: RunTime,
  /** The game's own verdict. A typing session is scored from `actual` instead. */
  correct: z.boolean(),
});
export type KeystrokeEvent = z.infer<typeof KeystrokeEvent>;

export const ControlEvent = z.object({
  kind: z.literal("control"),
  action: z.enum(["start", "complete", "pause", "resume"]),
  atMs: RunTime,
});
export type ControlEvent = z.infer<typeof ControlEvent>;

export const TelemetryEvent = z.discriminatedUnion("kind", [
  StimulusEvent,
  KeystrokeEvent,
  ControlEvent,
]);
export type TelemetryEvent = z.infer<typeof TelemetryEvent>;

export const RunTelemetry = z.object({
  profile: TelemetryProfile,
  context: TelemetryContext,
  events: z.array(TelemetryEvent),
});
export type RunTelemetry = z.infer<typeof RunTelemetry>;
