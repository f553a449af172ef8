/** Whether the value can be written as JSON of at most so many characters. */
export function fitsAsJson(value: unknown, maxChars: number): boolean {
  try {
    return (JSON.stringify(value)?.length ?? Number.POSITIVE_INFINITY) <= maxChars;
  } catch {
    return false;
  }
}
