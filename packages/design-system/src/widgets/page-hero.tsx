import type { ReactNode } from "react";
import { cn } from "../cn";
import { Scribble, type ScribbleProps } from "../decorations/scribble";

interface PageHeroProps {
  eyebrow: ReactNode;
  title: ReactNode;
  children?: ReactNode;
  action?: ReactNode;
  mark?: ScribbleProps["name"];
  /** The mark's place, width, opacity and colour. */
  markClassName?: string;
  /** The mark's colour, where it isn't one of the text colours. */
  markColor?: string | undefined;
  /** The band's background colour. */
  tint?: string;
  /** The mark's rotation in degrees. */
  rotate?: number;
  layout?: "stack" | "split";
}

/** The band at the top of a screen. */
export function PageHero({
  eyebrow,
  title,
  children,
  action,
  mark = "loop",
  markClassName = "-end-4 -bottom-8 w-56 opacity-15",
  markColor,
  tint = "var(--muted)",
  rotate = -12,
  layout = "stack",
}: PageHeroProps) {
  const split = layout === "split";
  return (
    <section
      data-slot="page-hero"
      className="relative isolate overflow-hidden rounded-2xl p-8 transition-[background-color] duration-base"
      style={{ backgroundColor: tint }}
    >
      <Scribble
        name={mark}
        color={markColor}
        rotate={rotate}
        className={cn("-z-10 absolute", markClassName)}
      />
      <div
        className={cn(
          "flex flex-col",
          split ? "gap-5 @3xl:flex-row @3xl:items-center @3xl:gap-8" : "items-start gap-3",
        )}
      >
        <div className={split ? "flex min-w-0 flex-1 flex-col" : "contents"}>
          <p className="font-bold text-muted-foreground text-xs uppercase tracking-[0.14em]">
            {eyebrow}
          </p>
          <h2
            className={cn(
              "text-balance font-display font-extrabold text-2xl leading-tight tracking-tight",
              split && "mt-1",
            )}
          >
            {title}
          </h2>
          {children != null && (
            <div
              className={cn(
                "max-w-[65ch] text-muted-foreground text-sm leading-relaxed",
                split && "mt-2",
              )}
            >
              {children}
            </div>
          )}
        </div>
        {action}
      </div>
    </section>
  );
}
