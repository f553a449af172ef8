import { cn } from "@quillfield/design-system";
import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from "react";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { awaitedAfterRefusal, overflowAt } from "../store/text-position";
import { useTyping } from "../store/typing-store-context";
import { CARET_SMOOTHNESS_MS } from "./caret-smoothness";
import { keyName } from "./key-name";
import type { TextBlocks } from "./text-blocks";

const SHAPES: Readonly<Record<TypingUiPrefs["caretStyle"], string>> = {
  off: "",
  line: "w-0.5 bg-current",
  // The sign of a line break is wider than a letter.
  block: "w-max min-w-[0.6em] bg-current",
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
    caretRef.current.style.setProperty("--room", `${textBox.right - charBox.left}px`);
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
  const pulse = caretStyle === "block" ? "animate-pulse-ink" : "animate-pulse";
  return (
    // Beside the text rather than in it: a moving caret would have the browser visit every word.
    <div
      ref={trackRef}
      aria-hidden="true"
      className="pointer-events-none absolute top-0 left-0 transition-transform duration-fast ease-standard"
    >
      <div
        ref={caretRef}
        className="text-primary transition-transform ease-[ease]"
        style={{ transitionDuration: `${CARET_SMOOTHNESS_MS[caretSmoothness]}ms` }}
      >
        <div className={cn("h-full", SHAPES[caretStyle], isArmed && pulse)}>
          {caretStyle === "block" && <CoveredCharacter />}
        </div>
        <AwaitedKey />
      </div>
    </div>
  );
}

/** The character that the block stands on, drawn once more to be read on its colour. */
function CoveredCharacter() {
  const isWrong = useTyping(({ snapshot }) => snapshot?.statuses[snapshot.caret] === "incorrect");
  const character = useTyping(({ text, snapshot, wrongChars, prefs }) => {
    const index = snapshot?.caret ?? 0;
    const wrongKey = prefs.indicateTypos === "replace" && snapshot?.statuses[index] === "incorrect";
    return (wrongKey && wrongChars.get(index)) || text?.charAt(index);
  });
  return (
    <span
      className={cn(
        "block h-full leading-[normal]",
        isWrong ? "bg-destructive text-destructive-foreground" : "text-background",
      )}
    >
      {character === "\n" ? "↵" : character}
    </span>
  );
}

/** Names the key to press below the caret when another one was not taken: nothing else has moved. */
export function AwaitedKey() {
  const awaited = useTyping(awaitedAfterRefusal);
  if (awaited === null) return null;
  return (
    <span
      aria-hidden="true"
      // Whole also at the end of a line, which has less room than it needs.
      className="absolute top-full left-0 translate-x-[min(0px,calc(var(--room,100%)-100%))] rounded-sm border border-transparent bg-destructive px-1 font-sans text-[max(0.36em,0.7rem)] text-destructive-foreground leading-tight tracking-normal transition-opacity duration-fast starting:opacity-0"
    >
      {keyName(awaited)}
    </span>
  );
}
