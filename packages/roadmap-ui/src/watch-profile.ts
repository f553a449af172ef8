import { getContextKey } from "@quillfield/app-state";

/** Answers whether another profile has become the active one since. */
export function watchProfile(): () => boolean {
  const before = getContextKey();
  // Without an account, as at the start, the profile isn't known here yet.
  return () => before !== "" && getContextKey() !== before;
}
