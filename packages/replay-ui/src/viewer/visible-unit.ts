/** A unit as a replay names it: only a lone space needs a sign to be seen. */
export const visibleUnit = (unit: string): string => (unit === " " ? "␣" : unit);
