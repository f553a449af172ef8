import type { ReactNode } from "react";

interface CoachWordsProps {
  headline: string;
  summary: string | null;
  coachingTip: string | null;
  children?: ReactNode;
}

/** What the coach made of a passage, or has written of it so far. */
export const CoachWords = ({ headline, summary, coachingTip, children }: CoachWordsProps) => (
  <div className="flex flex-col items-start gap-4">
    <h3 className="text-balance font-bold font-display text-xl leading-snug">{headline}</h3>
    {summary && <p className="max-w-[70ch] text-muted-foreground leading-relaxed">{summary}</p>}
    {coachingTip && (
      <p className="max-w-[70ch] rounded-lg bg-muted px-4 py-3 leading-relaxed">{coachingTip}</p>
    )}
    {children}
  </div>
);
