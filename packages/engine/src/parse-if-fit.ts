import { z } from "zod";

/**
 * The record in `value`; undefined when it holds none. Gives up at the first part that doesn't fit:
 * Zod would otherwise describe each, and a few kilobytes can hold enough of them to end the process.
 */
export function parseIfFit<Schema extends z.ZodType>(
  schema: Schema,
  value: unknown,
): z.output<Schema> | undefined {
  return z.validate(schema, value) ? schema.parse(value) : undefined;
}
