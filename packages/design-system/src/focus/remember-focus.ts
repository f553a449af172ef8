import { focusHeading } from "./focus-heading";
import { isBehindFocus } from "./is-behind-focus";

const CONTROLS = "a[href], button, input, select, textarea, [tabindex='0']";
const ITEM = "li, tr, article";

/**
 * Answers how to give the focus back to what has it now. Should that have gone, as a deleted row
 * does, its neighbour takes its place; and when a whole view gave way to another, the heading of
 * what came instead.
 */
export function rememberFocus(): () => void {
  const focused = document.activeElement;
  const path: { node: Element; parent: Element; index: number }[] = [];
  for (let node = focused; node?.parentElement; node = node.parentElement) {
    const parent = node.parentElement;
    path.push({ node, parent, index: [...parent.children].indexOf(node) });
  }

  return () => {
    if (takesFocus(focused)) return;
    const gap = path.find(({ parent }) => parent.isConnected);
    if (!focused || !gap) {
      const main = document.querySelector("main");
      return void ((main && focusHeading(main)) || focusHeading(document.body));
    }
    const { node, parent, index } = gap;
    if (!node.isConnected && node.matches(ITEM)) {
      const place = [...node.querySelectorAll(CONTROLS)].indexOf(focused);
      const neighbour = parent.children[index] ?? parent.lastElementChild;
      const controls = neighbour?.matches(ITEM) ? neighbour.querySelectorAll(CONTROLS) : [];
      if (takesFocus(controls[place]) || takesFocus(controls[0])) return;
    }
    for (let view: Element | null = parent; view; view = view.parentElement) {
      if (focusHeading(view)) return;
    }
  };
}

/** Anything but the page's body, which has the focus when nothing else has. */
function takesFocus(element: Element | null | undefined): boolean {
  if (!(element instanceof HTMLElement) || element === document.body) return false;
  if (isBehindFocus(element)) return false;
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}
