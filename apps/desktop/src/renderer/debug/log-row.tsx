/*
 * Draws one logged event as a line that opens to show its properties and context as JSON. Whether
 * it is open is the row's own state, so rows open independently of each other. The line joins only
 * the texts that are there, because an event may lack a page, a sheet or a user.
 */
import { Badge, cn, FOCUS_RING, Icon } from "@quillfield/design-system";
import type { DebugAnalyticsEntry } from "@quillfield/validators/analytics";
import { memo, useState } from "react";

/**
 * One look for each type of entry. as const keeps the values as exact names, which the badge's
 * variant needs, rather than plain strings.
 */
const TYPE_BADGE_VARIANT = {
  track: "default",
  page: "secondary",
  select: "outline",
  impression: "warning",
  sheet: "success",
} as const;

/**
 * memo spares the rows already listed when a new event arrives, since merging keeps their entry
 * objects as they are.
 */
export const LogRow = memo(function LogRow({ entry }: { entry: DebugAnalyticsEntry }) {
  const [isOpen, setIsOpen] = useState(false);
  const { type, name, properties, context, timestamp } = entry;
  // Properties may hold values of other types, which joinTexts leaves out.
  const { page, sheet } = properties;
  const { userId, profile, appVersion } = context;
  return (
    <li className="border-b">
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className={cn(
          "flex w-full items-center gap-3 px-6 py-2.5 text-start text-sm hover:bg-accent/50 focus-visible:-outline-offset-1",
          FOCUS_RING,
        )}
      >
        <time className="shrink-0 font-mono text-muted-foreground text-xs tabular-nums">
          {clockTime(new Date(timestamp))}
        </time>
        <Badge variant={TYPE_BADGE_VARIANT[type]} className="w-24">
          {type}
        </Badge>
        <span className="min-w-0 flex-1 truncate font-mono text-[0.8125rem]">
          {joinTexts(name, page, sheet)}
        </span>
        <span className="max-w-[40%] truncate text-muted-foreground text-xs">
          {joinTexts(userId, profile, appVersion)}
        </span>
        <Icon
          name="expand"
          size="sm"
          className={cn("text-muted-foreground transition-transform", isOpen && "rotate-180")}
        />
      </button>
      {isOpen && (
        <pre className="overflow-x-auto bg-muted/50 px-6 py-4 font-mono text-xs leading-relaxed">
          {JSON.stringify({ properties, context }, null, 2)}
        </pre>
      )}
    </li>
  );
});

/**
 * Takes anything and keeps the texts that aren't empty: "event_2", "dashboard" and undefined
 * become "event_2 · dashboard".
 */
const joinTexts = (...values: unknown[]): string =>
  values.filter((value) => typeof value === "string" && value !== "").join(" · ");

/** Hours to milliseconds, in local time: 09:05:03.042. */
function clockTime(date: Date): string {
  // Each part is padded with zeros, so that the times line up: 9, 5 and 3 become 09:05:03, and 42
  // milliseconds become 042.
  const seconds = [date.getHours(), date.getMinutes(), date.getSeconds()];
  const clock = seconds.map((value) => String(value).padStart(2, "0")).join(":");
  return `${clock}.${String(date.getMilliseconds()).padStart(3, "0")}`;
}
