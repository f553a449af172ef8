import { useSession } from "@quillfield/app-state";
import { useEffect, useEffectEvent, useState } from "react";
import type { TypingStore } from "./typing-state";

let covered: { target: unknown; typing: TypingStore } | null = null;

/**
 * The typing store that `open` makes for a target, until that is closed or another one follows. A
 * sign-in only covers it: whoever comes back goes on where they were.
 */
export function useOpenedTyping(target: unknown, open: () => TypingStore): TypingStore | null {
  const [store, setStore] = useState<TypingStore | null>(null);
  const openTarget = useEffectEvent(open);
  useEffect(() => {
    const before = covered;
    covered = null;
    const isBack = before !== null && before.target === target;
    if (!isBack) before?.typing.getState().destroy();
    const typing = isBack ? before.typing : openTarget();
    setStore(typing);
    return () => {
      if (useSession.getState().phase === "signed-out") covered = { target, typing };
      else typing.getState().destroy();
    };
  }, [target]);
  return store;
}
