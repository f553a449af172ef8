import { getApi, useContextKey, useUi } from "@quillfield/app-state";
import { useEffect } from "react";
import { useDashboard } from "../data/use-dashboard";

/** Keeps the dashboard's data fresh while it is shown. */
export function useFreshDashboard(): void {
  const contextKey = useContextKey();
  const typingOpen = useUi((state) => state.typingOpen);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another profile has other data.
  useEffect(() => {
    // A run may be filed over this screen: what it changes is read when the sheet has closed.
    if (typingOpen) return;
    const refresh = () => void useDashboard.getState().refresh();
    refresh();
    window.addEventListener("focus", refresh);
    return () => window.removeEventListener("focus", refresh);
  }, [contextKey, typingOpen]);
  // On a new machine they come from the service a while after the first look.
  useEffect(() => getApi().session.onArrived(() => useDashboard.getState().refreshRuns()), []);
}
