import type { MouseEvent } from "react";

/**
 * For choices made with the pointer: the keyboard stays where it was, so that Enter still starts the
 * run and doesn't press the choice again.
 */
export const keepFocus = (event: MouseEvent): void => event.preventDefault();
