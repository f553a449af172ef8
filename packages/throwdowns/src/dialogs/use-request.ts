import { canReachService } from "@quillfield/app-state";
import { useEffect, useRef, useState } from "react";

const AWAY = "The service can't be reached. Check your connection and try again.";

/** What a dialog asks for, once at a time, and the line that tells of its failure. */
export function useRequest() {
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  /** False or null answers, and no answer, are failures. */
  async function send<Answer>(
    ask: () => Promise<Answer>,
    { failure, onDone }: { failure: string; onDone: (answer: NonNullable<Answer>) => void },
  ): Promise<void> {
    setBusy(true);
    setError(null);
    const answer = await ask().catch(() => null);
    const isAway = !answer && !(await canReachService());
    // Whoever has closed the dialog meanwhile is elsewhere by now.
    if (!isOpen.current) return;
    setBusy(false);
    if (answer) onDone(answer);
    else setError(isAway ? AWAY : failure);
  }

  return { busy, error, send };
}
