/*
 * Draws a titled card as a section whose accessible name is its own heading. `useId` gives each
 * instance its own id to link the two, so several cards on one screen don't share a name by
 * mistake.
 */
import { type ReactNode, useId } from "react";
import { cn } from "../cn";
import { SECTION_TITLE } from "./section-title";

interface SectionCardProps {
  title: ReactNode;
  action?: ReactNode;
  className?: string;
  children?: ReactNode;
}

export function SectionCard({ title, action, className, children }: SectionCardProps) {
  const headingId = useId();
  return (
    <section
      data-slot="section-card"
      aria-labelledby={headingId}
      className={cn("flex flex-col gap-4 rounded-xl border bg-card p-5", className)}
    >
      <header className="flex min-h-6 items-center justify-between gap-4">
        <h3 id={headingId} className={SECTION_TITLE}>
          {title}
        </h3>
        {action}
      </header>
      {children}
    </section>
  );
}
