import { useEffect, useRef } from "react";
import { awaitedAfterRefusal } from "../store/text-position";
import type { TypingState } from "../store/typing-state";
import { useTyping, useTypingStore } from "../store/typing-store-context";
import { keyName } from "./key-name";

/** Long enough to be heard between two words, and for what was typed meanwhile to be summed up. */
const MISTAKE_PAUSE_MS = 2_000;

/** For whoever hears the text: all of it in one piece, and what went wrong while it is typed. */
export function SpokenText({ id }: { id: string }) {
  const text = useTyping((state) => state.text);
  const mistakes = useRef<HTMLSpanElement>(null);
  const store = useTypingStore();

  // Written past React: a run draws nothing anew for it.
  useEffect(() => {
    let mistake: string | null = null;
    let last = "";
    let count = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;

    function tell() {
      timer = undefined;
      if (count === 0 || !mistakes.current) return;
      mistakes.current.textContent = count === 1 ? last : `${count} mistakes, the last: ${last}`;
      count = 0;
      timer = setTimeout(tell, MISTAKE_PAUSE_MS);
    }

    const unsubscribe = store.subscribe((state, before) => {
      const { lastPress } = state;
      if (lastPress !== before.lastPress) {
        mistake = lastPress && !lastPress.correct ? describeMistake(lastPress.key, before) : null;
      } else if (mistake !== null) {
        // Scored now: whoever hears it has to know whether there is something to delete.
        last = awaitedAfterRefusal(state) === null ? mistake : `${mistake}, not taken`;
        mistake = null;
        count += 1;
        if (timer === undefined) tell();
      }
    });
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [store]);

  return (
    <>
      <span id={id} className="sr-only">
        {text}
      </span>
      {/* A box of its own: a mistake lays out no long text anew. */}
      <span ref={mistakes} role="status" className="sr-only" />
    </>
  );
}

function describeMistake(typed: string, { text, snapshot }: TypingState): string {
  const expected = text?.charAt(snapshot?.caret ?? 0);
  return expected ? `${keyName(typed)} instead of ${keyName(expected)}` : keyName(typed);
}
