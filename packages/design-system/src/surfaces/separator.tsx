/*
 * A line one pixel thick, whose orientation reaches both the primitive and the class choice, so
 * semantics and looks agree.
 */
import { Separator as SeparatorPrimitive } from "@base-ui/react/separator";
import type { ComponentProps } from "react";
import { cn } from "../cn";

type SeparatorProps = Omit<ComponentProps<typeof SeparatorPrimitive>, "className"> & {
  className?: string;
};

export function Separator({ orientation = "horizontal", className, ...props }: SeparatorProps) {
  // A vertical line takes its height from self-stretch, which works inside a flex or grid row; in
  // a plain block it would have no height.
  return (
    <SeparatorPrimitive
      data-slot="separator"
      orientation={orientation}
      className={cn(
        "shrink-0 bg-border",
        orientation === "horizontal" ? "h-px w-full" : "w-px self-stretch",
        className,
      )}
      {...props}
    />
  );
}
