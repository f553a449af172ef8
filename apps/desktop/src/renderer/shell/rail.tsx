/*
 * Draws the sidebar from the flags and the collapsed state: brand, sections of screens, an ad
 * slot, then settings and the environment's name. The flags are turned into sections on each
 * render, and each section draws its rows and marks the current one. A click on a row goes to the
 * store, which hands the new screen back through the shell as a prop. Collapsing changes widths,
 * heights and opacity but unmounts nothing, so the transitions have something to animate.
 */
import { SidebarAdSlot } from "@quillfield/ads-ui";
import { AnalyticsControl } from "@quillfield/analytics";
import { type ScreenId, useFeatureFlags, useUi } from "@quillfield/app-state";
import { Badge, cn, Separator } from "@quillfield/design-system";
import { BrandMark } from "../brand-mark";
import { useEnvironmentName } from "../use-environment-name";
import { ErrorBoundary } from "./error-boundary";
import { type NavSection, visibleNavSections } from "./nav-sections";
import { RailRow } from "./rail-row";
import { railScreen, SCREENS } from "./screens";

/**
 * The header's button points at this id with aria-controls, and the section headings build theirs
 * on it.
 */
export const SIDEBAR_ID = "app-sidebar";

/** The navigation at the window's left edge, which collapses to its icons. */
export function Rail({ screen }: { screen: ScreenId }) {
  const collapsed = useUi((state) => state.sidebarCollapsed);
  const openSettings = useUi((state) => state.openSettings);
  const flags = useFeatureFlags((state) => state.flags);
  const environment = useEnvironmentName();
  const sections = visibleNavSections(flags);
  // Shared by the brand name and the environment badge, which stay in place when collapsed but are
  // invisible and take no clicks.
  const fade = cn(
    "transition-opacity duration-base ease-standard",
    collapsed && "pointer-events-none opacity-0",
  );

  return (
    <aside
      id={SIDEBAR_ID}
      className={cn(
        "flex h-full shrink-0 flex-col overflow-hidden border-sidebar-border border-e bg-sidebar text-sidebar-foreground",
        "transition-[width] duration-base ease-standard",
        collapsed ? "w-15" : "w-60",
      )}
    >
      <div className="flex h-16 shrink-0 items-center gap-2.5 ps-4">
        <BrandMark size={28} />
        <span className={cn("font-display font-extrabold text-lg tracking-tight", fade)}>
          Quillfield
        </span>
      </div>

      <nav
        aria-label="Main"
        className="scroll-fade flex min-h-0 flex-col overflow-y-auto overflow-x-hidden px-2.5 pb-4 [scrollbar-width:none]"
      >
        {sections.map((section, index) => (
          <RailSection
            key={section.label}
            section={section}
            isFirst={index === 0}
            collapsed={collapsed}
            screen={screen}
          />
        ))}
      </nav>

      <ErrorBoundary>
        <SidebarAdSlot />
      </ErrorBoundary>
      <div className="mt-auto flex shrink-0 flex-col gap-2 px-2.5 pb-3">
        <Separator className="bg-sidebar-border" />
        <RailRow
          icon="settings"
          label="Settings"
          collapsed={collapsed}
          onClick={() => openSettings()}
        />
        {environment !== null && (
          <Badge
            aria-hidden="true"
            variant="outline"
            className={cn("ms-2.5 border-sidebar-border text-muted-foreground", fade)}
          >
            {environment.toUpperCase()}
          </Badge>
        )}
      </div>
    </aside>
  );
}

interface RailSectionProps {
  section: NavSection;
  /**
   * The first section has no line above it and a lower heading, h-7 rather than h-10.
   */
  isFirst: boolean;
  collapsed: boolean;
  screen: ScreenId;
}

/** Collapsed, a section's heading gives way to a line that sets it off from the one before. */
function RailSection({ section, isFirst, collapsed, screen }: RailSectionProps) {
  const setActiveScreen = useUi((state) => state.setActiveScreen);
  const { label, items } = section;
  // Names the list below by its heading, so "Practice" gives app-sidebar-group-practice. Section
  // labels have to stay single words: aria-labelledby reads a space as the break between two ids.
  const headingId = `${SIDEBAR_ID}-group-${label.toLowerCase()}`;
  return (
    <div>
      {!isFirst && (
        <div
          className={cn(
            "mx-2 h-px bg-sidebar-border transition-[opacity,margin] duration-base ease-standard",
            collapsed ? "my-2" : "opacity-0",
          )}
        />
      )}
      <h2
        id={headingId}
        className={cn(
          "flex items-end overflow-hidden whitespace-nowrap px-2.5 font-medium text-muted-foreground text-xs",
          "transition-[height,opacity,padding] duration-base ease-standard",
          collapsed ? "h-0 opacity-0" : cn("pb-1.5", isFirst ? "h-7" : "h-10"),
        )}
      >
        {label}
      </h2>
      <ul aria-labelledby={headingId} className="flex flex-col gap-0.5">
        {items.map((item) => (
          <li key={item.id}>
            <RailRow
              icon={item.icon}
              label={item.label}
              collapsed={collapsed}
              aria-current={item.id === railScreen(screen) ? "page" : undefined}
              data-analytics={AnalyticsControl.ShellNav}
              data-analytics-value={item.id}
              onClick={() => {
                // Compares with the screen itself, not with the lit row. From the replay viewer,
                // Replays is lit but a click simply leads to the list; on Academy, a click on its
                // own row goes back to its first view. The promise isn't awaited, so the next line
                // runs at once.
                if (item.id === screen) void SCREENS[screen].toStart?.();
                setActiveScreen(item.id);
              }}
            />
          </li>
        ))}
      </ul>
    </div>
  );
}
