import { z } from "zod";

/**
 * A record whose keys are typed text. It has no prototype, so that words such as "constructor" and
 * "__proto__" are keys like any other.
 */
export type TextMap<Value> = Record<string, Value>;

export function createTextMap<Value>(): TextMap<Value> {
  return Object.create(null);
}

/** Like `z.record`, which drops the key "__proto__". */
export function textMapSchema<Value extends z.ZodType>(
  valueSchema: Value,
): z.ZodType<TextMap<z.output<Value>>, TextMap<z.input<Value>>> {
  return z
    .custom<TextMap<z.input<Value>>>(isRecord, "Invalid input: expected record")
    .transform((input, context) => {
      const output = createTextMap<z.output<Value>>();
      for (const key of Object.keys(input)) {
        const parsed = valueSchema.safeParse(input[key]);
        if (parsed.success) {
          output[key] = parsed.data;
          continue;
        }
        for (const issue of parsed.error.issues) {
          context.addIssue({ code: "custom", message: issue.message, path: [key, ...issue.path] });
        }
        break;
      }
      return output;
    });
}

function isRecord(value: unknown): boolean {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}
