import { z } from "zod";

const KeystrokeCategorySchema = z.enum(["correct", "incorrect", "extra", "backspace"]);

export type KeystrokeCategory = z.infer<typeof KeystrokeCategorySchema>;

export const KeystrokeRecordSchema = z.object({
  kind: z.literal("keystroke"),
  /** The caret before the key took effect. */
  index: z.int(),
  /** Empty for "extra" and "backspace" records. */
  expected: z.string(),
  /** "Enter", "Tab" and "Backspace" by name, except that "extra" records hold the character. */
  pressed: z.string(),
  category: KeystrokeCategorySchema,
  /** Since the run's first scored key, pauses included. */
  timestampMs: z.number(),
  composition: z.literal(true).optional(),
});

export type KeystrokeRecord = z.infer<typeof KeystrokeRecordSchema>;

export const ControlRecordSchema = z.object({
  kind: z.literal("control"),
  action: z.enum(["pause", "resume", "complete"]),
  timestampMs: z.number(),
});

export type ControlRecord = z.infer<typeof ControlRecordSchema>;

export const KeystrokeLogSchema = z.array(
  z.discriminatedUnion("kind", [KeystrokeRecordSchema, ControlRecordSchema]),
);

export type KeystrokeLog = z.infer<typeof KeystrokeLogSchema>;
