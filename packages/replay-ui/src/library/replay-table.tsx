/*
 * Draws runs as a table, the form the library takes on a wide window. Like the card list it keeps
 * no state: it shows the items in the order given and hands the pressed row's session id to the
 * callback. The open props sit on the row, so a press on any cell opens the run, and a button in
 * the first cell makes the same reachable by keyboard.
 */
import {
  cn,
  ROW_BUTTON,
  Table,
  TableBody,
  TableCell,
  TableHead,
  TableHeader,
  TableRow,
} from "@quillfield/design-system";
import { formatPercent, formatWpm } from "@quillfield/engine";
import { formatDuration, formatEndedAt } from "../format";
import { openReplayProps, type ReplayItemsProps } from "./open-replay-props";
import { SyncStatusIcon } from "./sync-status-icon";

/**
 * Digits of equal width, set to the end of the cell, keep the figures lined up from row to row.
 */
const NUMBER = "text-end font-medium tabular-nums";

/**
 * The button in a row has no handler on purpose: its click, also the one that Enter or Space
 * causes, bubbles up to the row. A handler of its own would open the run twice. Its label names
 * the end time, because a row has no other name that a screen reader could read for the action.
 */
export function ReplayTable({ items, onOpenReplay }: ReplayItemsProps) {
  // The fixed layout takes the column widths from the header cells, not from the contents, so
  // loading more runs does not shift the columns. The preview has no width and gets what is left,
  // where long text is cut with an ellipsis.
  return (
    <div className="overflow-hidden rounded-xl border bg-card">
      <Table aria-label="Replays" className="table-fixed">
        <TableHeader>
          <TableRow className="bg-muted/40 hover:bg-muted/40">
            <TableHead className="w-46 ps-5">Date / Time</TableHead>
            <TableHead className="w-34">Mode</TableHead>
            <TableHead className="w-18 text-end">WPM</TableHead>
            <TableHead className="w-20 text-end">Acc</TableHead>
            <TableHead className="w-22 text-end">Duration</TableHead>
            <TableHead className="ps-8">Text preview</TableHead>
            <TableHead className="w-18 pe-5 text-center">Sync</TableHead>
          </TableRow>
        </TableHeader>
        <TableBody>
          {items.map((item) => (
            <TableRow
              key={item.sessionId}
              className="relative cursor-pointer focus-within:bg-muted/50"
              {...openReplayProps(item.sessionId, onOpenReplay)}
            >
              <TableCell className="whitespace-nowrap ps-5 text-muted-foreground">
                {/* Its press is the row's. */}
                <button
                  type="button"
                  aria-label={`Open the replay of ${formatEndedAt(item.endedAt)}`}
                  className={`${ROW_BUTTON} after:pointer-events-none`}
                >
                  {formatEndedAt(item.endedAt)}
                </button>
              </TableCell>
              <TableCell className="truncate">{item.modeVariant}</TableCell>
              <TableCell className={cn(NUMBER, "text-success")}>{formatWpm(item.wpmNet)}</TableCell>
              <TableCell className={NUMBER}>{formatPercent(item.accuracy)}%</TableCell>
              <TableCell className={NUMBER}>{formatDuration(item.durationSeconds)}</TableCell>
              <TableCell className="truncate ps-8 font-mono text-muted-foreground text-xs">
                {item.textPreview}
              </TableCell>
              <TableCell className="pe-5 text-center">
                <SyncStatusIcon status={item.syncStatus} />
              </TableCell>
            </TableRow>
          ))}
        </TableBody>
      </Table>
    </div>
  );
}
