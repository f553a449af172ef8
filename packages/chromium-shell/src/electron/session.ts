import { EventEmitter } from "node:events";

export const defaultSession = Object.assign(new EventEmitter(), {
  /** The browser refuses every permission, so there is nothing left to ask a handler. */
  setPermissionRequestHandler() {},
  setPermissionCheckHandler() {},
  webRequest: {
    /** The app's pages come from its own files, which have no headers. */
    onHeadersReceived() {},
  },
});

export const session = { defaultSession };
