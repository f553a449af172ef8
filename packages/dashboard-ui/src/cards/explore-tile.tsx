/*
 * Draws an icon, a title and a caption on a faint tint of the surface's colour, as a button unless
 * `as` names another element. The remaining props go to that root element.
 */
import { cn, FOCUS_RING, Icon, type IconName, ink } from "@quillfield/design-system";
import type { ComponentProps, ElementType } from "react";
import { SURFACE_HEX, type Surface, surfaceTint } from "./surfaces";

interface ExploreTileProps extends ComponentProps<"button"> {
  surface: Surface;
  icon: IconName;
  title: string;
  caption: string;
  /** The kind of element that it is. */
  as?: ElementType;
}

/** One way into another area of the app. */
export function ExploreTile({
  surface,
  icon,
  title,
  caption,
  as: Root = "button",
  className,
  ...props
}: ExploreTileProps) {
  // Reaches the hover ring through the `--surface` variable. The props are spread last, so a
  // caller's `style` replaces tint and variable together, while `className` is merged.
  const color = SURFACE_HEX[surface];
  return (
    <Root
      type={Root === "button" ? "button" : undefined}
      className={cn(
        "flex min-w-0 flex-col gap-1 rounded-xl p-4 text-start transition-shadow hover:ring-2 hover:ring-(--surface)",
        FOCUS_RING,
        className,
      )}
      style={{ backgroundColor: surfaceTint(surface, 8), "--surface": color }}
      {...props}
    >
      <Icon name={icon} size="base" className="mb-2" style={{ color: ink(color) }} />
      <span className="truncate font-bold text-sm">{title}</span>
      <span className="truncate text-muted-foreground text-xs">{caption}</span>
    </Root>
  );
}
