import { useAdFor, useFlag, useUi } from "@quillfield/app-state";
import { Tooltip, TooltipContent, TooltipTrigger } from "@quillfield/design-system";
import { AdCard } from "./ad-card";

/** The ad at the foot of the rail: a card while the rail is expanded, a dot while it is not. */
export function SidebarAdSlot() {
  const enabled = useFlag("isAdsEnabled");
  const placed = useAdFor("sidebar");
  const collapsed = useUi((state) => state.sidebarCollapsed);
  if (!enabled || !placed) return null;

  return (
    <>
      {/* Hidden, not removed: the card is counted as seen once, however often the rail folds. */}
      <div hidden={collapsed}>
        <AdCard placement="sidebar" />
      </div>
      {collapsed && (
        <Tooltip>
          <TooltipTrigger>
            <span aria-hidden="true" className="flex h-6 items-center justify-center">
              <span className="size-2 rounded-full bg-primary" />
            </span>
          </TooltipTrigger>
          <TooltipContent side="right">{placed.ad.title}</TooltipContent>
        </Tooltip>
      )}
    </>
  );
}
