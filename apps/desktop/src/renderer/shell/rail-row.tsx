/*
 * Draws a button of icon and label whose look follows its attributes: the caller marks the current
 * row with aria-current, and the classes here light the button and, through the group, its icon.
 * Collapsing only fades the label, so the text stays in the button and still names it for screen
 * readers while the tooltip shows it to the eye.
 */
import {
  cn,
  FOCUS_RING,
  Icon,
  type IconName,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
} from "@quillfield/design-system";
import type { ComponentProps } from "react";

/**
 * The data- signature lets callers add analytics tags, which reach the button with its other
 * props.
 */
type RailRowProps = ComponentProps<"button"> & {
  icon: IconName;
  label: string;
  collapsed: boolean;
  [tag: `data-${string}`]: string | undefined;
};

/** One button of the rail. Collapsed, it names itself in a tooltip. */
export function RailRow({ icon, label, collapsed, ...props }: RailRowProps) {
  // A className from the caller would replace the row's own classes, since the props are spread
  // after them.
  return (
    <Tooltip>
      <TooltipTrigger>
        <button
          type="button"
          className={cn(
            "group flex h-9 w-full items-center gap-3 overflow-hidden rounded-md ps-2.5 pe-2 text-start text-sm",
            "text-sidebar-foreground/80 transition-colors hover:bg-sidebar-accent/60 hover:text-sidebar-foreground",
            "aria-[current=page]:bg-sidebar-accent aria-[current=page]:font-medium aria-[current=page]:text-sidebar-accent-foreground",
            FOCUS_RING,
          )}
          {...props}
        >
          <Icon
            name={icon}
            size={20}
            strokeWidth={1.75}
            className="text-muted-foreground transition-colors group-hover:text-sidebar-foreground group-aria-[current=page]:text-primary"
          />
          <span
            className={cn(
              "whitespace-nowrap transition-opacity duration-base ease-standard",
              collapsed && "opacity-0",
            )}
          >
            {label}
          </span>
        </button>
      </TooltipTrigger>
      <TooltipContent side="right" sideOffset={8} hidden={!collapsed}>
        {label}
      </TooltipContent>
    </Tooltip>
  );
}
