import { cn } from "@quillfield/design-system";
import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from "react";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { overflowAt } from "../store/text-position";
import { useTyping } from "../store/typing-store-context";
import { CARET_SMOOTHNESS_MS } from "./caret-smoothness";
import type { TextBlocks } from "./text-blocks";

const SHAPES: Readonly<Record<Exclude<TypingUiPrefs["caretStyle"], "off">, string>> = {
  line: "w-0.5 bg-current",
  block: "w-[0.6em] bg-current/60",
  outline: "w-[0.6em] border-2 border-current",
  underline: "w-[0.6em] border-current border-b-2",
};

/**
 * Stands at the next character, and keeps that character's line near the top of the text's window.
 * Both are placed before the frame that shows the key is painted.
 */
export function Caret({
  textRef,
  blocks,
}: {
  textRef: RefObject<HTMLElement | null>;
  blocks: TextBlocks;
}) {
  const trackRef = useRef<HTMLDivElement>(null);
  const caretRef = useRef<HTMLDivElement>(null);
  const prefs = useTyping((state) => state.prefs);
  const isArmed = useTyping((state) => state.phase === "armed");
  const index = useTyping((state) => state.snapshot?.caret ?? 0);
  const surplus = useTyping(({ snapshot }) =>
    snapshot ? overflowAt(snapshot, snapshot.caret).length : 0,
  );

  const place = useEffectEvent(() => {
    const text = textRef.current;
    const char = blocks.elementAt(index);
    if (!text || !char) return;
    // Both boxes move together while the text scrolls, so their difference is right at any moment.
    const textBox = text.getBoundingClientRect();
    const charBox = char.getBoundingClientRect();
    const top = charBox.top - textBox.top;
    const scroll = `translateY(${-Math.max(0, top - charBox.height)}px)`;
    text.style.transform = scroll;
    if (trackRef.current) trackRef.current.style.transform = scroll;
    if (!caretRef.current) return;
    caretRef.current.style.transform = `translate(${charBox.left - textBox.left}px, ${top}px)`;
    caretRef.current.style.height = `${charBox.height}px`;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these moves the character
  useLayoutEffect(() => place(), [blocks, index, surplus, prefs]);

  useLayoutEffect(() => {
    const text = textRef.current;
    if (!text || typeof ResizeObserver === "undefined") return;
    const observer = new ResizeObserver(() => place());
    observer.observe(text);
    return () => observer.disconnect();
  }, [textRef]);

  const { caretStyle, caretSmoothness } = prefs;
  return (
    // Beside the text rather than in it: a moving caret would have the browser visit every word.
    <div
      ref={trackRef}
      aria-hidden="true"
      className="pointer-events-none absolute top-0 left-0 transition-transform duration-fast ease-standard"
    >
      {caretStyle !== "off" && (
        <div
          ref={caretRef}
          className={cn(
            "text-primary transition-transform ease-[ease]",
            SHAPES[caretStyle],
            isArmed && "animate-pulse",
          )}
          style={{ transitionDuration: `${CARET_SMOOTHNESS_MS[caretSmoothness]}ms` }}
        />
      )}
    </div>
  );
}
