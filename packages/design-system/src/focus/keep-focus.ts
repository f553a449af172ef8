import { rememberFocus } from "./remember-focus";

/**
 * Whatever has the focus may go: a deleted row, a view that gives way to the next, a button while
 * it is busy. The focus would fall to the page's body, and the keyboard start again at the window's
 * first control. This gives it back, unless something else takes it. Answers how to stop.
 */
export function keepFocus(): () => void {
  let focused: Element | null = null;
  let giveBack = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;

  const isFree = () => document.activeElement === document.body;
  const remember = () => {
    focused = document.activeElement;
    giveBack = rememberFocus();
  };

  const observer = new MutationObserver((records) => {
    // What a key changes in a run comes this far and no further.
    if (!isFree() || !focused) return;
    const isBack = records.some(({ type, target }) => type === "attributes" && target === focused);
    // Whoever presses beside a control leaves it on purpose.
    if (focused.isConnected && (!isBack || focused.matches(":disabled"))) return;
    // A dialog that closes gives the focus back by itself, a moment later.
    clearTimeout(timer);
    timer = setTimeout(() => isFree() && giveBack());
  });

  document.addEventListener("focusin", remember);
  observer.observe(document.body, {
    childList: true,
    subtree: true,
    attributeFilter: ["disabled"],
  });
  return () => {
    document.removeEventListener("focusin", remember);
    observer.disconnect();
    clearTimeout(timer);
  };
}
