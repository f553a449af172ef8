import { quickRestartLabel } from "../store/keyboard-event";
import { isControlledRun } from "../store/mode-variant";
import { awaitedAfterRefusal } from "../store/text-position";
import { useTyping } from "../store/typing-store-context";

/** There is nothing to take back: a Backspace would remove a good character. */
export const KEY_NOT_TAKEN = "That key was not taken. Go on with the right one.";

/** Keeps its height when it has nothing to say, so that nothing moves with the first key. */
export function SessionHint() {
  const isArmed = useTyping((state) => state.phase === "armed");
  const isControlled = useTyping(({ config, locked }) => isControlledRun(config.mode, locked));
  const restartKeys = quickRestartLabel(useTyping((state) => state.prefs.quickRestart));
  const wasRefused = useTyping((state) => awaitedAfterRefusal(state) !== null);
  const restartHint = restartKeys && !isControlled ? `${restartKeys} to restart` : null;
  return (
    <p className="h-6 text-center text-muted-foreground text-sm leading-6">
      {isArmed && "Start typing — the timer starts with your first keystroke"}
      {!isArmed && (wasRefused ? KEY_NOT_TAKEN : restartHint)}
    </p>
  );
}
