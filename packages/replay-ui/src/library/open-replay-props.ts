import { AnalyticsControl } from "@quillfield/analytics";
import type { ReplayListItem } from "@quillfield/validators/sessions";

export interface ReplayItemsProps {
  items: readonly ReplayListItem[];
  onOpenReplay: (sessionId: string) => void;
}

/** What makes a row or a card open its run. */
export const openReplayProps = (sessionId: string, onOpenReplay: (sessionId: string) => void) => ({
  "data-analytics": AnalyticsControl.ReplayOpenFromList,
  "data-analytics-value": sessionId,
  onClick: () => onOpenReplay(sessionId),
});
