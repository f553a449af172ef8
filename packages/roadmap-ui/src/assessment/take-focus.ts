/** The ref of the control that a new view leads on with, for whoever is at the keyboard. */
export const takeFocus = (control: HTMLElement | null) => control?.focus({ preventScroll: true });
