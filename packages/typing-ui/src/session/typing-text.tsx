import { memo, useLayoutEffect, useMemo, useRef } from "react";
import { useTyping, useTypingStore } from "../store/typing-store-context";
import { Caret } from "./caret";
import { createTextBlocks } from "./text-blocks";
import { Word, type WordSetting } from "./word";

/** The text of the current run with the state of every character and the caret. */
export function TypingText({ text }: { text: string }) {
  const store = useTypingStore();
  const textRef = useRef<HTMLDivElement>(null);
  const indicateTypos = useTyping((state) => state.prefs.indicateTypos);
  const typingMode = useTyping((state) => state.prefs.typingMode);
  const hideExtraLetters = useTyping((state) => state.prefs.hideExtraLetters);
  // New with every run, also when the same text is typed again.
  const run = useTyping((state) => state.wrongChars);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another run starts on fresh blocks
  const blocks = useMemo(() => createTextBlocks(store, text), [store, text, run]);
  useLayoutEffect(() => blocks.connect(), [blocks]);

  const setting = useMemo<WordSetting>(() => {
    const look = { indicateTypos, typingMode, hideExtraLetters };
    return { store, blocks, unbroken: !text.includes("\n"), look };
  }, [store, blocks, text, indicateTypos, typingMode, hideExtraLetters]);

  const current = useTyping(({ snapshot }) => blocks.chunkAt(snapshot?.caret ?? 0));
  return (
    <>
      <div
        ref={textRef}
        className="wrap-anywhere whitespace-break-spaces transition-transform duration-fast ease-standard"
      >
        {/* Text further on can't move what stands before it, so it is drawn when its turn comes. */}
        {blocks.chunks.slice(0, current + 3).map((words, chunk) => (
          <TextChunk
            // biome-ignore lint/suspicious/noArrayIndexKey: chunks never change places
            key={chunk}
            words={words}
            setting={setting}
            isPast={chunk < current - 1}
          />
        ))}
      </div>
      <Caret textRef={textRef} blocks={blocks} />
    </>
  );
}

interface TextChunkProps {
  words: readonly number[];
  setting: WordSetting;
  /** Long above the window: it keeps its place and is no longer painted. */
  isPast: boolean;
}

const TextChunk = memo(function TextChunk({ words, setting, isPast }: TextChunkProps) {
  return (
    <span className={isPast ? "invisible" : undefined}>
      {words.map((word) => (
        <Word key={word} word={word} setting={setting} />
      ))}
    </span>
  );
});
