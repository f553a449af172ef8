import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { findBrowser } from "@quillfield/chromium-shell/find-browser";
import { chromium, type Page } from "playwright-core";
import { build, preview } from "vite";
import { rendererConfig } from "../../../scripts/build-targets.ts";

/**
 * Builds the page in a folder beside this file as the app is built, and measures in it. Without
 * `screen`, a frame starts as soon as there is something to draw: only the work is measured. With
 * it, a frame waits for the next refresh of a screen, for up to 16.7 ms on an empty page too.
 */
export async function measurePage<Answer>(
  folder: string,
  measure: (page: Page, address: string) => Promise<Answer>,
  { screen = false } = {},
): Promise<Answer> {
  const outFolder = mkdtempSync(join(tmpdir(), "quillfield-bench-"));
  const site = {
    ...rendererConfig({ outFolder, environment: "local" }),
    root: join(import.meta.dirname, folder),
  };
  await build(site);
  const server = await preview({ ...site, preview: { host: "127.0.0.1", port: 0 } });
  const address = server.resolvedUrls?.local[0];
  const executablePath = findBrowser();
  if (!address || !executablePath) throw new Error("No page or no browser to measure in");
  const browser = await chromium.launch({
    executablePath,
    args: ["--no-sandbox", ...(screen ? [] : ["--disable-frame-rate-limit"])],
  });
  try {
    return await measure(
      await browser.newPage({ viewport: { width: 1570, height: 1000 } }),
      address,
    );
  } finally {
    await browser.close();
    await server.close();
    rmSync(outFolder, { recursive: true });
  }
}

/**
 * Presses the keys at some 200 words a minute, each at another moment between two frames, and
 * answers how long each took to have its frame painted.
 */
export async function timeKeys(page: Page, keys: Iterable<string>): Promise<number[]> {
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, { times });
    const painted = new MessageChannel();
    let pressedAt = 0;
    painted.port1.onmessage = () => times.push(performance.now() - pressedAt);
    addEventListener(
      "keydown",
      (event) => {
        pressedAt = event.timeStamp;
        // The message arrives once the frame that this callback belongs to has been drawn.
        requestAnimationFrame(() => painted.port2.postMessage(null));
      },
      true,
    );
  });
  for (const key of keys) {
    await page.keyboard.press(key === " " ? "Space" : key);
    await page.waitForTimeout(50 + 17 * Math.random());
  }
  return page.evaluate(() => (window as unknown as { times: number[] }).times);
}
