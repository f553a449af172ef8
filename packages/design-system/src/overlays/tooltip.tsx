/*
 * Small labels that open on hover or focus of a trigger. The provider sets the delay for the
 * tooltips beneath it, the root tracks whether one is open, and the content is drawn in a portal
 * beside the trigger.
 */
import { Tooltip as TooltipPrimitive } from "@base-ui/react/tooltip";
import type { ComponentProps, ReactNode } from "react";
import { type AsChildProps, renderAsChild } from "../as-child";
import { cn } from "../cn";

interface TooltipProviderProps {
  /** How long the pointer rests before a tooltip opens, in milliseconds. */
  delay?: number;
  children?: ReactNode;
}

/**
 * Without a delay given, tooltips open as soon as the pointer arrives.
 */
export function TooltipProvider({ delay = 0, children }: TooltipProviderProps) {
  return <TooltipPrimitive.Provider delay={delay}>{children}</TooltipPrimitive.Provider>;
}

export function Tooltip({ onOpenChange, ...props }: ComponentProps<typeof TooltipPrimitive.Root>) {
  // onOpenChange is taken out of props; left in, the spread below would replace this handler and
  // Escape would stop at the tooltip.
  return (
    <TooltipPrimitive.Root
      onOpenChange={(open, details) => {
        // Escape is meant for the dialog or run that the tooltip belongs to.
        if (details.reason === "escape-key") details.allowPropagation();
        // Gets the same details object, after propagation has been allowed, so the caller still
        // sees the reason.
        onOpenChange?.(open, details);
      }}
      {...props}
    />
  );
}

export function TooltipTrigger({
  asChild = true,
  children,
  ...props
}: Omit<ComponentProps<typeof TooltipPrimitive.Trigger>, "render"> & AsChildProps) {
  // The result of renderAsChild comes last and so replaces props of the same name.
  return <TooltipPrimitive.Trigger {...props} {...renderAsChild({ asChild, children })} />;
}

type TooltipContentProps = Omit<
  ComponentProps<typeof TooltipPrimitive.Popup>,
  "className" | "hidden"
> & {
  className?: string;
  side?: "top" | "right" | "bottom" | "left";
  sideOffset?: number;
  /** Keeps the tooltip away while what it says is visible anyway. */
  hidden?: boolean;
};

export function TooltipContent({
  side = "top",
  sideOffset = 4,
  hidden = false,
  className,
  ...props
}: TooltipContentProps) {
  // Drops the popup alone: the trigger is a separate component and stays in place, and the root
  // goes on tracking open and closed. The flag is not passed on as the HTML attribute.
  if (hidden) return null;
  return (
    <TooltipPrimitive.Portal>
      <TooltipPrimitive.Positioner side={side} sideOffset={sideOffset} className="z-50">
        <TooltipPrimitive.Popup
          data-slot="tooltip-content"
          className={cn(
            "max-w-72 origin-(--transform-origin) text-balance rounded-md bg-foreground px-2.5 py-1.5 text-background text-xs shadow-md",
            "transition-[opacity,scale,translate] duration-fast ease-entrance data-instant:transition-none",
            "data-starting-style:scale-95 data-starting-style:opacity-0 data-ending-style:scale-95 data-ending-style:opacity-0",
            "data-[side=bottom]:data-starting-style:-translate-y-1 data-[side=top]:data-starting-style:translate-y-1",
            "data-[side=left]:data-starting-style:translate-x-1 data-[side=right]:data-starting-style:-translate-x-1",
            className,
          )}
          {...props}
        />
      </TooltipPrimitive.Positioner>
    </TooltipPrimitive.Portal>
  );
}
