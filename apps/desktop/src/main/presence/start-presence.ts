/*
 * Connects the presence socket to the rest of the app and answers requests for the current roster.
 * A roster request goes over HTTP, while changes arrive as frames on the socket.
 */
import { IPC } from "@quillfield/validators/ipc";
import { z } from "zod";
import type { AppContext } from "../app-context";
import { fetchRecord } from "../core/api-client";
import { handleRequest } from "../core/handle";
import { broadcast } from "../core/push";
import type { SignedFetch } from "../core/signed-fetch";
import type { FeatureHooks } from "../feature";
import { createPresenceSync } from "./presence-socket";

/** One id that can't be read must not hide the others. */
const Roster = z.object({ online: z.array(z.unknown()).catch([]) }).transform(({ online }) => ({
  online: online.filter((id) => typeof id === "string"),
}));

export function startPresence(context: AppContext): FeatureHooks {
  const { signedFetch, socketUrl, signedWsHeaders, presenceListeners } = context;
  mountPresenceSnapshotIpc({ signedFetch });

  const presence = createPresenceSync({
    url: socketUrl("/api/presence/ws"),
    getHeaders: signedWsHeaders,
    onFrame(frame) {
      // Listeners in this process run first and synchronously, so one that throws would keep the
      // frame from the pages.
      for (const listener of presenceListeners) listener(frame);
      broadcast(IPC.presenceOnMessage, frame);
    },
  });
  presence.start();
  // Signing out also reconnects, so the socket doesn't stay bound to the former user.
  return { onSignedIn: presence.rebind, onSignedOut: presence.rebind, stop: presence.close };
}

/**
 * The page gets a list even from a poor answer: ["a", 1] becomes ["a"], and a null record becomes
 * an empty roster.
 */
export function mountPresenceSnapshotIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(
    IPC.presenceSnapshot,
    async () => (await fetchRecord(signedFetch, "/api/presence/roster", Roster)) ?? { online: [] },
  );
}
