import type { KeyboardLayout } from "@quillfield/engine";
import { useState } from "react";
import type { KeyCap } from "../keyboard/key-cap";
import { Cap } from "../keyboard/key-grid";
import { capsFor, ROW_UNITS } from "../keyboard/key-rows";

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
  const fading = useFading(marks);
  return (
    <div aria-hidden="true" className="@container absolute inset-0 forced-color-adjust-none">
      <div
        className="grid aspect-3/1 grid-rows-5 gap-1"
        style={{ gridTemplateColumns: `repeat(${ROW_UNITS}, minmax(0, 1fr))` }}
      >
        {[...fading, ...marks].map((mark) => (
          <div
            key={keyOf(mark)}
            className={`grid transition-opacity duration-100 starting:opacity-0 ${fading.includes(mark) ? "opacity-0" : ""}`}
            style={{ gridArea: gridArea(mark.cap, layout) }}
          >
            <Cap
              // The only column of a grid of its own.
              cap={{ ...mark.cap, units: 1 }}
              size="fill"
              title={undefined}
              className={`ring-2 ring-offset-1 ring-offset-background ${mark.look}`}
            />
          </div>
        ))}
      </div>
    </div>
  );
}

const keyOf = ({ cap, look }: KeyMark) => `${cap.id} ${look}`;

/** The marks that the last change took away. */
function useFading(marks: KeyMark[]): KeyMark[] {
  const [shown, setShown] = useState({ marks, fading: [] as KeyMark[] });
  const keys = marks.map(keyOf);
  if (keys.join() !== shown.marks.map(keyOf).join()) {
    setShown({ marks, fading: shown.marks.filter((mark) => !keys.includes(keyOf(mark))) });
  }
  return shown.fading;
}

function gridArea(cap: KeyCap, layout: KeyboardLayout): string {
  const caps = capsFor(layout);
  const start = caps.slice(0, caps.indexOf(cap)).reduce((units, before) => units + before.units, 0);
  const row = Math.floor(start / ROW_UNITS) + 1;
  return `${row} / ${(start % ROW_UNITS) + 1} / auto / span ${cap.units}`;
}
