import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { canReachService, getApi, useUi } from "@quillfield/app-state";
import { enterRaceAsUser, useThrowdown } from "@quillfield/throwdowns";
import { leaveTypingSheet } from "../throwdowns/race-follower";
import type { CancelSignal } from "./cancel-signal";

export const DEEP_LINK_UNAVAILABLE =
  "That race isn't available (it may be private, closed, or you're not a participant).";

export const RACE_UNREAD =
  "Couldn't load that race. Check your connection and open the link again.";

/** Joins the race, or says on the races screen why not. */
export async function routeThrowdown(
  { throwdownId }: { throwdownId: string },
  signal: CancelSignal,
): Promise<void> {
  const { setDeepLinkError } = useThrowdown.getState();
  setDeepLinkError(null);
  const detail = await getApi()
    .throwdown.detail({ throwdownId })
    .catch(() => null);
  const isRefused = !detail && (await canReachService());
  if (signal.cancelled) return;
  if (detail) {
    // The sheet would cover the lobby.
    leaveTypingSheet();
    analytics.track(AnalyticsEvent.ThrowdownJoined, { via: "link" });
    enterRaceAsUser(throwdownId);
  } else {
    setDeepLinkError(isRefused ? DEEP_LINK_UNAVAILABLE : RACE_UNREAD);
  }
  useUi.getState().setActiveScreen("throwdowns");
}
