/*
 * Lays out a tinted band with a heading block, an optional action and a decoration that screen
 * readers skip. The layout decides how the content is grouped and how much room the decoration
 * gets, while container queries decide whether it is shown. The wide variants on the band and its
 * content depend on a container around the component; the decoration is measured against its own
 * wrapper.
 */
import type { ReactNode } from "react";
import { cn } from "../cn";
import { Scribble, type ScribbleProps } from "../decorations/scribble";

/**
 * `mark`, `markColor` and `rotate` have an effect only while `figure` is null or left out.
 */
interface PageHeroProps {
  eyebrow: ReactNode;
  title: ReactNode;
  children?: ReactNode;
  action?: ReactNode;
  mark?: ScribbleProps["name"];
  markColor?: string | undefined;
  /** Stands in the mark's place. */
  figure?: ReactNode;
  /** The band's background colour. */
  tint?: string;
  /** The mark's rotation in degrees. */
  rotate?: number;
  /** "page" fills a screen that has nothing else to show. */
  layout?: "stack" | "split" | "page";
}

/** The band at the top of a screen. */
export function PageHero({
  eyebrow,
  title,
  children,
  action,
  mark = "loop",
  markColor,
  figure,
  tint = "var(--muted)",
  rotate = -12,
  layout = "stack",
}: PageHeroProps) {
  // Here the texts form a group of their own, so the action can move beside them in a wide
  // container. In the other layouts that wrapper is `contents`, and the outer gap spaces texts and
  // action alike.
  const split = layout === "split";
  const page = layout === "page";
  // The decoration's wrapper keeps its place while its content is hidden. In the split layout it
  // is 0 wide, then 11rem in a wide container, and so passes the 9rem limit only there.
  return (
    <section
      data-slot="page-hero"
      className={cn(
        "flex items-center gap-8 overflow-hidden rounded-2xl p-8 transition-[background-color] duration-base",
        page && "max-h-176 flex-1 @3xl:px-16",
      )}
      style={{ backgroundColor: tint }}
    >
      <div
        className={cn(
          "flex min-w-0 flex-col",
          split ? "flex-1 gap-5 @3xl:flex-row @3xl:items-center @3xl:gap-8" : "items-start gap-3",
          page && "gap-5",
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
              page && "@3xl:text-5xl text-3xl",
            )}
          >
            {title}
          </h2>
          {children != null && (
            <div
              className={cn(
                "max-w-[65ch] text-muted-foreground text-sm leading-relaxed",
                split && "mt-2",
                page && "max-w-[46ch] text-lg",
              )}
            >
              {children}
            </div>
          )}
        </div>
        {action}
      </div>
      {/* Whole, in the room that the content leaves, or not at all. */}
      <div
        aria-hidden="true"
        className={cn("@container", split ? "@3xl:w-44 w-0 shrink-0" : "min-w-0 flex-1")}
      >
        <div className={cn("hidden justify-end", page ? "@xs:flex" : "@[9rem]:flex")}>
          {figure ?? (
            <Scribble
              name={mark}
              color={markColor}
              rotate={rotate}
              className={cn("opacity-25", page ? "h-72 w-80" : "-my-4 h-28 w-44")}
            />
          )}
        </div>
      </div>
    </section>
  );
}
