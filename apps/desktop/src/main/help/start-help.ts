/*
 * Starts the help feature: it builds the video store on files under userData, mounts the help
 * channels and keeps the videos fresh. A refresh runs at the start, every six hours and after a
 * sign-in. A change is broadcast as a bare signal, without the snapshot.
 */
import { join } from "node:path";
import { IPC } from "@quillfield/validators/ipc";
import type { AppContext } from "../app-context";
import { createDataUrlCache } from "../core/data-url-cache";
import { createFileStorage } from "../core/key-file";
import { broadcast } from "../core/push";
import type { FeatureHooks } from "../feature";
import { mountHelpIpc } from "./help-ipc";
import { createHelpRecentStore } from "./help-recent-store";
import { createHelpVideoStore } from "./help-video-store";

const REFRESH_INTERVAL_MS = 6 * 60 * 60 * 1_000;

export function startHelp(context: AppContext): FeatureHooks {
  const { lazyStore, resolveIdentity, signedFetch, userData } = context;
  const videos = createHelpVideoStore({
    signedFetch,
    storage: createFileStorage(userData, "help-videos.json"),
    thumbCache: createDataUrlCache(join(userData, "help-thumbs")),
    onChange: () => broadcast(IPC.helpOnVideosUpdated),
  });
  mountHelpIpc({ store: lazyStore(createHelpRecentStore), videos, resolveIdentity });
  // The start doesn't wait for the service; until it answers, get gives the stored videos.
  void videos.refresh();
  const timer = setInterval(videos.refresh, REFRESH_INTERVAL_MS);
  return { onSignedIn: videos.refresh, stop: () => clearInterval(timer) };
}
