/*
 * Draws a small toggle button whose pressed look is decided by its parent. It keeps no state:
 * while active, the accent picks the border and the background tint, and the click handler and
 * analytics props go on to Button unchanged.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn } from "@quillfield/design-system";
import type { ReactNode } from "react";
import { keepFocus } from "./keep-focus";
import { MODE_BORDER, modeTint } from "./mode-colors";
import type { SetupMode } from "./setup-modes";

export interface PillProps {
  /** The mode whose colour marks the pill while it is active. */
  accent: SetupMode;
  active: boolean;
  onClick(): void;
  analyticsId: AnalyticsControl;
  analyticsValue: string;
  children: ReactNode;
}

export function Pill({ accent, active, children, ...props }: PillProps) {
  // The remaining props are spread after the fixed ones and would win over them, so a new prop in
  // PillProps can override a default set here.
  return (
    <Button
      type="button"
      variant="outline"
      size="sm"
      aria-pressed={active}
      onMouseDown={keepFocus}
      className={cn(
        "min-w-16 rounded-full tabular-nums shadow-none",
        active ? ["font-bold", MODE_BORDER[accent]] : "text-muted-foreground",
      )}
      style={active ? { backgroundColor: modeTint(accent, 22) } : undefined}
      {...props}
    >
      {children}
    </Button>
  );
}
