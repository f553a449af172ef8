/*
 * Hands one typing store down the React tree and lets components subscribe to a selected part of
 * its state.
 */
import { createContext, type ReactNode, use } from "react";
import { useStore } from "zustand";
import type { TypingState, TypingStore } from "./typing-state";

/**
 * The null default lets `useTypingStore` tell a missing provider apart and throw.
 */
const TypingStoreContext = createContext<TypingStore | null>(null);

export function TypingStoreProvider(props: { store: TypingStore; children: ReactNode }) {
  return <TypingStoreContext value={props.store}>{props.children}</TypingStoreContext>;
}

export function useTypingStore(): TypingStore {
  const store = use(TypingStoreContext);
  if (!store) throw new Error("useTyping* must be used inside TypingStoreProvider");
  return store;
}

export function useTyping<T>(selector: (state: TypingState) => T): T {
  return useStore(useTypingStore(), selector);
}
