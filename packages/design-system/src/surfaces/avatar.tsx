/*
 * A round frame, 2.5rem across unless className says otherwise, and the content that fills it when
 * there is no picture. The frame clips whatever is inside to the circle.
 */
import { Avatar as AvatarPrimitive } from "@base-ui/react/avatar";
import type { ComponentProps } from "react";
import { cn } from "../cn";

type Styled<Props> = Omit<Props, "className"> & { className?: string };

export function Avatar({
  className,
  ...props
}: Styled<ComponentProps<typeof AvatarPrimitive.Root>>) {
  // Needs shrink-0 to stay round: in a tight flex row it would otherwise be squeezed into an oval.
  return (
    <AvatarPrimitive.Root
      data-slot="avatar"
      className={cn("relative flex size-10 shrink-0 overflow-hidden rounded-full", className)}
      {...props}
    />
  );
}

export function AvatarFallback({
  className,
  ...props
}: Styled<ComponentProps<typeof AvatarPrimitive.Fallback>>) {
  return (
    <AvatarPrimitive.Fallback
      data-slot="avatar-fallback"
      className={cn(
        "flex size-full select-none items-center justify-center rounded-full bg-muted font-medium text-muted-foreground text-sm",
        className,
      )}
      {...props}
    />
  );
}
