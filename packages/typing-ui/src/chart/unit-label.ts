/** A key, bigram or word in print, with its spaces and line breaks visible. */
export function unitLabel(unit: string): string {
  return unit.replaceAll(" ", "␣").replaceAll("\n", "⏎");
}
