/*
 * Draws a decorative keyboard for a layout and highlights some letter keys according to the goal.
 * The layout gives two lookups, one for a key's slot in the letter block and one for its finger,
 * and capClass combines them into the classes that KeyGrid puts on each cap. The figure is hidden
 * from screen readers, so its meaning has to be told in text elsewhere.
 */
import { cn } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { charIndexFor, FINGER_RING, type KeyCap, KeyGrid } from "@quillfield/typing-ui";
import type { OnboardingGoal } from "@quillfield/validators/onboarding";
import { useState } from "react";
import { isAnchor, isBump, isCharKey, letterBlock } from "./letter-block";

const PLAIN = "border-border/70 bg-muted/50 text-muted-foreground";
const CHROME = "border-border/50 bg-muted/25 text-muted-foreground/70";
const LETTER = "figure-letter border-input/45 bg-card text-foreground shadow-xs";
const BUMP =
  "after:absolute after:bottom-[14%] after:h-[max(2px,7%)] after:w-[32%] after:rounded-full after:bg-current after:opacity-60";

interface KeyboardFigureProps {
  layout: KeyboardLayout;
  goal: OnboardingGoal;
}

/** The chosen layout, with the keys marked that the chosen goal trains first. */
export function KeyboardFigure({ layout, goal }: KeyboardFigureProps) {
  const [drawn, setDrawn] = useState({ layout, changes: 0 });
  // Setting state during render makes React render again before it draws the children; the
  // comparison keeps this from looping. The count is 0 for the first layout, so "figure-flipped"
  // appears only after a change.
  if (drawn.layout !== layout) setDrawn({ layout, changes: drawn.changes + 1 });

  const slots = letterBlock(layout);
  const charIndex = charIndexFor(layout);
  const capClass = (cap: KeyCap): string => {
    const slot = slots.get(cap.id);
    // Keys outside the letter block end here and get no goal marking.
    if (!slot) return cn("figure-key", isCharKey(cap) ? PLAIN : CHROME);
    const finger = charIndex.get(cap.sources[0] ?? "")?.finger;
    // Column and bump classes apply under any goal, while at most one of the goal lines matches:
    // "speed" sweeps row 1, "accuracy" rings each key whose finger is known, "comfort" marks the
    // anchors.
    return cn(
      "figure-key isolate",
      LETTER,
      `figure-column-${slot.column}`,
      isBump(slot) && BUMP,
      goal === "speed" && slot.row === 1 && "figure-sweep",
      goal === "accuracy" && finger && ["ring-2 ring-inset", FINGER_RING[finger]],
      goal === "comfort" && isAnchor(slot) && "figure-anchor",
    );
  };
  return (
    <div
      data-illustration
      aria-hidden="true"
      className="rounded-2xl border bg-card p-5 shadow-sm perspective-[600px]"
    >
      <div className={cn("transform-3d rotate-x-6", drawn.changes > 0 && "figure-flipped")}>
        <KeyGrid key={layout} layout={layout} size="fill" capClass={capClass} />
      </div>
    </div>
  );
}
