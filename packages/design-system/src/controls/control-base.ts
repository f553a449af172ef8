/** The edge and the ground of whatever is pressed or filled in, so that both look alike in a row. */
export const CONTROL_SURFACE =
  "border border-input/50 bg-background shadow-xs contrast-more:border-input dark:bg-input/25";

/** The look that every field shares, whatever it holds. */
export const CONTROL_BASE = [
  CONTROL_SURFACE,
  "w-full min-w-0 rounded-md px-3 text-base outline-none md:text-sm",
  "transition-[color,background-color,border-color,box-shadow] duration-fast ease-standard",
  "placeholder:text-muted-foreground selection:bg-primary selection:text-primary-foreground",
  "focus-visible:border-ring focus-visible:ring-[3px] focus-visible:ring-ring/40",
  "disabled:cursor-not-allowed disabled:bg-muted disabled:opacity-50",
  "aria-invalid:border-destructive aria-invalid:ring-[3px] aria-invalid:ring-destructive/25 aria-invalid:focus-visible:border-destructive aria-invalid:focus-visible:ring-destructive/35",
].join(" ");

/** Each as high as the button size of the same name. */
export const CONTROL_SIZES = { sm: "h-9", default: "h-10", lg: "h-11" } as const;

export type ControlSize = keyof typeof CONTROL_SIZES;
