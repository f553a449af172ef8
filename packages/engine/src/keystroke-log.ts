import { z } from "zod";

/** Hours of fast typing. Whoever reads a log may take time and room for each record. */
export const MAX_LOG_RECORDS = 250_000;
/** Room for as many records, written as JSON. */
export const MAX_LOG_BYTES = 32 * 1024 * 1024;
const LONGEST_RUN_MS = 24 * 60 * 60 * 1000;

/** Speeds are sampled from the start to the last of these. */
const LogTimeSchema = z.number().min(0).max(LONGEST_RUN_MS);

/** One character or the name of a key: whoever types a log again scores each character in it. */
const TypedSchema = z.string().max(32);

const KeystrokeCategorySchema = z.enum(["correct", "incorrect", "extra", "backspace"]);

export type KeystrokeCategory = z.infer<typeof KeystrokeCategorySchema>;

export const KeystrokeRecordSchema = z.object({
  kind: z.literal("keystroke"),
  /** The caret before the key took effect. */
  index: z.int().min(0).max(MAX_LOG_RECORDS),
  /** Empty for "extra" and "backspace" records. */
  expected: TypedSchema,
  /** "Enter", "Tab" and "Backspace" by name, except that "extra" records hold the character. */
  pressed: TypedSchema,
  category: KeystrokeCategorySchema,
  /** Since the run's first scored key, pauses included. */
  timestampMs: LogTimeSchema,
  composition: z.literal(true).optional(),
});

export type KeystrokeRecord = z.infer<typeof KeystrokeRecordSchema>;

export const ControlRecordSchema = z.object({
  kind: z.literal("control"),
  action: z.enum(["pause", "resume", "complete"]),
  timestampMs: LogTimeSchema,
});

export type ControlRecord = z.infer<typeof ControlRecordSchema>;

export const KeystrokeLogSchema = z
  .array(z.discriminatedUnion("kind", [KeystrokeRecordSchema, ControlRecordSchema]))
  .max(MAX_LOG_RECORDS);

export type KeystrokeLog = z.infer<typeof KeystrokeLogSchema>;
