import { findBrowser, wrongChoice } from "@quillfield/chromium-shell/find-browser";
import { installSystemPackages } from "./system-packages.ts";

/** Finds a Chromium-family browser, or installs one where the system's package manager lets us. */
export function ensureBrowser() {
  if (findBrowser()) return;
  const chosen = process.env.QUILLFIELD_CHROMIUM;
  if (chosen) {
    console.error(wrongChoice(chosen));
    process.exit(1);
  }
  const { ok, byHand } = installSystemPackages(["chromium"]);
  if (ok && findBrowser()) return;
  console.error(
    `Quillfield needs Chromium, Chrome or Edge. Install one${byHand ? ` (${byHand})` : ""}, or name its program in QUILLFIELD_CHROMIUM.`,
  );
  process.exit(1);
}
