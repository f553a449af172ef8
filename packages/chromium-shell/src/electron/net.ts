import type Electron from "electron";

/** Requests of the main process itself go their own way: the browser's network is closed. */
export const net = { fetch: globalThis.fetch } satisfies Pick<Electron.Net, "fetch">;
