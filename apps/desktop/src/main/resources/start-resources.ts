/*
 * Mounts the resource channels with the app's own parts: copies go to the system's downloads
 * folder, the cache to a "resources" folder inside the one that lazyStore hands over.
 */
import { join } from "node:path";
import { app } from "electron";
import type { AppContext } from "../app-context";
import { createResourceStore } from "./resource-store";
import { mountResourcesIpc } from "./resources-ipc";

export function startResources({ lazyStore, signedFetch }: AppContext): void {
  mountResourcesIpc({
    signedFetch,
    store: lazyStore(({ raw, folder }) =>
      createResourceStore({ raw, cacheFolder: join(folder, "resources") }),
    ),
    downloadsFolder: app.getPath("downloads"),
  });
}
