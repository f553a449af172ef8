import { afterPaint } from "@quillfield/design-system";
import { useEffect, useState } from "react";
import type { TypingState } from "../store/typing-state";
import { useTypingStore } from "../store/typing-store-context";

/**
 * The typing store's state as it was when the last frame had been drawn. What follows it never
 * holds up the frame that shows a typed character.
 */
export function useStateAfterPaint(): TypingState {
  const store = useTypingStore();
  const [state, setState] = useState(store.getState);
  useEffect(() => {
    let cancel: (() => void) | null = null;
    const follow = () => {
      cancel ??= afterPaint(() => {
        cancel = null;
        setState(store.getState());
      });
    };
    follow();
    const stop = store.subscribe(follow);
    return () => {
      stop();
      cancel?.();
    };
  }, [store]);
  return state;
}
