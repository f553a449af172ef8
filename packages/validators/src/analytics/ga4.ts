/*
 * Bounds an analytics event before it is passed on: the lengths of names and values, and how many
 * parameters and user properties it holds. One event over a limit is refused, not shortened.
 */
import { z } from "zod";
import { boundedText } from "../fields";

export const MAX_PARAMS = 25;
export const MAX_USER_PROPERTIES = 25;

export const Ga4ItemPayload = z.object({
  item_id: boundedText(0, 100),
  quantity: z.int().positive().optional(),
});
export type Ga4ItemPayload = z.infer<typeof Ga4ItemPayload>;

/**
 * Null and nested objects match no branch. The only list allowed is one of up to 10 items.
 */
export const Ga4ParamValue = z.union([
  boundedText(0, 100),
  z.number(),
  z.boolean(),
  z.array(Ga4ItemPayload).max(10),
]);
export type Ga4ParamValue = z.infer<typeof Ga4ParamValue>;

const holdsAtMost = (limit: number) => (record: object) => Object.keys(record).length <= limit;

export const Ga4EventPayload = z.object({
  name: boundedText(1, 40),
  params: z
    .record(boundedText(0, 40), Ga4ParamValue)
    .refine(holdsAtMost(MAX_PARAMS), "at most 25 parameters"),
  userProperties: z
    .record(boundedText(0, 24), boundedText(0, 36))
    .refine(holdsAtMost(MAX_USER_PROPERTIES), "at most 25 user properties"),
  timestamp: z.int().positive(),
});
export type Ga4EventPayload = z.infer<typeof Ga4EventPayload>;
