/*
 * Shows a single badge large, on a band in the colour of its category. The caller picks the row,
 * and its earned flag switches the line above the title and whether the date or the progress
 * stands below. The heading's id is fixed and names the section, so a page can hold only one of
 * these.
 */
import { type BadgeRow, earnedLabel, formatBadgeProgress } from "@quillfield/badges";
import { tint } from "@quillfield/design-system";
import type { CSSProperties } from "react";
import { BadgeMedallion } from "../art/badge-medallion";
import { BADGE_CATEGORY_TONE, TONE_HEX } from "../art/tones";
import { KeysLayer } from "./keys-layer";

/** The badge to celebrate or to go for next. */
export function BadgeShowcaseHero({ row }: { row: BadgeRow }) {
  const { badgeId, meta, earned, earnedAt } = row;
  // The colour also goes into the --tone property, where the gradient class of KeysLayer picks it
  // up, as a class can't carry a value known only at run time. The design system's tint gets 8
  // here, not a fraction.
  const color = TONE_HEX[BADGE_CATEGORY_TONE[meta.category]];
  return (
    <section
      aria-labelledby="featured-badge"
      className="relative isolate flex @min-[40rem]:flex-row flex-col @min-[40rem]:items-center gap-6 overflow-hidden rounded-2xl border-2 p-8"
      style={
        { "--tone": color, borderColor: color, backgroundColor: tint(color, 8) } as CSSProperties
      }
    >
      <KeysLayer className="bg-linear-to-r from-30% from-transparent to-(--tone) opacity-25" />
      <BadgeMedallion badgeId={badgeId} category={meta.category} earned={earned} scale="hero" />
      <div className="flex min-w-0 flex-col gap-1">
        <p className="font-bold text-muted-foreground text-xs uppercase tracking-[0.14em]">
          {earned ? "Latest unlock" : "Closest to earning"}
        </p>
        <h2
          id="featured-badge"
          className="text-balance font-display font-extrabold text-2xl leading-tight tracking-tight"
        >
          {meta.title}
        </h2>
        <p className="text-sm">{meta.description}</p>
        {earned ? (
          <p className="mt-1 font-medium text-signal-emerald text-sm">
            {earnedAt === null ? "Earned" : earnedLabel(earnedAt)}
          </p>
        ) : (
          <p className="mt-1 text-muted-foreground text-sm">{formatBadgeProgress(row)}</p>
        )}
      </div>
    </section>
  );
}
