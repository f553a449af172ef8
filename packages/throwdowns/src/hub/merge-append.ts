/** A list with the next page behind it; what is there already isn't repeated. */
export function mergeAppend<Item extends { id: string }>(
  previous: readonly Item[],
  next: readonly Item[],
): Item[] {
  const known = new Set(previous.map(({ id }) => id));
  return [...previous, ...next.filter(({ id }) => !known.has(id))];
}
