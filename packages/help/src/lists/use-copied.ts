import { useEffect, useState } from "react";

const CONFIRMED_MS = 2_000;

/** Copies with `onCopy`, confirms it for two seconds, and remembers a failure until it succeeds. */
export function useCopied(onCopy: () => Promise<boolean>) {
  const [outcome, setOutcome] = useState<"copied" | "failed" | null>(null);
  useEffect(() => {
    if (outcome !== "copied") return;
    const timer = setTimeout(() => setOutcome(null), CONFIRMED_MS);
    return () => clearTimeout(timer);
  }, [outcome]);
  return { outcome, copy: async () => setOutcome((await onCopy()) ? "copied" : "failed") };
}
