import { findBrowser } from "@quillfield/chromium-shell/find-browser";
import { installSystemPackages } from "./system-packages.ts";

/** Finds a Chromium-family browser, or installs one where the system's package manager lets us. */
export function ensureBrowser() {
  if (findBrowser()) return;
  const { ok, byHand } = installSystemPackages(["chromium"]);
  if (ok && findBrowser()) return;
  console.error(
    `Quillfield needs Chromium, Chrome or Edge. Install one${byHand ? ` (${byHand})` : ""}, or name its program in QUILLFIELD_CHROMIUM.`,
  );
  process.exit(1);
}
