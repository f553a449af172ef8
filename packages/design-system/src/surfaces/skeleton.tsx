import type { ComponentProps } from "react";
import { cn } from "../cn";

/** Stands in for content that is loading; its caller gives it the content's size and shape. */
export function Skeleton({ className, ...props }: ComponentProps<"div">) {
  return (
    <div
      data-slot="skeleton"
      aria-hidden="true"
      className={cn("animate-pulse rounded-md bg-foreground/10", className)}
      {...props}
    />
  );
}
