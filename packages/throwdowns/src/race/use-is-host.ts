/*
 * Tells whether the user is the host of the present race.
 */
import { useOwnId } from "./use-own-id";
import { useThrowdown } from "./use-throwdown";

export function useIsHost(): boolean {
  const myId = useOwnId();
  // Both ids can be null; without the first check, an unknown user would pass for the host of a
  // race that has none.
  return useThrowdown(({ hostId }) => hostId !== null && hostId === myId);
}
