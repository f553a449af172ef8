import { EventEmitter } from "node:events";

export const defaultSession = Object.assign(new EventEmitter(), {
  /** The browser refuses whatever it would ask the user for, so no handler is left to be asked. */
  setPermissionRequestHandler() {},
  setPermissionCheckHandler() {},
  webRequest: {
    /** The app's pages come from its own files, which have no headers. */
    onHeadersReceived() {},
  },
});

export const session = { defaultSession };
