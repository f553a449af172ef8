import type { KeyboardEvent } from "react";

const STEPS: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

/**
 * The arrow keys of a radio group whose radios are buttons: they choose the next or the previous
 * one. Only the checked radio belongs in the tab order.
 */
export function handleRadioKeys(event: KeyboardEvent<HTMLElement>): void {
  const step = STEPS[event.key];
  if (!step) return;
  const radios = [
    ...event.currentTarget.querySelectorAll<HTMLElement>("[role='radio']:not(:disabled)"),
  ];
  const index = radios.findIndex((radio) => radio.contains(document.activeElement));
  if (index < 0) return;
  event.preventDefault();
  const next = radios[(index + step + radios.length) % radios.length];
  next?.focus();
  next?.click();
}
