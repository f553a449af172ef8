/*
 * Draws one word of the text and redraws it when its revision in the blocks grows or its shared
 * setting changes. The revision is just a wake-up call: what to draw is read from the store during
 * the render. Each character is memoized on plain strings and the shared look, so within a redrawn
 * word the unchanged characters are skipped.
 */
import type { CharStatus } from "@quillfield/engine";
import { memo, useCallback, useSyncExternalStore } from "react";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { overflowAt } from "../store/text-position";
import type { TypingStore } from "../store/typing-state";
import type { TextBlocks } from "./text-blocks";

const STATUS_COLOR: Readonly<Record<CharStatus, string>> = {
  untyped: "text-muted-foreground/80",
  correct: "text-foreground",
  incorrect: "text-destructive",
  corrected: "text-signal-amber",
};

export type TypoLook = Pick<TypingUiPrefs, "indicateTypos" | "typingMode" | "hideExtraLetters">;

/** What all words of a text share. */
export interface WordSetting {
  store: TypingStore;
  blocks: TextBlocks;
  /** Keeps the word on one line; off where the text's own line breaks are drawn. */
  unbroken: boolean;
  look: TypoLook;
}

export const Word = memo(function Word({ word, setting }: { word: number; setting: WordSetting }) {
  const { store, blocks, unbroken, look } = setting;
  const subscribe = useCallback(
    (listener: () => void) => blocks.subscribe(word, listener),
    [blocks, word],
  );
  useSyncExternalStore(subscribe, () => blocks.revision(word));
  // Kept stable because React answers a new ref callback by calling the old one with null and the
  // new one with the element, which would unregister and register the word on each redraw.
  const setElement = useCallback(
    (element: HTMLElement | null) => blocks.setElement(word, element),
    [blocks, word],
  );

  const segment = blocks.segments[word];
  if (!segment) return null;
  // A plain read, not a subscription: a store change that raises no revision for this word doesn't
  // redraw it.
  const { snapshot, text, wrongChars } = store.getState();
  const { boundaryIndex } = segment;
  const surplus =
    snapshot && boundaryIndex !== null && !look.hideExtraLetters
      ? overflowAt(snapshot, boundaryIndex)
      : "";

  const drawChar = (index: number, char: string) => {
    const status = snapshot?.statuses[index] ?? "untyped";
    // The wrong key is passed on just while the character counts as incorrect, so a corrected one
    // loses it.
    const wrongKey = status === "incorrect" ? wrongChars.get(index) : undefined;
    return <Char key={index} char={char} status={status} wrongKey={wrongKey} look={look} />;
  };

  // The blocks find a character by its position among this span's children, so each must stay
  // exactly one element, with the boundary last. In a word starting at index 12, index 14 is the
  // third child.
  return (
    <span ref={setElement} className={unbroken ? "inline-block max-w-full" : undefined}>
      {segment.chars.map(({ index, char }) => drawChar(index, char))}
      {surplus && <span className="text-destructive/60">{surplus}</span>}
      {boundaryIndex !== null &&
        (unbroken ? <span> </span> : drawChar(boundaryIndex, text?.charAt(boundaryIndex) ?? ""))}
    </span>
  );
});

interface CharProps {
  char: string;
  status: CharStatus;
  wrongKey: string | undefined;
  look: TypoLook;
}

const Char = memo(function Char({ char, status, wrongKey, look }: CharProps) {
  const { indicateTypos, typingMode } = look;
  const color = STATUS_COLOR[status];
  // The sign of a line break takes no room, so that the caret and the lines stay where they are.
  if (char === "\n") {
    return (
      <span className={`${color} before:absolute before:opacity-40 before:content-['↵']`}>
        {char}
      </span>
    );
  }
  if (wrongKey === undefined || indicateTypos === "off")
    return <span className={color}>{char}</span>;
  if (indicateTypos === "replace") return <span className={color}>{wrongKey}</span>;
  // With "e" expected and "r" typed, "replace" has already drawn "r"; here typewriter mode draws
  // "e" with a small "r" over it, and other modes just a coloured "e".
  if (typingMode !== "typewriter") return <span className={color}>{char}</span>;
  return (
    <span className={`relative ${color}`}>
      {char}
      <span
        aria-hidden="true"
        className="pointer-events-none absolute inset-x-0 top-0 select-none text-center text-[0.4em] text-destructive/70 leading-none"
      >
        {wrongKey}
      </span>
    </span>
  );
});
