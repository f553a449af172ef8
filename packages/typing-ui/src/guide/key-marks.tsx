import type { KeyboardLayout } from "@quillfield/engine";
import { type CSSProperties, memo, useState } from "react";
import type { KeyCap } from "../keyboard/key-cap";
import { Cap } from "../keyboard/key-grid";
import { capsFor, ROW_UNITS } from "../keyboard/key-rows";

const GAP = "0.25rem";
const ROWS = 5;

/** A key drawn once more over the keyboard, in a look of its own. */
export interface KeyMark {
  cap: KeyCap;
  look: string;
}

/**
 * Marks fade in and out over keys that never change. A key that changed its own colours would be
 * painted again on every frame of the change, and the text would wait for that.
 */
export function KeyMarks({ layout, marks }: { layout: KeyboardLayout; marks: KeyMark[] }) {
  const known = useKnown(marks);
  const shown = new Set(marks.map(keyOf));
  return (
    <div aria-hidden="true" className="@container absolute inset-0 forced-color-adjust-none">
      {known.map((mark) => (
        <Mark key={keyOf(mark)} layout={layout} mark={mark} isShown={shown.has(keyOf(mark))} />
      ))}
    </div>
  );
}

interface MarkProps {
  layout: KeyboardLayout;
  mark: KeyMark;
  isShown: boolean;
}

/** Of all marks, a press changes a few. */
const Mark = memo(function Mark({ layout, mark: { cap, look }, isShown }: MarkProps) {
  return (
    <div
      className={`absolute grid [contain:layout_size] transition-opacity duration-100 starting:opacity-0 ${isShown ? "" : "opacity-0"}`}
      style={placeOf(cap, layout)}
    >
      <Cap
        // The only column of a grid of its own.
        cap={{ ...cap, units: 1 }}
        size="fill"
        title={undefined}
        className={`ring-2 ring-offset-1 ring-offset-background ${look}`}
      />
    </div>
  );
});

const keyOf = ({ cap, look }: KeyMark) => `${cap.id} ${look}`;

/** Every mark shown so far: what stays in the page needs no layout when it is shown again. */
function useKnown(marks: KeyMark[]): KeyMark[] {
  const [known, setKnown] = useState(marks);
  const keys = new Set(known.map(keyOf));
  const added = marks.filter((mark) => !keys.has(keyOf(mark)));
  if (added.length > 0) setKnown([...known, ...added]);
  return known;
}

/** Where the grid of the resting keys has this one: as far from the next as `GAP` says. */
function placeOf(cap: KeyCap, layout: KeyboardLayout): CSSProperties {
  const caps = capsFor(layout);
  const start = caps.slice(0, caps.indexOf(cap)).reduce((units, before) => units + before.units, 0);
  return {
    left: `calc((100% + ${GAP}) * ${(start % ROW_UNITS) / ROW_UNITS})`,
    width: `calc((100% + ${GAP}) * ${cap.units / ROW_UNITS} - ${GAP})`,
    top: `calc((100% + ${GAP}) * ${Math.floor(start / ROW_UNITS) / ROWS})`,
    height: `calc((100% + ${GAP}) / ${ROWS} - ${GAP})`,
  };
}
