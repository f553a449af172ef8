import { useAccount } from "@quillfield/app-state";
import { useThrowdown } from "./use-throwdown";

/** Who the user is in the race. The room has said so, and the account can't while the service is away. */
export function useOwnId(): string | null {
  const accountId = useAccount(({ me }) => me?.user.id);
  const racerId = useThrowdown(({ you }) => you?.userId);
  return racerId ?? accountId ?? null;
}
