import { isPrintableChar } from "@quillfield/engine";
import {
  type CompositionEvent,
  type InputEvent,
  type KeyboardEvent,
  type RefObject,
  useId,
  useLayoutEffect,
  useRef,
} from "react";
import { isQuickRestartChord, isTypingKeystroke } from "../store/keyboard-event";
import { isControlledRun } from "../store/mode-variant";
import { useTypingStore } from "../store/typing-store-context";
import { SpokenText } from "./spoken-text";

/** The key code of whatever an input method has taken. */
const INPUT_METHOD_KEY = 229;
const NAMED_KEYS = new Set(["Backspace", "Enter", "Tab", "Escape"]);

interface TypingInputProps {
  ref: RefObject<HTMLInputElement | null>;
  label?: string;
  className?: string;
  /** The keys taken besides characters; any other keeps its meaning for the page. */
  namedKeys?: ReadonlySet<string>;
  /** Called with each key or text before the run takes it. */
  onPress?: (keyOrText: string) => void;
}

/**
 * Takes the keyboard for the running session. Keys go to the store by keydown; only what no keydown
 * carries (accents and other text of input methods) is read from the field, which stays empty.
 */
export function TypingInput({
  ref,
  label = "Typing input",
  className = "top-0 left-0 size-px",
  namedKeys = NAMED_KEYS,
  onPress,
}: TypingInputProps) {
  const store = useTypingStore();
  const textId = useId();
  const lastPressed = useRef("");
  const followsDeadKey = useRef(false);

  // Before the first paint, so that the text never flashes its unfocused look.
  useLayoutEffect(() => ref.current?.focus({ preventScroll: true }), [ref]);

  function handleKeyDown(event: KeyboardEvent<HTMLInputElement>) {
    const { key, nativeEvent } = event;
    if (!nativeEvent.repeat) lastPressed.current = nativeEvent.code;
    // A key held since before this run, such as the Enter that started it, types nothing.
    else if (lastPressed.current !== nativeEvent.code) return event.preventDefault();

    const { config, locked, prefs, handleKey, restart } = store.getState();
    const isFree = !isControlledRun(config.mode, locked);
    if (isFree && isQuickRestartChord(nativeEvent, prefs.quickRestart)) {
      event.preventDefault();
      void restart();
      return;
    }
    // The key that opens a composition comes before it, on some platforms under its own name.
    if (nativeEvent.isComposing || nativeEvent.keyCode === INPUT_METHOD_KEY) return;
    if (key === "Dead") followsDeadKey.current = true;
    else if (followsDeadKey.current && isPrintableChar(key)) {
      // Its event names this key alone, not what the two make together.
      followsDeadKey.current = false;
      return;
    }
    if (isPrintableChar(key)) {
      if (!isTypingKeystroke(nativeEvent)) return;
    } else if (!namedKeys.has(key) || event.metaKey || event.ctrlKey || event.altKey) {
      return;
    }
    // Escape goes on to the host, which may close on it.
    if (key !== "Escape") event.preventDefault();
    onPress?.(key);
    handleKey(key);
  }

  function takeText(text: string) {
    onPress?.(text);
    store.getState().handleComposition(text);
  }

  function handleCompositionEnd(event: CompositionEvent<HTMLInputElement>) {
    event.currentTarget.value = "";
    if (event.data) takeText(event.data);
  }

  function handleInput(event: InputEvent<HTMLInputElement>) {
    const { isComposing, inputType, data } = event.nativeEvent;
    // Emptying the field during a composition would break it off.
    if (isComposing) return;
    event.currentTarget.value = "";
    // Some platforms commit dead keys and picked characters without a composition.
    if (inputType === "insertText" && data) takeText(data);
  }

  return (
    <>
      <input
        ref={ref}
        aria-label={label}
        aria-describedby={textId}
        autoCapitalize="off"
        autoComplete="off"
        autoCorrect="off"
        spellCheck={false}
        className={`absolute opacity-0 ${className}`}
        onKeyDown={handleKeyDown}
        onCompositionEnd={handleCompositionEnd}
        onInput={handleInput}
        onFocus={() => store.getState().setFocused(true)}
        onBlur={() => store.getState().setFocused(false)}
      />
      <SpokenText id={textId} />
    </>
  );
}
