/*
 * Renders a short uppercase label whose text colour is worked out from its fill.
 */
import { cn } from "@quillfield/design-system";
import { readableOn } from "./readable-on";

interface PillProps {
  /**
   * Give it as "#" and six hexadecimal digits; for other forms the text is ink, however dark the
   * fill.
   */
  color: string;
  className?: string;
  children: string;
}

/** A small label on a solid colour. */
export function Pill({ color, className, children }: PillProps) {
  return (
    <span
      className={cn(
        "w-fit shrink-0 whitespace-nowrap rounded-full px-2.5 py-1 font-bold text-[11px] uppercase leading-none tracking-[0.14em]",
        className,
      )}
      style={{ backgroundColor: color, color: readableOn(color) }}
    >
      {children}
    </span>
  );
}
