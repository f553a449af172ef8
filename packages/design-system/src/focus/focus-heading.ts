import { isBehindFocus } from "./is-behind-focus";

const LEVELS = ["h1", "h2", "h3", "h4"];

/**
 * Moves the focus to the main heading of what is shown, so that it is read out and the keyboard
 * goes on from there. Answers whether there was one. Behind an open dialog nothing is focused.
 */
export function focusHeading(view: ParentNode): boolean {
  if (isBehindFocus(view)) return false;
  for (const level of LEVELS) {
    for (const heading of view.querySelectorAll<HTMLElement>(level)) {
      if (heading.closest("[inert], [aria-hidden=true]")) continue;
      if (!heading.hasAttribute("tabindex")) heading.tabIndex = -1;
      heading.focus({ preventScroll: true });
      if (document.activeElement === heading) return true;
    }
  }
  return false;
}
