import type { ReactNode } from "react";

interface CatalogMessageProps {
  art?: ReactNode;
  title: string;
  body: string;
}

/** Stands in the place of the games when there are none to show. */
export const CatalogMessage = ({ art, title, body }: CatalogMessageProps) => (
  // Its own ground fades out: what drifts behind would run into the text.
  <div className="m-auto flex flex-col items-center gap-2 bg-[radial-gradient(closest-side,var(--background)_60%,transparent)] px-24 py-16 text-center">
    {art}
    <h2 className="font-bold font-display text-xl">{title}</h2>
    <p className="max-w-md text-muted-foreground text-sm leading-relaxed">{body}</p>
  </div>
);
