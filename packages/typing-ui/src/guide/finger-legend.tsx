/*
 * Shows a labelled dot for each finger, grouped by hand, and lights the one in use. The parent
 * passes in a single finger, and the memoized legend is drawn again only when that changes; null
 * lights none. Every size is multiplied by a CSS variable that counts as 1 where it isn't set.
 */
import { memo } from "react";
import { FINGER_FILL, FINGER_NAME, type FingerId, fingerHand, HAND_FINGERS } from "./fingers";

/**
 * Worked out once on loading, as the grouping never changes. Filtering keeps the order of
 * HAND_FINGERS within each hand.
 */
const HANDS = (["left", "right"] as const).map((hand) => ({
  hand,
  fingers: HAND_FINGERS.filter((finger) => fingerHand(finger) === hand),
}));

/** Both hands from above, with the finger of the next key lit. Sizes follow the guide's scale. */
export const FingerLegend = memo(function FingerLegend(props: { activeFinger: FingerId | null }) {
  const { activeFinger } = props;
  return (
    <div
      aria-hidden="true"
      className="flex justify-center gap-[calc(2rem*var(--guide-scale,1))] text-[calc(0.625rem*var(--guide-scale,1))] leading-none"
    >
      {HANDS.map(({ hand, fingers }) => (
        <div key={hand} className="flex gap-[calc(0.375rem*var(--guide-scale,1))]">
          {fingers.map((finger) => (
            <Finger key={finger} finger={finger} isActive={finger === activeFinger} />
          ))}
        </div>
      ))}
    </div>
  );
});

function Finger({ finger, isActive }: { finger: FingerId; isActive: boolean }) {
  // The ring is drawn as a shadow and takes no room, so lighting a finger doesn't shift the
  // others.
  const swatch = isActive
    ? "ring-2 ring-foreground/60 ring-offset-1 ring-offset-background"
    : "opacity-30";
  return (
    <div className="flex w-[calc(2.75rem*var(--guide-scale,1))] flex-col items-center gap-[calc(0.5rem*var(--guide-scale,1))]">
      <span
        className={`size-[calc(0.875rem*var(--guide-scale,1))] rounded-full transition-opacity duration-100 ${FINGER_FILL[finger]} ${swatch}`}
      />
      <span className={isActive ? "font-medium text-foreground" : "text-muted-foreground"}>
        {FINGER_NAME[finger]}
      </span>
    </div>
  );
}
