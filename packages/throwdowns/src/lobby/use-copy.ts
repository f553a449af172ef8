import { copyText } from "@quillfield/app-state";
import { useEffect, useRef, useState } from "react";

const FEEDBACK_MS = 1_500;

/** Copies texts and says for a moment what became of it. `copied` is the key of the copied one. */
export function useCopy<Key extends string>() {
  const [outcome, setOutcome] = useState<Key | "failed" | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  async function copy(key: Key, text: string) {
    const isCopied = await copyText(text);
    clearTimeout(timer.current);
    setOutcome(isCopied ? key : "failed");
    timer.current = setTimeout(() => setOutcome(null), FEEDBACK_MS);
  }

  return { copied: outcome, hasFailed: outcome === "failed", copy };
}
