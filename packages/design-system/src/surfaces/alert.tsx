/*
 * A message box laid out as a two-column grid, with the title and the description both placed in
 * the second column. The first column is for an icon and has no width until an svg is a direct
 * child.
 */
import { cva, type VariantProps } from "class-variance-authority";
import type { ComponentProps } from "react";
import { cn } from "../cn";

/**
 * Without an icon the columns are 0 and 1fr with no gap, so text starts at the padding; with one
 * they are 1rem and 1fr, 0.75rem apart. An svg wrapped in another element does not trigger this. A
 * variant of null, unlike undefined, skips the default and gets neither set of colours.
 */
const alertVariants = cva(
  "relative grid w-full grid-cols-[0_1fr] items-start gap-y-1 rounded-lg border px-4 py-3 text-sm has-[>svg]:grid-cols-[1rem_1fr] has-[>svg]:gap-x-3 [&>svg]:size-4! [&>svg]:translate-y-px",
  {
    variants: {
      variant: {
        default: "bg-card text-card-foreground",
        destructive:
          "border-destructive/40 bg-card text-destructive *:data-[slot=alert-description]:text-foreground",
      },
    },
    defaultVariants: { variant: "default" },
  },
);

type AlertProps = ComponentProps<"div"> & VariantProps<typeof alertVariants>;

/** An inline message that assistive technology announces at once. An icon may come first. */
export function Alert({ variant, className, ...props }: AlertProps) {
  return (
    <div
      role="alert"
      data-slot="alert"
      className={cn(alertVariants({ variant }), className)}
      {...props}
    />
  );
}

export function AlertTitle({ className, ...props }: ComponentProps<"div">) {
  return (
    <div
      data-slot="alert-title"
      className={cn("col-start-2 font-medium leading-tight tracking-tight", className)}
      {...props}
    />
  );
}

export function AlertDescription({ className, ...props }: ComponentProps<"div">) {
  // The destructive variant finds this element by its data-slot, so renaming the slot would leave
  // the text without its foreground colour there.
  return (
    <div
      data-slot="alert-description"
      className={cn("col-start-2 text-muted-foreground text-sm [&_p]:leading-relaxed", className)}
      {...props}
    />
  );
}
