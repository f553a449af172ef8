/*
 * Draws the list inside the bell's popover: notifications grouped by day, or a note when there are
 * none. Items and the unread count come from the store, and nothing is copied into local state. A
 * click on a mark button goes to the functions in mark-read, and the list redraws when the store
 * changes. Both kinds of mark button vanish once they have done their work, so each hands focus on
 * before it marks.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useIsOffline } from "@quillfield/app-state";
import { Button, cn, Icon } from "@quillfield/design-system";
import type { NotificationLevel, NotificationRow } from "@quillfield/validators/notifications";
import { useId } from "react";
import { groupByDay } from "./group-by-day";
import { markAll, markOne } from "./mark-read";
import { useNotifications } from "./use-notifications";

/**
 * Typed over every level, so a new NotificationLevel without a colour fails to compile.
 */
const LEVEL_DOT: Readonly<Record<NotificationLevel, string>> = {
  info: "bg-sky-500",
  success: "bg-emerald-500",
  warning: "bg-amber-500",
  critical: "bg-red-500",
};

export function NotificationPanel() {
  const items = useNotifications((state) => state.items);
  const unreadCount = useNotifications((state) => state.unreadCount);
  const emptyNote = useEmptyNote();
  // Depends on the items held, not on unread ones: a list that is read throughout stays visible
  // and merely loses its "Mark all read" button.
  if (items.length === 0) {
    return <p className="px-6 py-12 text-center text-muted-foreground text-sm">{emptyNote}</p>;
  }
  // The heading row keeps its height and the list below it scrolls. The day's text serves as React
  // key, so groupByDay must give each day once.
  return (
    <div className="flex max-h-[70vh] flex-col">
      <div className="flex h-13 shrink-0 items-center justify-between border-b ps-4 pe-2">
        <h2 className="font-display font-semibold text-base">Notifications</h2>
        {unreadCount > 0 && (
          <Button
            variant="ghost"
            size="xs"
            analyticsId={AnalyticsControl.NotificationsMarkAllRead}
            onClick={({ currentTarget }) => {
              // With nothing left unread this button is removed, and focus would fall out of the
              // popover with it. The dialog takes it first, while currentTarget is still in the
              // document.
              currentTarget.closest<HTMLElement>("[role='dialog']")?.focus();
              void markAll();
            }}
          >
            Mark all read
          </Button>
        )}
      </div>
      <div className="min-h-0 overflow-y-auto overscroll-contain">
        {groupByDay(items).map(([day, ofDay]) => (
          <Day key={day} day={day} items={ofDay} />
        ))}
      </div>
    </div>
  );
}

function useEmptyNote(): string {
  // hydratedFor stays null until a feed has been merged; an item that merely arrived live does not
  // set it.
  const isRead = useNotifications((state) => state.hydratedFor !== null);
  const isOffline = useIsOffline();
  // Comes before the offline case, so a user who loses the connection after an empty feed was read
  // still sees "You're all caught up."
  if (isRead) return "You're all caught up.";
  return isOffline
    ? "You are offline. Your notifications appear once you are connected."
    : "Loading…";
}

function Day({ day, items }: { day: string; items: readonly NotificationRow[] }) {
  const headingId = useId();
  return (
    <section aria-labelledby={headingId}>
      <h3 id={headingId} className="px-4 pt-4 pb-1.5 font-medium text-muted-foreground text-xs">
        {day}
      </h3>
      <ul>
        {items.map((item) => (
          <Item key={item.id} {...item} />
        ))}
      </ul>
    </section>
  );
}

function Item({ id, level, title, body, readAt }: NotificationRow) {
  // Null alone means unread; any number, even 0, is a read mark.
  const unread = readAt === null;
  // The tabIndex of -1 lets the check button's handler focus the item without making each item a
  // tab stop.
  return (
    <li
      tabIndex={-1}
      className={cn("flex items-start gap-3 py-3 ps-4 pe-2 outline-none", unread && "bg-primary/6")}
    >
      <span
        aria-hidden="true"
        className={cn(
          "mt-1.5 size-2 shrink-0 rounded-full",
          LEVEL_DOT[level],
          !unread && "opacity-30",
        )}
      />
      <div className="min-w-0 flex-1 break-words text-sm leading-snug">
        <p className={cn(unread && "font-medium")}>{title}</p>
        {body && <p className="mt-1 whitespace-pre-line text-muted-foreground">{body}</p>}
      </div>
      {unread && (
        <Button
          variant="ghost"
          size="icon-xs"
          aria-label={`Mark "${title}" as read`}
          analyticsId={AnalyticsControl.NotificationsMarkOne}
          analyticsValue={id}
          onClick={({ currentTarget }) => {
            // The button goes away: the keyboard's place in the list must not.
            currentTarget.closest("li")?.focus();
            void markOne(id, title);
          }}
          className="-my-1"
        >
          <Icon name="check" size={16} />
        </Button>
      )}
    </li>
  );
}
