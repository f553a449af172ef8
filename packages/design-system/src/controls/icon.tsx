import type { CSSProperties } from "react";
import { type IconName, icons } from "./icons";

const ICON_SIZES = { xs: 12, sm: 16, base: 20, lg: 24, xl: 32 } as const;

interface IconProps {
  name: IconName;
  size?: keyof typeof ICON_SIZES | number;
  strokeWidth?: number;
  className?: string;
  style?: CSSProperties;
}

/** Decorative: the control around it carries the accessible name. */
export function Icon({ name, size = "base", strokeWidth = 2, className, style }: IconProps) {
  const Glyph = icons[name];
  const pixels = typeof size === "number" ? size : ICON_SIZES[size];
  return (
    <Glyph
      aria-hidden="true"
      focusable="false"
      data-slot="icon"
      strokeWidth={strokeWidth}
      className={className}
      // As a style, so that a button's own icon size doesn't override the one asked for.
      style={{ width: pixels, height: pixels, flexShrink: 0, ...style }}
    />
  );
}
