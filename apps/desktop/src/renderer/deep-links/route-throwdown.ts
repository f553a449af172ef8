import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi, useAccount, useUi } from "@quillfield/app-state";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";
import type { ThrowdownTarget } from "./deep-link-targets";

export const DEEP_LINK_UNAVAILABLE =
  "That race isn't available (it may be private, closed, or you're not a participant).";

/** Joins the race, or says on the races screen why not. */
export async function routeThrowdown(
  target: ThrowdownTarget,
  throwdownId: string,
  signal: CancelSignal = NEVER_CANCELLED,
): Promise<void> {
  const { setActiveScreen } = useUi.getState();
  target.setDeepLinkError(null);
  const detail = await getApi()
    .throwdown.detail({ throwdownId })
    .catch(() => null);
  if (signal.cancelled) return;
  if (detail) {
    target.leaveTypingSheet();
    analytics.track(AnalyticsEvent.ThrowdownJoined, { via: "link" });
    target.enterRace(throwdownId, useAccount.getState().me?.user.name || "Player");
  } else {
    target.setDeepLinkError(DEEP_LINK_UNAVAILABLE);
  }
  setActiveScreen("throwdowns");
}
