import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { useContextKey } from "@quillfield/app-state";
import { BADGE_CATALOG, isBadgeId, useBadges } from "@quillfield/badges";
import { burstConfetti, toast } from "@quillfield/design-system";
import { useEffect, useRef } from "react";
import { computeNewBadges, readSeen, writeSeen } from "./seen-badges";

/** Announces the badges earned since the user last looked, once for each profile shown. */
export function BadgeNotices(): null {
  const contextKey = useContextKey();
  const handled = useRef("");

  useEffect(() => {
    // Empty while the account can't be read: the profile is still the same afterwards.
    if (!contextKey || contextKey === handled.current) return;
    if (handled.current) useBadges.getState().clear();
    handled.current = contextKey;
    void announceNewBadges(contextKey);
  }, [contextKey]);

  useEffect(
    () => () => {
      handled.current = "";
      useBadges.getState().clear();
    },
    [],
  );

  return null;
}

async function announceNewBadges(contextKey: string): Promise<void> {
  try {
    await useBadges.getState().refresh();
  } catch {
    // An unread list is no empty one: seeding from it would announce every old badge later. The
    // reading also fails when the profile has changed meanwhile.
    return;
  }
  const { badges, markFresh } = useBadges.getState();
  const earned = badges.map(({ badgeId }) => badgeId);
  const { newIds, nextSeen } = computeNewBadges(earned, readSeen(contextKey));
  writeSeen(contextKey, nextSeen);
  if (newIds.length === 0) return;
  markFresh(newIds);
  for (const badgeId of newIds) {
    toast.success(badgeNoticeText(badgeId));
    analytics.track(AnalyticsEvent.BadgeUnlocked, { badgeId });
  }
  celebrate();
}

export const badgeNoticeText = (id: string): string =>
  isBadgeId(id) ? `🎉 New badge: ${BADGE_CATALOG[id].title}` : "🎉 New badge earned";

function celebrate(): void {
  try {
    burstConfetti();
  } catch {
    // The toasts have said it.
  }
}
