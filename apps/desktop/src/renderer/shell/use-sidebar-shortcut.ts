/*
 * Listens for keydown on the whole window while the component that uses it is mounted, and toggles
 * the sidebar in the shared UI store.
 */
import { useUi } from "@quillfield/app-state";
import { useEffect } from "react";
import { isEditableTarget } from "./is-editable-target";

/** Control+B, or Command+B, folds the rail. */
export function useSidebarShortcut(): void {
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key.toLowerCase() !== "b" || !(event.ctrlKey || event.metaKey)) return;
      // A held key repeats keydown, which would flip the rail back and forth.
      if (event.repeat || isEditableTarget(event.target)) return;
      event.preventDefault();
      useUi.getState().toggleSidebar();
    };
    window.addEventListener("keydown", onKeyDown);
    return () => window.removeEventListener("keydown", onKeyDown);
  }, []);
}
