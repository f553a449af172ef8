/*
 * Builds the custom text store from the `raw` handle that `lazyStore` passes in, and mounts the
 * IPC calls on it.
 */
import type { AppContext } from "../app-context";
import { registerCustomTextIpc } from "./custom-text-ipc";
import { createCustomTextStore } from "./custom-text-store";

export function startCustomTexts({ lazyStore, resolveIdentity }: AppContext): void {
  const lazyCustomTextStore = lazyStore(({ raw }) => createCustomTextStore(raw));
  registerCustomTextIpc({ store: lazyCustomTextStore(), resolveIdentity });
}
