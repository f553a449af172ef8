/*
 * Draws the bar above the current screen, with the sidebar button, the title, the offline notice,
 * the bell and the user's details. The screen comes in as a prop and the rest from shared state.
 * The button and the rail don't know each other: both read the same collapsed flag, and the rail
 * changes its width when that flag does. A bell that fails vanishes alone, as its boundary has no
 * fallback.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { type ScreenId, useIsOffline, useSession, useUi } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import { NotificationBell } from "../notices/notification-bell";
import { ErrorBoundary } from "./error-boundary";
import { SIDEBAR_ID } from "./rail";
import { screenTitle } from "./screens";

export function Header({ screen }: { screen: ScreenId }) {
  // Without a user, the name and email lines stay empty rather than throw.
  const user = useSession((state) => state.user);
  // The status paragraph stays mounted while online, with nothing in it, because screen readers
  // announce text that changes inside a live region already on the page.
  const isOffline = useIsOffline();
  const collapsed = useUi((state) => state.sidebarCollapsed);
  const toggleSidebar = useUi((state) => state.toggleSidebar);
  return (
    <header className="mx-auto flex [@media(max-height:480px)]:h-12 h-16 w-full max-w-[1440px] shrink-0 items-center gap-3 px-8">
      <Button
        variant="ghost"
        size="icon-sm"
        className="-ms-2.5"
        aria-label={collapsed ? "Expand sidebar" : "Collapse sidebar"}
        aria-expanded={!collapsed}
        aria-controls={SIDEBAR_ID}
        analyticsId={AnalyticsControl.ShellSidebarToggle}
        onClick={toggleSidebar}
      >
        <Icon name="panelLeft" size={18} className="text-muted-foreground" />
      </Button>
      <h1 className="min-w-0 flex-1 truncate font-display font-semibold text-lg tracking-tight">
        {screenTitle(screen)}
      </h1>
      <p role="status" className="text-muted-foreground text-sm">
        {isOffline && "Offline. Your runs are kept here and sent later."}
      </p>
      <ErrorBoundary>
        <NotificationBell />
      </ErrorBoundary>
      <div className="min-w-0 max-w-64 text-end text-sm leading-tight max-md:hidden">
        <p className="truncate font-medium">{user?.name}</p>
        <p className="truncate text-muted-foreground text-xs">{user?.email}</p>
      </div>
    </header>
  );
}
