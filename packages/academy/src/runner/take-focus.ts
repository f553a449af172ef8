/** A ref for the control that a new step asks for, so that the keyboard can go on from there. */
export const takeFocus = (element: HTMLElement | null): void => element?.focus();

/** The same, unless something else has the focus already. */
export function takeFreeFocus(element: HTMLElement | null): void {
  if (document.activeElement === document.body) element?.focus();
}
