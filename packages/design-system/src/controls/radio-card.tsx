/*
 * Renders a radio input as a whole clickable card, and a grid to hold such cards. The label wraps
 * the input, so a click anywhere on the card selects it, and the card's look follows the input's
 * state through CSS alone.
 */
import { type AnalyticsControl, SelectControl, useReportingHandler } from "@quillfield/analytics";
import type { ChangeEvent, ComponentProps, ReactNode } from "react";
import { cn } from "../cn";

type RadioCardProps = Omit<ComponentProps<"input">, "type" | "children"> & {
  label: ReactNode;
  description?: ReactNode;
  analyticsId?: AnalyticsControl | null;
};

/**
 * className and the texts go to the card, all other props to the input.
 */
export function RadioCard({
  label,
  description,
  analyticsId,
  className,
  onChange,
  ...props
}: RadioCardProps) {
  // onChange is taken out of the props and handed over here, since the spread further down would
  // otherwise replace this handler.
  const handleChange = useReportingHandler(
    analyticsId,
    SelectControl.Radio,
    onChange,
    (event: ChangeEvent<HTMLInputElement>) => event.target.value,
  );
  return (
    <label
      data-slot="radio-card"
      className={cn(
        "flex cursor-pointer items-start gap-3 rounded-lg border bg-card p-4 transition-[border-color,background-color,box-shadow] duration-fast ease-standard",
        "hover:border-ring/50 hover:bg-accent/40",
        "has-checked:border-primary has-checked:bg-primary/5 has-checked:ring-1 has-checked:ring-primary",
        "has-focus-visible:ring-[3px] has-focus-visible:ring-ring/50",
        "has-disabled:cursor-not-allowed has-disabled:border-border has-disabled:bg-card has-disabled:opacity-50",
        className,
      )}
    >
      <input
        type="radio"
        onChange={handleChange}
        className="mt-0.5 size-4 shrink-0 cursor-[inherit] appearance-none rounded-full border border-input bg-background outline-none transition-[border-width,border-color] duration-fast ease-standard checked:border-5 checked:border-primary"
        {...props}
      />
      <span className="flex min-w-0 flex-col gap-1">
        <span className="font-medium text-sm leading-tight">{label}</span>
        {description != null && (
          <span className="text-muted-foreground text-sm leading-snug">{description}</span>
        )}
      </span>
    </label>
  );
}

type RadioCardGroupProps = ComponentProps<"div"> & { columns?: number };

/**
 * Sets no name on the inputs: the cards need a common one to exclude each other. With 2 columns
 * the template is repeat(2, minmax(0, 1fr)), whose zero minimum keeps long content from widening a
 * column.
 */
export function RadioCardGroup({ columns = 1, className, style, ...props }: RadioCardGroupProps) {
  return (
    <div
      role="radiogroup"
      data-slot="radio-card-group"
      className={cn("grid gap-3", className)}
      style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`, ...style }}
      {...props}
    />
  );
}
