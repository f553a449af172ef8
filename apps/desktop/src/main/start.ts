import { mountConfigIpc } from "./app/config-ipc";
import { createMainWindow } from "./core/window/main-window";

/** Mounts every part of the app, each after what it builds on, and opens the main window. */
export function onAppReady(): void {
  mountConfigIpc();

  createMainWindow();
}
