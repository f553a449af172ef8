import { join } from "node:path";
import { createBrowser } from "../chromium/browser";
import { createOwnSources } from "../chromium/requests";
import { createPaths, readAppPackage } from "./paths";

/** What the modules of this folder share in one running app. */
export const appPackage = readAppPackage();
export const paths = createPaths(appPackage);
export const browser = createBrowser(appPackage.name, () =>
  join(paths.get("userData"), "chromium"),
);
export const ownSources = createOwnSources();
