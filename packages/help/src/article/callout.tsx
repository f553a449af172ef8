/*
 * Draws a quoted passage as a titled, tinted box. How its text begins picks the variant, and the
 * variant picks title and ground.
 */
import type { ReactNode } from "react";

const CALLOUTS = {
  note: { title: "Note", ground: "bg-muted/60" },
  tip: { title: "Tip", ground: "bg-primary/10" },
  warning: { title: "Warning", ground: "bg-destructive/10" },
} as const;

type CalloutVariant = keyof typeof CALLOUTS;

/** The kind of note that a quoted text is, by its first word. */
export function calloutVariantOf(text: string): CalloutVariant {
  // Leading blanks and case don't count, so " TIP: rest" is a tip; a text with neither beginning
  // is a note.
  const start = text.trimStart().toLowerCase();
  if (start.startsWith("tip")) return "tip";
  return start.startsWith("warning") ? "warning" : "note";
}

interface CalloutProps {
  variant: CalloutVariant;
  children: ReactNode;
}

export function Callout({ variant, children }: CalloutProps) {
  const { title, ground } = CALLOUTS[variant];
  return (
    <div className={`my-5 rounded-xl px-5 py-4 [&>p:last-child]:mb-0 ${ground}`}>
      <p className="font-bold">{title}</p>
      {children}
    </div>
  );
}
