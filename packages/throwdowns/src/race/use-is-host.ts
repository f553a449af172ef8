import { useAccount } from "@quillfield/app-state";
import { useThrowdown } from "./use-throwdown";

export function useIsHost(): boolean {
  const myId = useAccount(({ me }) => me?.user.id);
  return useThrowdown(({ hostId }) => hostId !== null && hostId === myId);
}
