/*
 * Joins a trigger and a floating panel through the root that wraps them both. The panel is drawn
 * in a portal, so ancestors of the trigger that clip their overflow do not cut it off, and it
 * stands 6px away from its anchor.
 */
import { Popover as PopoverPrimitive } from "@base-ui/react/popover";
import type { AnalyticsSheet } from "@quillfield/analytics";
import type { ComponentProps } from "react";
import { type AsChildProps, renderAsChild } from "../as-child";
import { cn } from "../cn";
import { POPOVER_MOTION } from "./popover-motion";

/** A panel beside the button that opens it. Escape and a press outside close it. */
export const Popover = PopoverPrimitive.Root;

export function PopoverTrigger({
  asChild = true,
  children,
  ...props
}: Omit<ComponentProps<typeof PopoverPrimitive.Trigger>, "render"> & AsChildProps) {
  // Spread last, so what renderAsChild returns replaces a prop of the same name.
  return <PopoverPrimitive.Trigger {...props} {...renderAsChild({ asChild, children })} />;
}

type PopoverContentProps = Omit<ComponentProps<typeof PopoverPrimitive.Popup>, "className"> & {
  className?: string;
  align?: "start" | "center" | "end";
  /** The sheet that this panel is reported as. */
  analyticsSheet?: AnalyticsSheet;
};

export function PopoverContent({
  align = "center",
  analyticsSheet,
  className,
  ...props
}: PopoverContentProps) {
  // The data attributes stand before props, so a caller can replace them; className was taken out
  // of props and is joined to POPOVER_MOTION instead of replacing it.
  return (
    <PopoverPrimitive.Portal>
      <PopoverPrimitive.Positioner sideOffset={6} align={align} className="z-40">
        <PopoverPrimitive.Popup
          data-slot="popover-content"
          data-analytics-sheet={analyticsSheet}
          className={cn(
            "origin-(--transform-origin) rounded-lg border bg-popover text-popover-foreground shadow-lg outline-none",
            POPOVER_MOTION,
            className,
          )}
          {...props}
        />
      </PopoverPrimitive.Positioner>
    </PopoverPrimitive.Portal>
  );
}
