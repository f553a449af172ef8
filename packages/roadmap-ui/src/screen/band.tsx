import { ink, PageHero, type ScribbleProps } from "@quillfield/design-system";
import { WEEK_HEX, weekTint } from "@quillfield/roadmap";
import type { ReactNode } from "react";

interface BandProps {
  eyebrow: string;
  title: string;
  children?: ReactNode;
  action?: ReactNode;
  mark?: ScribbleProps["name"];
  figure?: ReactNode;
}

/** What the screen says while it has no plan to show. */
export const Band = (props: BandProps) => (
  <PageHero layout="page" markColor={ink(WEEK_HEX[1])} rotate={-9} tint={weekTint(1)} {...props} />
);
