/*
 * Plays the stored caret style and smoothness over a sample word. An interval advances the
 * position, a layout effect turns it into a pixel offset measured from the letters, and a CSS
 * transition glides the caret there.
 */
import { usePreferences } from "@quillfield/app-state";
import { cn } from "@quillfield/design-system";
import { CARET_SMOOTHNESS_MS } from "@quillfield/typing-ui";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { CARET_GLYPH } from "./caret-glyphs";

const SAMPLE = [..."keystroke"];
const STEP_MS = 450;

/** The caret as it is set, on its way through a word. */
export function CaretPreview() {
  const caretStyle = usePreferences((state) => state.caretStyle);
  const caretSmoothness = usePreferences((state) => state.caretSmoothness);
  const [position, setPosition] = useState(0);
  const [left, setLeft] = useState(0);
  const word = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    // The nine letters give ten positions, 0 to 9, where 9 lies behind the last letter. The
    // remainder then leads back to 0, so a round takes 4.5 seconds.
    const timer = setInterval(
      () => setPosition((current) => (current + 1) % (SAMPLE.length + 1)),
      STEP_MS,
    );
    return () => clearInterval(timer);
  }, []);

  // Measured before the browser paints, so a new position is never painted with the old offset.
  useLayoutEffect(() => {
    const letters = word.current?.children;
    const letter = letters?.[Math.min(position, SAMPLE.length - 1)];
    if (!(letter instanceof HTMLElement)) return;
    // Position 9 has no letter of its own: the last one is measured and its width added. Offsets
    // count from the relative div, in which the caret is placed too.
    setLeft(letter.offsetLeft + (position === SAMPLE.length ? letter.offsetWidth : 0));
  }, [position]);

  return (
    <div
      aria-hidden="true"
      className="grid h-32 place-items-center rounded-lg border bg-card font-typing text-3xl"
    >
      <div className="relative">
        <span ref={word}>
          {SAMPLE.map((letter, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the word never changes.
            <span key={index}>{letter}</span>
          ))}
        </span>
        {caretStyle !== "off" && (
          <span
            className={cn(
              "absolute text-primary ease-out",
              caretStyle === "block" ? "animate-pulse-ink" : "animate-pulse",
              CARET_GLYPH[caretStyle],
            )}
            style={{
              left,
              transitionProperty: "left",
              transitionDuration: `${CARET_SMOOTHNESS_MS[caretSmoothness]}ms`,
            }}
          >
            {caretStyle === "block" && (
              <span className="block text-background">{SAMPLE[position]}</span>
            )}
          </span>
        )}
      </div>
    </div>
  );
}
