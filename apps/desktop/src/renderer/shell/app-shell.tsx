import { PageActionsSlotProvider, useFeatureFlags, useUi } from "@quillfield/app-state";
import { cn, focusHeading, Toaster, toast } from "@quillfield/design-system";
import { Suspense, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import { useDeepLinkIntegration } from "../deep-links/use-deep-link-integration";
import { FEATURES } from "../features";
import { useNotificationNotices } from "../notices/use-notification-notices";
import { useNotifications } from "../notices/use-notifications";
import { useOsNotificationClicks } from "../notices/use-os-notification-clicks";
import { ErrorBoundary } from "./error-boundary";
import { Header } from "./header";
import { Overlays } from "./overlays";
import { Rail } from "./rail";
import { ScreenPane } from "./screen-pane";
import { isOffered, SCREENS } from "./screens";
import { useFreshAccount } from "./use-fresh-account";
import { useSidebarShortcut } from "./use-sidebar-shortcut";

/** Leaves the width of the pane's scroll bar free, so that everything ends at one edge. */
const GUTTER = "shrink-0 overflow-hidden [scrollbar-gutter:stable]";

/** What a signed-in user sees: the rail, one screen at a time, and what opens over them. */
export function AppShell() {
  const screen = useUi((state) => state.activeScreen);
  const setActiveScreen = useUi((state) => state.setActiveScreen);
  const isAllowed = useFeatureFlags(({ flags }) => isOffered(SCREENS[screen], flags));
  const [actions, setActions] = useState<Element | null>(null);

  useDeepLinkIntegration();
  useNotificationNotices();
  useOsNotificationClicks();
  useFreshAccount();
  useEffect(
    () => () => {
      useNotifications.getState().reset();
      // The next user's shell would show again what is still up.
      useUi.getState().closeSettings();
      toast.dismiss();
    },
    [],
  );
  useSidebarShortcut();
  useEffect(() => {
    if (!isAllowed) setActiveScreen("dashboard");
  }, [isAllowed, setActiveScreen]);

  return (
    <div className="flex h-dvh overflow-hidden">
      <button
        type="button"
        className="absolute start-3 top-3 z-30 rounded-md border bg-popover px-4 py-2 font-medium text-sm not-focus:sr-only"
        onClick={() => focusHeading(document.body)}
      >
        Skip the navigation
      </button>
      <Rail screen={screen} />
      <div className="flex min-w-0 flex-1 flex-col">
        <div className={GUTTER}>
          <Header screen={screen} />
        </div>
        <main className="flex min-h-0 flex-1 flex-col">
          {/* Reaches into the header: a focus ring would be cut off. */}
          <div className={cn(GUTTER, "-mt-2 has-[>:empty]:hidden")}>
            <div
              ref={setActions}
              role="toolbar"
              aria-label="Page actions"
              className="mx-auto flex w-full max-w-[1440px] flex-wrap items-center gap-2 px-8 pt-2 [@media(max-height:480px)]:pb-2 pb-4"
            />
          </div>
          <PageActionsSlotProvider value={actions}>
            <ScreenPane screen={screen} />
          </PageActionsSlotProvider>
        </main>
      </div>
      <Overlays />
      {FEATURES.map(
        ({ name, Background }) =>
          Background && (
            <ErrorBoundary key={name}>
              <Suspense fallback={null}>
                <Background />
              </Suspense>
            </ErrorBoundary>
          ),
      )}
      {/* Outside the page's root, which a sheet over it makes inert: toasts can still be used. */}
      {createPortal(<Toaster />, document.body)}
    </div>
  );
}
