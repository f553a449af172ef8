import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import { IPC } from "@quillfield/validators/ipc";
import { app, BrowserWindow } from "electron";
import { broadcast } from "../core/push";
import { showMainWindow } from "../core/window/main-window";
import { parseDeepLink } from "./parse-deep-link";

export type DeepLinks = ReturnType<typeof setupDeepLink>;

/** Takes the links that the system hands to the app: at its start, later, or while it runs. */
export function setupDeepLink({
  scheme,
  startArguments = process.argv,
}: {
  scheme: string;
  startArguments?: readonly string[];
}) {
  const firstRoute = (texts: readonly string[]) => {
    for (const text of texts) {
      const route = parseDeepLink(text, scheme);
      if (route) return route;
    }
    return null;
  };

  let pending = firstRoute(startArguments);

  /** Their pages have asked for the link that came before them, and hear of every later one. */
  const listening = new WeakSet<BrowserWindow>();

  const deliver = (route: DeepLinkRoute) => {
    const windows = BrowserWindow.getAllWindows();
    if (windows.length > 0) showMainWindow();
    if (windows.some((window) => listening.has(window))) broadcast(IPC.appOnDeepLink, route);
    else pending = route;
  };

  app.on("open-url", (event, url) => {
    const route = parseDeepLink(url, scheme);
    if (!route) return;
    event.preventDefault();
    deliver(route);
  });

  // First in line: the sign-in client's own listener takes the last argument off the shared list.
  app.prependListener("second-instance", (_event: unknown, launchArguments: string[]) => {
    const route = firstRoute(launchArguments);
    if (route) deliver(route);
  });

  return {
    /** Hands out the link that arrived before any page could take it, once. */
    takePending(): DeepLinkRoute | null {
      for (const window of BrowserWindow.getAllWindows()) listening.add(window);
      const route = pending;
      pending = null;
      return route;
    },
  };
}
