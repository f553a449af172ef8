/**
 * Writes an instant in the runtime's own language and time zone, with one formatter shared by all
 * calls, since building one is slow.
 */
const instantFormat = new Intl.DateTimeFormat(undefined, {
  year: "numeric",
  month: "short",
  day: "numeric",
  hour: "numeric",
  minute: "2-digit",
  timeZoneName: "short",
});

export const formatInstant = (ms: number): string => instantFormat.format(ms);
