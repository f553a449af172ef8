import { flushSync } from "react-dom";

/** Applies a change of what is shown and fades from the old view to the new one, where possible. */
export function withViewTransition(update: () => void): void {
  if (!document.startViewTransition) {
    update();
    return;
  }
  // The new view is captured as soon as the callback returns, so it must be drawn by then.
  const transition = document.startViewTransition(() => flushSync(update));
  // A newer transition cuts this one short; the update itself has happened all the same.
  transition.ready.catch(() => {});
}
