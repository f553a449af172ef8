import * as z from "zod";

export const Id = z.string().min(1);

/** The shape "YYYY-MM-DD" alone: stored days were never checked against the calendar. */
export const DayShape = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);

export const HttpsUrl = z.url().startsWith("https://");
