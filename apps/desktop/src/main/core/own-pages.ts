import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { app } from "electron";
import { createAppPages } from "./app-pages";

/** The pages of this running app. */
export const ownPages = createAppPages({
  // Seen from the built program, dist/main/main.js.
  packagedPage: pathToFileURL(join(import.meta.dirname, "../renderer/index.html")),
  devServer: app.isPackaged ? undefined : process.env.QUILLFIELD_DEV_SERVER,
});
