import { PageHero, type ScribbleProps } from "@quillfield/design-system";
import { WEEK_TEXT, weekTint } from "@quillfield/roadmap";
import type { ReactNode } from "react";

interface BandProps {
  eyebrow: string;
  title: string;
  children?: ReactNode;
  action?: ReactNode;
  mark?: ScribbleProps["name"];
}

/** What the screen says while it has no plan to show. */
export const Band = (props: BandProps) => (
  <PageHero
    markClassName={`end-8 -bottom-4 w-48 opacity-30 ${WEEK_TEXT[1]}`}
    rotate={-9}
    tint={weekTint(1)}
    {...props}
  />
);
