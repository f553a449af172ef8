import { createContext, useContext } from "react";

const PageScroll = createContext<HTMLElement | null>(null);

/** Hands down the shell's scrolling pane. */
export const PageScrollProvider = PageScroll.Provider;

/** The pane that scrolls the screen; null until it is there. */
export const usePageScroll = (): HTMLElement | null => useContext(PageScroll);
