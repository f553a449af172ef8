/*
 * Renders a native input with the look and heights that fields share.
 */
import type { ComponentProps } from "react";
import { cn } from "../cn";
import { CONTROL_BASE, CONTROL_SIZES, type ControlSize } from "./control-base";

/**
 * The native size, a width in characters, gives way to the named heights.
 */
type InputProps = Omit<ComponentProps<"input">, "size"> & { size?: ControlSize };

export function Input({ size = "default", className, ...props }: InputProps) {
  // A file input drops its start padding so that its picker button meets the edge.
  return (
    <input
      data-slot="input"
      className={cn(
        CONTROL_BASE,
        CONTROL_SIZES[size],
        "file:me-3 file:h-full file:border-0 file:border-input file:border-e file:bg-transparent file:px-3 file:font-medium file:text-foreground file:text-sm",
        props.type === "file" && "ps-0",
        className,
      )}
      {...props}
    />
  );
}
