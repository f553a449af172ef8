/*
 * Lists what is sent or withheld under a heading, with a mark before each item that is drawn a
 * little after the one above it.
 */
import { cn } from "@quillfield/design-system";
import { ScreenLabel } from "../parts/screen-text";

const CHECK = "M4 12.5l5 5L20 6.5";
const CROSS = "M6 6l12 12M18 6L6 18";

interface SentListProps {
  heading: string;
  items: readonly string[];
  sent: boolean;
  /** When the first mark is drawn, in milliseconds. */
  startDelay: number;
}

/**
 * Marks follow each other by 200 ms: a startDelay of 500 gives 500, 700 and 900 for three items.
 * The items are React keys, so none may occur twice.
 */
export const SentList = ({ heading, items, sent, startDelay }: SentListProps) => (
  <section className="flex flex-col gap-3.5 p-5">
    <ScreenLabel as="h2" className={sent ? "text-success" : "text-destructive"}>
      {heading}
    </ScreenLabel>
    <ul className="flex flex-col gap-2.5 text-sm leading-snug">
      {items.map((item, index) => (
        <li key={item} className="flex gap-2.5">
          <Mark sent={sent} delay={startDelay + index * 200} />
          {item}
        </li>
      ))}
    </ul>
  </section>
);

/**
 * With pathLength set to 1, tick and cross count as equally long, so one dash animation can draw
 * either.
 */
const Mark = ({ sent, delay }: { sent: boolean; delay: number }) => (
  <svg
    aria-hidden="true"
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth={2.6}
    strokeLinecap="round"
    strokeLinejoin="round"
    className={cn("mt-0.5 size-4 shrink-0", sent ? "text-success" : "text-destructive")}
  >
    <path
      d={sent ? CHECK : CROSS}
      pathLength={1}
      className="drawn-mark"
      style={{ animationDelay: `${delay}ms` }}
    />
  </svg>
);
