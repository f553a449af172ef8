import { useState } from "react";

/**
 * Calls `reset` in the very rendering pass in which the key changes, so that no frame shows new
 * items with old paging. `reset` may only set state of the calling component.
 */
export function useResetOn(key: unknown, reset: () => void): void {
  const [seenKey, setSeenKey] = useState<unknown>(() => key);
  if (Object.is(seenKey, key)) return;
  setSeenKey(() => key);
  reset();
}
