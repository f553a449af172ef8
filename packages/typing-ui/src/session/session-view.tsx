import { cn } from "@quillfield/design-system";
import { type CSSProperties, useEffect, useRef } from "react";
import { KeyboardPanel } from "../guide/keyboard-panel";
import { useTyping, useTypingStore } from "../store/typing-store-context";
import { LiveStats, type RunTarget } from "./live-stats";
import { SessionHeader } from "./session-header";
import { SessionHint } from "./session-hint";
import { type SessionScale, sessionScale } from "./session-scale";
import { TypingInput } from "./typing-input";
import { TypingText } from "./typing-text";
import { useColumnSize } from "./use-column-size";

/** The running surface of every typing screen, from the loaded text to the last key. */
export function SessionView({ target }: { target?: RunTarget | undefined }) {
  const columnRef = useRef<HTMLDivElement>(null);
  const store = useTypingStore();
  // The sign-in takes the place of a run that goes on afterwards.
  useEffect(() => store.getState().pause, [store]);
  const prefs = useTyping((state) => state.prefs);
  const scale = sessionScale(useColumnSize(columnRef), prefs);
  return (
    <div
      ref={columnRef}
      className="flex min-h-0 flex-1 flex-col overflow-y-auto px-6"
      style={{ "--guide-scale": scale.guide } as CSSProperties}
    >
      <div className="flex flex-1 flex-col items-center justify-center gap-6 py-6">
        <SessionHeader />
        <LiveStats target={target} />
        <TextWindow scale={scale} />
        <SessionHint />
      </div>
      <KeyboardPanel />
    </div>
  );
}

/** Five lines of the text, with the input that types them. */
function TextWindow({ scale }: { scale: SessionScale }) {
  const inputRef = useRef<HTMLInputElement>(null);
  const text = useTyping((state) => (state.snapshot ? state.text : null));
  const isFocused = useTyping((state) => state.focused);
  const lineHeight = useTyping((state) => state.prefs.typingLineHeight);
  const letterSpacing = useTyping((state) => state.prefs.typingLetterSpacing);
  if (text === null) return null;
  const focus = () => inputRef.current?.focus({ preventScroll: true });
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a shortcut for the pointer; the keyboard reaches the input itself
    <div
      className="relative shrink-0 cursor-text overflow-hidden font-semibold font-typing [font-variant-ligatures:none]"
      style={{
        width: scale.textWidth,
        height: `${5 * lineHeight}em`,
        fontSize: scale.fontSize,
        lineHeight,
        letterSpacing: `${letterSpacing}em`,
      }}
      onMouseDown={(event) => {
        // A press on the text would take the focus away first and flash the unfocused look.
        event.preventDefault();
        focus();
      }}
    >
      <TypingInput ref={inputRef} />
      {/* A node for each letter: the input has the text in one piece. */}
      <div
        aria-hidden="true"
        className={cn("typed-text", !isFocused && "select-none opacity-40 blur-[3px]")}
      >
        <TypingText text={text} />
      </div>
      {!isFocused && (
        <button
          type="button"
          className="absolute inset-0 font-medium font-sans text-base text-foreground tracking-normal"
          onClick={focus}
        >
          <span className="rounded-full border bg-background px-5 py-2.5">Click to refocus</span>
        </button>
      )}
    </div>
  );
}
