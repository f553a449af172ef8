/*
 * Renders a small label as a span, or lends its look to its single child.
 */
import { useRender } from "@base-ui/react/use-render";
import { cva, type VariantProps } from "class-variance-authority";
import type { ComponentProps, ReactElement } from "react";
import type { AsChildProps } from "../as-child";
import { cn } from "../cn";
import { FOCUS_RING } from "./focus-ring";

/**
 * The transparent border keeps every variant the same size as the outlined one. The icon size is
 * marked important because Icon sets its own as an inline style, which would win otherwise.
 */
export const badgeVariants = cva(
  [
    "inline-flex w-fit shrink-0 items-center justify-center gap-1 whitespace-nowrap rounded-md border border-transparent px-2 py-0.5 font-medium text-xs transition-colors [&>svg]:size-3!",
    FOCUS_RING,
  ],
  {
    variants: {
      variant: {
        default: "bg-primary text-primary-foreground",
        secondary: "bg-secondary text-secondary-foreground",
        destructive: "bg-destructive text-destructive-foreground",
        success: "bg-success text-success-foreground",
        warning: "bg-warning text-warning-foreground",
        outline: "border-border text-foreground",
      },
    },
    defaultVariants: { variant: "default" },
  },
);

type BadgeProps = ComponentProps<"span"> & VariantProps<typeof badgeVariants> & AsChildProps;

export function Badge({ variant, asChild, className, children, ...props }: BadgeProps) {
  // With asChild the child is the element itself, so it is not passed on as content as well. Props
  // come last, so a caller can replace data-slot, while className is merged.
  return useRender({
    defaultTagName: "span",
    render: asChild ? (children as ReactElement<Record<string, unknown>>) : undefined,
    props: {
      "data-slot": "badge",
      className: cn(badgeVariants({ variant }), className),
      ...(asChild ? {} : { children }),
      ...props,
    },
  });
}
