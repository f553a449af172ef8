/*
 * Draws runs as a column of cards, the form the library takes when the window is too narrow for
 * the table. It keeps no state: the items come in as props in the order to show, and a press hands
 * the session id back through the shared open props. Both forms take the same props, so the
 * library can swap one for the other.
 */
import { Badge, cn, FOCUS_RING } from "@quillfield/design-system";
import { formatPercent, formatWpm } from "@quillfield/engine";
import { formatDuration, formatEndedAt } from "../format";
import { openReplayProps, type ReplayItemsProps } from "./open-replay-props";
import { SyncStatusIcon } from "./sync-status-icon";

/**
 * The whole card is one button, so keyboard and pointer open a run the same way without a handler
 * of their own. A button may hold only phrasing content, which is why the parts inside are spans
 * laid out with flex and not divs or paragraphs. A run of 125 seconds gets a badge of 2:05.
 */
export function ReplayCardList({ items, onOpenReplay }: ReplayItemsProps) {
  return (
    <ul className="flex flex-col gap-3">
      {items.map((item) => (
        <li key={item.sessionId}>
          <button
            type="button"
            className={cn(
              "flex w-full flex-col gap-2 rounded-xl border bg-card p-4 text-start transition-colors hover:bg-muted/50",
              FOCUS_RING,
            )}
            {...openReplayProps(item.sessionId, onOpenReplay)}
          >
            <span className="flex w-full items-center justify-between text-sm">
              <span className="text-muted-foreground">{formatEndedAt(item.endedAt)}</span>
              <SyncStatusIcon status={item.syncStatus} />
            </span>
            <span className="font-medium text-xs uppercase tracking-wider">{item.modeVariant}</span>
            <span className="flex flex-wrap gap-2 tabular-nums">
              <Badge variant="outline">
                <span className="text-success">{formatWpm(item.wpmNet)}</span> wpm
              </Badge>
              <Badge variant="outline">{formatPercent(item.accuracy)}%</Badge>
              <Badge variant="outline">{formatDuration(item.durationSeconds)}</Badge>
            </span>
            <span className="line-clamp-2 font-mono text-muted-foreground text-xs leading-relaxed">
              {item.textPreview}
            </span>
          </button>
        </li>
      ))}
    </ul>
  );
}
