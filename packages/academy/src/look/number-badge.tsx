import { cn } from "@quillfield/design-system";
import { readableOn } from "./readable-on";

/** The number of a step, on a disc of its colour. */
export function NumberBadge(props: { n: number; color: string; className?: string }) {
  const { n, color, className } = props;
  return (
    <span
      className={cn(
        "grid size-6 shrink-0 place-items-center rounded-full font-extrabold text-xs tabular-nums leading-none",
        className,
      )}
      style={{ backgroundColor: color, color: readableOn(color) }}
    >
      {n}
    </span>
  );
}
