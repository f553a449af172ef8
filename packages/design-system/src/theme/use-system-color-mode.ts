import { useSyncExternalStore } from "react";
import type { ResolvedColorMode } from "./color-mode";

const darkQuery = () =>
  typeof window !== "undefined" && typeof window.matchMedia === "function"
    ? window.matchMedia("(prefers-color-scheme: dark)")
    : null;

const subscribe = (onChange: () => void) => {
  const query = darkQuery();
  query?.addEventListener("change", onChange);
  return () => query?.removeEventListener("change", onChange);
};

const read = (): ResolvedColorMode => (darkQuery()?.matches ? "dark" : "light");

/** The colour scheme of the operating system; light where the page can't tell. */
export const useSystemColorMode = (): ResolvedColorMode => useSyncExternalStore(subscribe, read);
