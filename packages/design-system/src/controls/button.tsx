/*
 * Renders a native button in one of several looks and sizes, and marks it with the analytics id
 * and value as data attributes. It calls no reporting code itself. The class table is exported
 * too, so that other elements can take the same look.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { cva, type VariantProps } from "class-variance-authority";
import type { ComponentProps } from "react";
import { cn } from "../cn";
import { CONTROL_SURFACE } from "./control-base";
import { FOCUS_RING } from "./focus-ring";

/**
 * Variant classes follow the shared ones, so cn lets a variant's own focus colour win over the one
 * in FOCUS_RING. An svg gets size-4 only if it has no size class of its own.
 */
export const buttonVariants = cva(
  [
    "inline-flex shrink-0 select-none items-center justify-center gap-2 whitespace-nowrap rounded-md font-medium",
    "transition-[color,background-color,border-color,box-shadow,scale] duration-fast ease-emphasized",
    "not-disabled:active:scale-[0.97] disabled:pointer-events-none disabled:opacity-50",
    "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4",
    FOCUS_RING,
  ],
  {
    variants: {
      variant: {
        default: "bg-primary text-primary-foreground shadow-xs hover:bg-primary/90",
        destructive:
          "bg-destructive text-destructive-foreground shadow-xs hover:bg-destructive/90 focus-visible:outline-destructive focus-visible:ring-destructive/40",
        success:
          "bg-success text-success-foreground hover:bg-success/90 focus-visible:outline-success focus-visible:ring-success/40",
        warning:
          "bg-warning text-warning-foreground hover:bg-warning/90 focus-visible:outline-warning focus-visible:ring-warning/40",
        outline: [
          CONTROL_SURFACE,
          "hover:bg-accent hover:text-accent-foreground dark:hover:bg-input/45",
        ],
        secondary: "bg-secondary text-secondary-foreground hover:bg-secondary/80",
        ghost: "hover:bg-accent hover:text-accent-foreground",
        link: "text-primary underline-offset-4 hover:underline",
      },
      size: {
        default: "h-10 px-4 text-sm",
        xs: "h-8 gap-1.5 px-2.5 text-xs",
        sm: "h-9 px-3.5 text-sm",
        lg: "h-11 px-6 text-base",
        icon: "size-10",
        "icon-sm": "size-9",
        "icon-xs": "size-8",
      },
    },
    defaultVariants: { variant: "default", size: "default" },
  },
);

export type ButtonProps = ComponentProps<"button"> &
  VariantProps<typeof buttonVariants> & {
    /** The id its clicks are reported under; null when its action reports an event of its own. */
    analyticsId?: AnalyticsControl | null;
    /**
     * Written out even when it is 0; left undefined, the attribute is absent.
     */
    analyticsValue?: string | number;
  };

export function Button({
  variant,
  size,
  analyticsId,
  analyticsValue,
  className,
  ...props
}: ButtonProps) {
  // A null id becomes undefined, so React leaves the attribute out. The remaining props come last
  // and can replace what is set here; className is taken out first so that it is merged instead.
  // No type is set, so within a form the button submits unless the caller passes another.
  return (
    <button
      data-slot="button"
      data-analytics={analyticsId ?? undefined}
      data-analytics-value={analyticsValue}
      className={cn(buttonVariants({ variant, size }), className)}
      {...props}
    />
  );
}
