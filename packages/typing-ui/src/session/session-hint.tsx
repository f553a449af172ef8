import { quickRestartLabel } from "../store/keyboard-event";
import { isControlledRun } from "../store/mode-variant";
import { useTyping } from "../store/typing-store-context";

/** Keeps its height when it has nothing to say, so that nothing moves with the first key. */
export function SessionHint() {
  const isArmed = useTyping((state) => state.phase === "armed");
  const isControlled = useTyping(({ config, locked }) => isControlledRun(config.mode, locked));
  const restartKeys = quickRestartLabel(useTyping((state) => state.prefs.quickRestart));
  const restartHint = restartKeys && !isControlled ? `${restartKeys} to restart` : null;
  return (
    <p className="h-6 text-center text-muted-foreground text-sm leading-6">
      {isArmed ? "Start typing — the timer starts with your first keystroke" : restartHint}
    </p>
  );
}
