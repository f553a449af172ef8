/**
 * Turns milliseconds left into a short text and an urgency, which in turn picks a colour class.
 * Both treat 0 and less as over.
 */
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const UNITS = [
  { unit: "d", length: DAY },
  { unit: "h", length: HOUR },
  { unit: "m", length: MINUTE },
  { unit: "s", length: SECOND },
] as const;

/** The two largest units of the time left, such as "2d 5h". */
export function formatCountdown(left: number): string {
  if (left <= 0) return "Closed";
  const first = UNITS.findIndex(({ length }) => left >= length);
  if (first < 0) return "0s";
  let rest = left;
  // For 2 days and 5.9 hours, `first` is 0: 2 days are taken out, 5.9 hours remain and give "5h".
  // From seconds on there is no second unit, so "59s" stands alone.
  return UNITS.slice(first, first + 2)
    .map(({ unit, length }) => {
      const count = Math.floor(rest / length);
      rest %= length;
      return `${count}${unit}`;
    })
    .join(" ");
}

export type CountdownUrgency = "over" | "imminent" | "soon" | "far";

export function countdownUrgency(left: number): CountdownUrgency {
  if (left <= 0) return "over";
  if (left <= HOUR) return "imminent";
  return left <= DAY ? "soon" : "far";
}

export const URGENCY_CLASS: Readonly<Record<CountdownUrgency, string>> = {
  far: "",
  soon: "text-signal-amber",
  imminent: "text-signal-red",
  over: "text-muted-foreground",
};
