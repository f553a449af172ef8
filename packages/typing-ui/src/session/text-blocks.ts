import type { TypingStore } from "../store/typing-state";
import { segmentWords, type WordSegment } from "./segment-words";

/** About ten lines of text: with the two chunks after it, more than the window ever shows. */
const CHUNK_CHARACTERS = 400;

/**
 * The words of one run's text as they are drawn. Each word hears only of the inputs that touched
 * it, so that a key costs the same in a short text and in a long one.
 */
export interface TextBlocks {
  segments: readonly WordSegment[];
  /** The words in stretches of similar length, so that a long text is drawn where it shows. */
  chunks: readonly (readonly number[])[];
  /** The chunk that holds an index of the text. */
  chunkAt(index: number): number;
  connect(): () => void;
  subscribe(word: number, listener: () => void): () => void;
  /** Grows whenever an input touched the word. */
  revision(word: number): number;
  setElement(word: number, element: HTMLElement | null): void;
  /** The drawn character at an index of the text. */
  elementAt(index: number): Element | null;
}

export function createTextBlocks(store: TypingStore, text: string): TextBlocks {
  const segments = segmentWords(text);
  const wordAt: number[] = [];
  segments.forEach(({ chars, boundaryIndex }, word) => {
    for (const { index } of chars) wordAt[index] = word;
    if (boundaryIndex !== null) wordAt[boundaryIndex] = word;
  });
  const chunkAt = (index: number) => Math.floor(index / CHUNK_CHARACTERS);
  const chunks = Array.from({ length: chunkAt(text.length) + 1 }, (): number[] => []);
  segments.forEach(({ chars, boundaryIndex }, word) => {
    const chunk = chunkAt(chars[0]?.index ?? boundaryIndex ?? text.length);
    chunks[chunk]?.push(word);
  });
  const revisions = segments.map(() => 0);
  const listeners = new Map<number, () => void>();
  const elements = new Map<number, HTMLElement>();

  function touch(fromCaret: number, toCaret: number) {
    const lastWord = segments.length - 1;
    const first = wordAt[Math.min(fromCaret, toCaret)] ?? lastWord;
    const last = wordAt[Math.max(fromCaret, toCaret)] ?? lastWord;
    for (let word = first; word <= last; word += 1) {
      revisions[word] = (revisions[word] ?? 0) + 1;
      listeners.get(word)?.();
    }
  }

  return {
    segments,
    chunks,
    chunkAt,
    connect: () =>
      store.subscribe(({ snapshot }, { snapshot: before }) => {
        // What an input changed lies between the carets before and after it.
        if (snapshot && before && snapshot !== before) touch(before.caret, snapshot.caret);
      }),
    subscribe(word, listener) {
      listeners.set(word, listener);
      return () => listeners.delete(word);
    },
    revision: (word) => revisions[word] ?? 0,
    setElement(word, element) {
      if (element) elements.set(word, element);
      else elements.delete(word);
    },
    elementAt(index) {
      const word = wordAt[index];
      const segment = word === undefined ? undefined : segments[word];
      const element = word === undefined ? undefined : elements.get(word);
      if (!segment || !element) return null;
      // Surplus letters stand between the word's characters and its boundary, which comes last.
      if (index === segment.boundaryIndex) return element.lastElementChild;
      return element.children[index - (segment.chars[0]?.index ?? index)] ?? null;
    },
  };
}
