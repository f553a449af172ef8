import { getApi, useAccount } from "@quillfield/app-state";
import { useEffect } from "react";

/** Keeps the account fresh while somebody is signed in, and forgets it afterwards. */
export function useFreshAccount(): void {
  useEffect(() => {
    const { refresh, clear } = useAccount.getState();
    // A failed call leaves the last answer in place; the next focus asks again.
    const refreshQuietly = () => void refresh().catch(() => {});
    refreshQuietly();
    const unsubscribe = getApi().app.onAccountUpdated(refreshQuietly);
    const events = ["focus", "online", "offline"];
    for (const event of events) window.addEventListener(event, refreshQuietly);
    return () => {
      unsubscribe();
      for (const event of events) window.removeEventListener(event, refreshQuietly);
      clear();
    };
  }, []);
}
