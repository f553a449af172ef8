import { useAdFor, useFlag, useUi } from "@quillfield/app-state";
import { Tooltip, TooltipContent, TooltipTrigger } from "@quillfield/design-system";
import { AdCard } from "./ad-card";

/**
 * Keeps to the height that the rail has left: the card first gives up its image, then goes. Its
 * texts are cut so that these heights hold for any ad.
 */
const FITTING = "[&_img]:[@container(height<19rem)]:hidden [@container(height<13.25rem)]:hidden";

/**
 * The ad at the foot of the rail: a card while the rail is expanded, a dot while it is not, and
 * nothing beside a page that shows the ad itself.
 */
export function SidebarAdSlot() {
  const enabled = useFlag("isAdsEnabled");
  const placed = useAdFor("sidebar");
  const collapsed = useUi((state) => state.sidebarCollapsed);
  if (!enabled || !placed) return null;

  return (
    <div className="@container-size in-[aside:has(~*_[data-layout])]:hidden mx-2.5 mb-2 grid min-h-0 flex-1 content-end">
      {/* Hidden, not removed: the card is counted as seen once, however often the rail folds. */}
      <div hidden={collapsed}>
        <AdCard placement="sidebar" className={FITTING} />
      </div>
      {collapsed && (
        <Tooltip>
          <TooltipTrigger>
            <span
              aria-hidden="true"
              className="grid h-6 place-items-center [@container(height<1.5rem)]:hidden"
            >
              <span className="size-2 rounded-full bg-primary" />
            </span>
          </TooltipTrigger>
          <TooltipContent side="right">{placed.ad.title}</TooltipContent>
        </Tooltip>
      )}
    </div>
  );
}
