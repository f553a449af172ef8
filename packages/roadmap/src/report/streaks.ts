import { nextDay } from "@quillfield/validators/roadmap";

/**
 * Runs of practice days in a row. The last one is still current when it ended yesterday. Days later
 * than today come from a wrong clock.
 */
export function streaks(
  days: readonly string[],
  today: string,
): { current: number; longest: number } {
  let streak = 0;
  let longest = 0;
  let last: string | undefined;
  for (const day of [...new Set(days)].filter((day) => day <= today).sort()) {
    streak = last !== undefined && nextDay(last) === day ? streak + 1 : 1;
    longest = Math.max(longest, streak);
    last = day;
  }
  const isLive = last !== undefined && (last === today || nextDay(last) === today);
  return { current: isLive ? streak : 0, longest };
}
