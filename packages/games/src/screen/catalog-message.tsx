import type { ReactNode } from "react";

interface CatalogMessageProps {
  art?: ReactNode;
  title: string;
  body: string;
}

/** Stands in the place of the games when there are none to show. */
export const CatalogMessage = ({ art, title, body }: CatalogMessageProps) => (
  <div className="m-auto flex max-w-md flex-col items-center gap-2 py-16 text-center">
    {art}
    <h2 className="font-bold font-display text-xl">{title}</h2>
    <p className="text-muted-foreground text-sm leading-relaxed">{body}</p>
  </div>
);
