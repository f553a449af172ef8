/*
 * Shows a bell button with the number of unread notifications and opens the notification panel in
 * a popover. The count is read from the shared store, so an arrival or a read mark changes the
 * bell without any props. Whether the popover is open is local state, set by the popover and by
 * changes in the overlay store.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { useOverlays } from "@quillfield/app-state";
import { Button, Icon, Popover, PopoverContent, PopoverTrigger } from "@quillfield/design-system";
import { useEffect, useState } from "react";
import { NotificationPanel } from "./notification-panel";
import { useNotifications } from "./use-notifications";

export function NotificationBell() {
  const unreadCount = useNotifications((state) => state.unreadCount);
  const [isOpen, setOpen] = useState(false);
  // It would wait under a race that begins, and cover its results.
  useEffect(() => useOverlays.subscribe(() => setOpen(false)), []);
  // The badge is hidden from screen readers because the button's label already carries the exact
  // count: with 12 unread the label says 12 and the badge "9+". It also lets pointer events
  // through, so a click on it reaches the button.
  return (
    <Popover open={isOpen} onOpenChange={setOpen}>
      <div className="relative">
        <PopoverTrigger>
          <Button
            variant="ghost"
            size="icon-sm"
            aria-label={unreadCount > 0 ? `Notifications (${unreadCount} unread)` : "Notifications"}
            analyticsId={AnalyticsControl.NotificationBellToggle}
          >
            <Icon name="notify" size={18} className="text-muted-foreground" />
          </Button>
        </PopoverTrigger>
        {unreadCount > 0 && (
          <span
            aria-hidden="true"
            className="pointer-events-none absolute -end-0.5 -top-0.5 flex h-4 min-w-4 items-center justify-center rounded-full bg-destructive px-1 font-semibold text-[10px] text-destructive-foreground leading-none"
          >
            {unreadCount > 9 ? "9+" : unreadCount}
          </span>
        )}
      </div>
      <PopoverContent
        align="end"
        aria-label="Notifications"
        analyticsSheet={AnalyticsSheet.Notifications}
        className="w-96 overflow-hidden"
      >
        <NotificationPanel />
      </PopoverContent>
    </Popover>
  );
}
