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
    let frame = 0;
    const painted = new MessageChannel();
    painted.port1.onmessage = () => {
      frame = 0;
      setState(store.getState());
    };
    const follow = () => {
      frame ||= requestAnimationFrame(() => painted.port2.postMessage(null));
    };
    follow();
    const stop = store.subscribe(follow);
    return () => {
      stop();
      cancelAnimationFrame(frame);
      painted.port1.close();
    };
  }, [store]);
  return state;
}
