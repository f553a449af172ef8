import { findBrowser } from "@quillfield/chromium-shell/find-browser";
import { type BrowserContextOptions, chromium } from "playwright-core";

/** On a busy machine a browser and a page may take long to come. */
const LIMIT_MS = 120_000;

/** A browser of the user's own, apart from the app, with an empty page. */
export async function openBrowser(options?: BrowserContextOptions) {
  const browser = await chromium.launch({
    executablePath: findBrowser() ?? undefined,
    timeout: LIMIT_MS,
  });
  const page = await browser.newPage(options);
  page.setDefaultTimeout(LIMIT_MS);
  return { page, close: () => browser.close() };
}
