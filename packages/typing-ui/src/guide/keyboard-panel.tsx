/*
 * Opens and closes the keyboard guide, and feeds it from the typing store. The visibility switch
 * is read directly and drives the reveal phases, while the keys and the legend follow a copy of
 * the state taken after paint, so drawing them doesn't delay a typed character.
 */
import { cn } from "@quillfield/design-system";
import { fingerForChar } from "../keyboard/char-index";
import { useTyping } from "../store/typing-store-context";
import { FingerLegend } from "./finger-legend";
import { LiveKeyboard } from "./live-keyboard";
import { HIDE_MS, REVEAL_MS, useReveal } from "./use-reveal";
import { useStateAfterPaint } from "./use-state-after-paint";

/** The keyboard guide under the running text, opened and closed by the toolbar's switch. */
export function KeyboardPanel() {
  const { mounted, expanded, clipped } = useReveal(useTyping((state) => state.keyboardVisible));
  // Unmounting while hidden also ends the store subscription that `Guide` holds.
  if (!mounted) return null;
  return (
    // A grid row of 1fr is as high as its content, whatever the window makes of it.
    <div
      inert={!expanded}
      className={cn(
        "grid shrink-0 transition-[grid-template-rows,opacity]",
        expanded
          ? "grid-rows-[1fr] ease-[cubic-bezier(0.16,1,0.3,1)]"
          : "grid-rows-[0fr] opacity-0 ease-[cubic-bezier(0.4,0,1,1)]",
      )}
      style={{ transitionDuration: `${expanded ? REVEAL_MS : HIDE_MS}ms` }}
    >
      <div className={cn("min-h-0", clipped && "overflow-hidden")}>
        <Guide />
      </div>
    </div>
  );
}

function Guide() {
  const { keyboardView: layout, lastPress, text, snapshot } = useStateAfterPaint();
  // With the text "cat" and the caret at 1 this is "a". At the end of the text `charAt` gives an
  // empty string, which `||` turns into null, so no key or finger is marked.
  const nextChar = text?.charAt(snapshot?.caret ?? 0) || null;
  return (
    <div className="pt-10 pb-16 [@media(max-height:860px)]:pt-7 [@media(max-height:860px)]:pb-3">
      <div className="mx-auto w-[min(100%,calc(48rem*var(--guide-scale,1)))]">
        <LiveKeyboard layout={layout} nextChar={nextChar} lastPress={lastPress} />
      </div>
      <div className="pt-5">
        <FingerLegend activeFinger={nextChar === null ? null : fingerForChar(nextChar, layout)} />
      </div>
    </div>
  );
}
