import { cn } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import { memo } from "react";
import { BLOB_VIEWBOX, blobPalette, blobPath, blobSeed } from "./blob-shape";

/** Moves a competition's blob from its card into its hero, and back. */
export const COMPETE_HERO_VT = "compete-hero";

interface CompetitionBlobProps {
  competitionId: string;
  type: CompetitionSummary["type"];
  dimmed?: boolean;
  animateIn?: boolean;
  viewTransitionName?: string | undefined;
  className?: string;
}

/** The mark by which a competition is known again. Kept between the ticks of its screen's clock. */
export const CompetitionBlob = memo(function CompetitionBlob({
  competitionId,
  type,
  dimmed = false,
  animateIn = true,
  viewTransitionName,
  className,
}: CompetitionBlobProps) {
  return (
    <svg
      aria-hidden="true"
      focusable="false"
      viewBox={BLOB_VIEWBOX}
      className={cn(
        "pointer-events-none overflow-hidden transition-[opacity,scale] duration-slow ease-entrance",
        animateIn && "starting:scale-90 starting:opacity-0",
        className,
        dimmed && "opacity-40 saturate-50",
      )}
      style={{ viewTransitionName }}
    >
      <path d={blobPath(blobSeed(competitionId))} fill={blobPalette(competitionId, type)} />
    </svg>
  );
});
