/*
 * Renders a native label that dims along with its control.
 */
import type { ComponentProps } from "react";
import { cn } from "../cn";

/**
 * The peer styles need the control to come before the label as a sibling marked peer; the group
 * style needs an ancestor marked group with data-disabled="true".
 */
export function Label({ className, ...props }: ComponentProps<"label">) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the caller names the control through htmlFor.
    <label
      data-slot="label"
      className={cn(
        "flex select-none items-center gap-2 font-medium text-sm leading-none",
        "peer-disabled:cursor-not-allowed peer-disabled:opacity-50 peer-data-disabled:cursor-not-allowed peer-data-disabled:opacity-50",
        "group-data-[disabled=true]:pointer-events-none group-data-[disabled=true]:opacity-50",
        className,
      )}
      {...props}
    />
  );
}
