/*
 * Draws the debug window: a list of panels at the side and the chosen one beside it. The choice is
 * local state, and the bridge is handed down to whichever panel is showing. A further panel only
 * needs an entry in the list.
 */
import { useFocusOn } from "@quillfield/app-state";
import { cn, FOCUS_RING, Icon, type IconName } from "@quillfield/design-system";
import { type ComponentType, useState } from "react";
import { AnalyticsLogPanel } from "./analytics-log-panel";
import type { DebugBridge } from "./use-analytics-log";

/**
 * Content gets nothing but the bridge, so a panel has to fetch and keep its own data.
 */
interface DebugPanel {
  id: string;
  label: string;
  icon: IconName;
  Content: ComponentType<{ bridge: DebugBridge }>;
}

const ANALYTICS: DebugPanel = {
  id: "analytics",
  label: "Analytics",
  icon: "activity",
  Content: AnalyticsLogPanel,
};
const DEBUG_PANELS: readonly DebugPanel[] = [ANALYTICS];

export function DebugApp({ bridge }: { bridge: DebugBridge }) {
  // Holds the panel object itself, not its id. The button is marked as current by identity, which
  // works because the list contains this same object. Switching panels unmounts the old one with
  // its state.
  const [panel, setPanel] = useState(ANALYTICS);
  useFocusOn(document.body, null);
  return (
    <div className="flex h-dvh overflow-hidden">
      <nav
        aria-label="Debug tools"
        className="flex w-48 shrink-0 flex-col gap-0.5 border-e bg-sidebar px-2.5 py-5 text-sidebar-foreground"
      >
        <h1 className="px-2.5 pb-2 font-display font-semibold text-lg tracking-tight">Debug</h1>
        {DEBUG_PANELS.map((item) => (
          <button
            key={item.id}
            type="button"
            aria-current={item === panel}
            onClick={() => setPanel(item)}
            className={cn(
              "flex h-9 items-center gap-2.5 rounded-md px-2.5 text-start text-sm transition-colors hover:bg-sidebar-accent/60",
              "aria-[current=true]:bg-sidebar-accent aria-[current=true]:font-medium",
              FOCUS_RING,
            )}
          >
            <Icon name={item.icon} size="sm" className="text-muted-foreground" />
            {item.label}
          </button>
        ))}
      </nav>
      <main className="flex min-w-0 flex-1 flex-col">
        <panel.Content bridge={bridge} />
      </main>
    </div>
  );
}
