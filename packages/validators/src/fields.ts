import { z } from "zod";

export const Id = z.string().min(1);

/**
 * A text of `min` to `max` UTF-16 units, as `length` counts them and as the limits were set. Zod's
 * own limits count an emoji as one, so that twice the text would pass.
 */
export const boundedText = (min: number, max: number, text = z.string()) =>
  text.check(({ value, issues }) => {
    const limit = { origin: "string", inclusive: true, input: value, continue: true } as const;
    if (value.length < min) issues.push({ ...limit, code: "too_small", minimum: min });
    if (value.length > max) issues.push({ ...limit, code: "too_big", maximum: max });
  });

/** A list without the entries that don't fit: one that is broken must not take away the others. */
export const readableList = <Entry extends z.ZodType>(entry: Entry) =>
  z
    .array(z.unknown())
    .transform((values) => values.flatMap((value) => entry.safeParse(value).data ?? []));

/** The shape "YYYY-MM-DD" alone: stored days were never checked against the calendar. */
export const DayShape = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);

export const HttpsUrl = z
  .string()
  .refine((text) => URL.canParse(text) && !/\s/.test(text), "Invalid URL")
  .startsWith("https://");

/** Whether the numbers between the hyphens name a day that exists. The shape isn't looked at. */
export function isRealCalendarDay(text: string): boolean {
  const [year, month, day] = text.split("-").map(Number);
  if (!year || !month || !day) return false;
  const date = new Date(0);
  date.setUTCFullYear(year, month - 1, day);
  return (
    date.getUTCFullYear() === year && date.getUTCMonth() === month - 1 && date.getUTCDate() === day
  );
}

/** A day that somebody wrote into a form or a document. Each failing rule reports itself. */
export const CalendarDay = z
  .string()
  .regex(/^\d{4}-\d{2}-\d{2}$/, "Use a YYYY-MM-DD date")
  .refine(isRealCalendarDay, "That date does not exist");
