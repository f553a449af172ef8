/*
 * Starts the main process: it sets up sign-in and deep links at once, then hands both to
 * onAppReady when Electron is ready. The import of claim-user-data stands first because modules
 * run in the order of their imports, so it acts before the others. A failed start is logged and
 * ended with a message.
 */
import "./claim-user-data";

import { app } from "electron";
import { CONFIG, ENV_NAME } from "../shared/environment";
import { accessHeaders } from "./auth/access-headers";
import { createAuth } from "./auth/auth";
import { exceptLoopback } from "./core/except-loopback";
import { createFileStorage } from "./core/key-file";
import { getMainWindow } from "./core/window/main-window";
import { setupDeepLink } from "./deep-links/setup-deep-link";
import { endWithMessage } from "./end-with-message";
import { GAME_SCHEME } from "./games/game-protocol";
import { onAppReady } from "./start";

exceptLoopback();

const headers = accessHeaders(ENV_NAME, process.env);
const auth = createAuth({
  config: CONFIG,
  accessHeaders: headers,
  // A function, so the userData path is read when the storage is opened and not here.
  openStorage: () =>
    createFileStorage(app.getPath("userData"), "auth-storage.json", { dropsOld: true }),
  getMainWindow,
  otherSchemes: [GAME_SCHEME],
});

// The sign-in client's listeners reject on a link that was opened twice; Node would end the app.
process.on("unhandledRejection", (error) => console.error("[main] unhandled rejection", error));

auth.setupAuthMain();
const deepLinks = setupDeepLink({ scheme: CONFIG.protocolScheme });

app
  .whenReady()
  .then(() => onAppReady({ auth, deepLinks, accessHeaders: headers }))
  .catch((error: unknown) => {
    console.error("[main] startup failed", error);
    endWithMessage(error);
  });

// On macOS the app stays running without a window.
app.on("window-all-closed", () => {
  if (process.platform !== "darwin") app.quit();
});
