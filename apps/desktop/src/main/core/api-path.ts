/** A value that would change the path's shape, and so names nothing that the service has. */
export class UnfitSegmentError extends Error {}

/**
 * Builds a path on the service from a template, each inserted value one encoded segment:
 * apiPath`/api/games/${gameId}/bundle`. Throws an `UnfitSegmentError` where one can't be.
 */
export function apiPath(parts: TemplateStringsArray, ...segments: (string | number)[]): string {
  return String.raw({ raw: parts }, ...segments.map(pathSegment));
}

function pathSegment(value: string | number): string {
  const text = String(value);
  // Encoding leaves dots alone, and resolving the URL would then climb out of the path.
  if (text === "" || text === "." || text === ".." || !text.isWellFormed()) {
    throw new UnfitSegmentError(`"${text}" can't be part of a path`);
  }
  return encodeURIComponent(text);
}
