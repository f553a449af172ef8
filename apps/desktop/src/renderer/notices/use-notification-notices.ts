import { getApi, onPresenceMessage, useAccount } from "@quillfield/app-state";
import { useEffect, useState } from "react";
import { show } from "./show-notification";
import { useNotifications } from "./use-notifications";

/** Keeps the user's notifications up to date and announces those that arrive live. */
export function useNotificationNotices(): void {
  const userId = useAccount((state) => (state.loaded ? state.me?.user.id : undefined));
  const isFresh = useNotifications(
    (state) => state.hydratedFor === userId && !state.hydrationStale,
  );
  // Grows with every reason to read the feed, so that a failed reading is followed by another.
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    const refetch = () => {
      useNotifications.getState().invalidateHydration();
      setAttempt((attempts) => attempts + 1);
    };
    window.addEventListener("focus", refetch);
    const unsubscribe = onPresenceMessage((message) => {
      if (message.type === "roster") refetch();
      if (message.type !== "notification") return;
      useNotifications.getState().ingest(message.notification);
      void show(message.notification);
    });
    return () => {
      window.removeEventListener("focus", refetch);
      unsubscribe();
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt reads once more
  useEffect(() => {
    if (userId !== undefined && !isFresh) void readFeed(userId);
  }, [userId, isFresh, attempt]);
}

async function readFeed(userId: string): Promise<void> {
  const rows = await getApi()
    .notifications.list()
    .catch(() => null);
  // Somebody else may have signed in since.
  if (!rows || useAccount.getState().me?.user.id !== userId) return;
  useNotifications.getState().hydrateForUser(userId, rows);
}
