/** What the work answers, or null when it fails: for what may as well not happen. */
export function quietly<Value>(work: () => Value): Value | null {
  try {
    return work();
  } catch {
    return null;
  }
}
