import type { KeyboardEvent } from "react";

const STEPS: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

/** Moves the focus to the radio that an arrow key leads to, and answers it; nothing is chosen. */
export function moveRadioFocus(event: KeyboardEvent<HTMLElement>): HTMLElement | undefined {
  const step = STEPS[event.key];
  if (!step) return;
  const radios = [
    ...event.currentTarget.querySelectorAll<HTMLElement>(
      ":is([role='radio'], [type='radio']):not(:disabled)",
    ),
  ];
  const index = radios.findIndex((radio) => radio.contains(document.activeElement));
  if (index < 0) return;
  event.preventDefault();
  const next = radios[(index + step + radios.length) % radios.length];
  next?.focus();
  return next;
}

/**
 * The arrow keys of a radio group whose radios are buttons: they choose the next or the previous
 * one. Only the checked radio belongs in the tab order.
 */
export const handleRadioKeys = (event: KeyboardEvent<HTMLElement>): void =>
  moveRadioFocus(event)?.click();
