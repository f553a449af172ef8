import type { RawData } from "ws";
import type { z } from "zod";

/** The record in a socket's message; undefined when it holds none. */
export function readFrame<Schema extends z.ZodType>(
  message: RawData,
  schema: Schema,
): z.output<Schema> | undefined {
  try {
    return schema.safeParse(JSON.parse(message.toString())).data;
  } catch {
    return undefined;
  }
}
