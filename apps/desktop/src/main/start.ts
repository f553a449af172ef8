import { app } from "electron";
import { createAppContext } from "./app-context";
import { createMainWindow, getMainWindow } from "./core/window/main-window";
import type { FeatureHooks } from "./feature";
import { FEATURES } from "./features";

/**
 * Starts every feature and opens the main window. Nothing is awaited, so a first answer of the
 * service never holds up the window; a feature that throws here ends the start.
 */
export function onAppReady(deps: Parameters<typeof createAppContext>[0]): void {
  const context = createAppContext(deps);
  const started = new Map<string, FeatureHooks>();
  for (const [name, start] of Object.entries(FEATURES)) {
    const hooks = start(context) ?? {};
    started.set(name, hooks);
    if (hooks.onSyncTick) context.sync.addFlush(name, hooks.onSyncTick);
  }

  /** One feature's failure keeps none of the others from hearing of the event. */
  const tell = (call: (hooks: FeatureHooks) => void) => {
    for (const [name, hooks] of started) {
      try {
        call(hooks);
      } catch (error) {
        console.error(`[main] a hook of ${name} failed`, error);
      }
    }
  };
  deps.auth.setOnSignedOut(() => tell((hooks) => hooks.onSignedOut?.()));
  deps.auth.setOnSignedIn((userId) => tell((hooks) => hooks.onSignedIn?.(userId)));
  app.on("before-quit", () => tell((hooks) => hooks.stop?.()));

  createMainWindow();
  // On macOS the app lives on without a window; each of these is the user coming back to it.
  app.on("activate", createMainWindow);
  app.on("second-instance", createMainWindow);
  app.on("open-url", createMainWindow);
  app.on("browser-window-focus", (_event, window) => {
    if (window === getMainWindow()) tell((hooks) => hooks.onFocus?.());
  });
}
