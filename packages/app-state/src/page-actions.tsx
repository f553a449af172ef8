import { createContext, type ReactNode, useContext } from "react";
import { createPortal } from "react-dom";

const PageActionsSlot = createContext<Element | null>(null);

/** Hands down the element of the shell's row of page actions. */
export const PageActionsSlotProvider = PageActionsSlot.Provider;

/** A screen's toolbar: shown in the shell's row, and not at all outside the shell. */
export function PageActions({ children }: { children?: ReactNode }) {
  const slot = useContext(PageActionsSlot);
  return slot && createPortal(children, slot);
}
