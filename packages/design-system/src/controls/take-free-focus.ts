/**
 * A ref for what takes the place of the control just used, so that the keyboard can go on from
 * there. It leaves the focus alone where something else has it.
 */
export function takeFreeFocus(element: HTMLElement | null): void {
  if (document.activeElement === document.body) element?.focus();
}
