/*
 * Table parts that share their borders and spacing: rows draw the line beneath them, and the body
 * removes it from its last row. A table wider than its place scrolls inside its container instead
 * of widening the page.
 */
import type { ComponentProps } from "react";
import { cn } from "../cn";

/** Named, so that whoever hears the page can tell one table from the next. */
type TableProps = ComponentProps<"table"> &
  ({ "aria-label": string } | { "aria-labelledby": string });

export function Table({ className, ...props }: TableProps) {
  // className and props go to the table, not to the scrolling container around it. Rows can show
  // borders because of border-collapse; with separate borders, a border on a tr is not drawn.
  return (
    <div data-slot="table-container" className="relative w-full overflow-x-auto">
      <table
        data-slot="table"
        className={cn("w-full caption-bottom border-collapse text-sm outline-none", className)}
        {...props}
      />
    </div>
  );
}

export function TableHeader({ className, ...props }: ComponentProps<"thead">) {
  return <thead data-slot="table-header" className={cn("[&_tr]:border-b", className)} {...props} />;
}

export function TableBody({ className, ...props }: ComponentProps<"tbody">) {
  return (
    <tbody
      data-slot="table-body"
      className={cn("[&_tr:last-child]:border-0", className)}
      {...props}
    />
  );
}

export function TableRow({ className, ...props }: ComponentProps<"tr">) {
  // The row is not positioned by itself. One that holds a ROW_BUTTON needs relative in className,
  // or the button's overlay stretches to the table container, the nearest positioned ancestor
  // here.
  return (
    <tr
      data-slot="table-row"
      className={cn(
        "border-b transition-colors hover:bg-muted/50 data-[state=selected]:bg-primary/10",
        className,
      )}
      {...props}
    />
  );
}

export function TableHead({ className, ...props }: ComponentProps<"th">) {
  return (
    <th
      data-slot="table-head"
      className={cn(
        "h-10 whitespace-nowrap px-3 text-start align-middle font-medium text-muted-foreground text-xs",
        className,
      )}
      {...props}
    />
  );
}

export function TableCell({ className, ...props }: ComponentProps<"td">) {
  // Its side padding equals the px-3 of TableHead, which keeps headings in line with their
  // columns.
  return <td data-slot="table-cell" className={cn("p-3 align-middle", className)} {...props} />;
}

/** For a button in a cell that stands for its whole row, which has to be positioned. */
export const ROW_BUTTON = [
  "block w-full truncate text-start outline-none after:absolute after:inset-0",
  "focus-visible:after:rounded-sm focus-visible:after:outline-2 focus-visible:after:outline-ring focus-visible:after:-outline-offset-2",
].join(" ");
