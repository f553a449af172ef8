/** A ref for the control that a new step asks for, so that the keyboard can go on from there. */
export const takeFocus = (element: HTMLElement | null): void => element?.focus();
