import { z } from "zod";

export const Id = z.string().min(1);

/** The shape "YYYY-MM-DD" alone: stored days were never checked against the calendar. */
export const DayShape = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);

export const HttpsUrl = z.url().startsWith("https://");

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
