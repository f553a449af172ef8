import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { findBrowser } from "@quillfield/chromium-shell/find-browser";
import { chromium, type Page } from "playwright-core";
import { build, preview } from "vite";
import { rendererConfig } from "../../../scripts/build-targets.ts";
import { type Measure, percentile } from "../../../scripts/measure.ts";

const KEYS = 300;
const WORDS = 1000;

/** Types into the session view and into a bare text field, in one window by turns. */
export async function bench(): Promise<Measure[]> {
  const outFolder = mkdtempSync(join(tmpdir(), "quillfield-bench-"));
  const site = {
    ...rendererConfig({ outFolder, environment: "local" }),
    root: join(import.meta.dirname, "typing-page"),
  };
  await build(site);
  const server = await preview({ ...site, preview: { host: "127.0.0.1", port: 0 } });
  const address = server.resolvedUrls?.local[0];
  const executablePath = findBrowser();
  if (!address || !executablePath) throw new Error("No page or no browser to measure in");
  const browser = await chromium.launch({
    executablePath,
    // Frames start when there is something to draw, so that only the work is measured and not the
    // wait for the screen's next refresh.
    args: ["--no-sandbox"],
  });
  try {
    const page = await browser.newPage({ viewport: { width: 1570, height: 1000 } });
    const field: number[] = [];
    const sessions = [false, true].map((withKeyboard) => ({ withKeyboard, times: [] as number[] }));
    for (let round = 0; round < 3; round += 1) {
      field.push(...(await typeIntoField(page, address)));
      for (const { withKeyboard, times } of sessions) {
        times.push(...(await typeIntoSession(page, address, withKeyboard)));
      }
    }
    const fieldTime = percentile(field, 95);
    return sessions.flatMap(({ withKeyboard, times }) => {
      const time = percentile(times, 95);
      const text = `${WORDS.toLocaleString("en")} words${withKeyboard ? " and the live keyboard" : ""}`;
      return [
        {
          name: `key press to painted frame, ${text}, 95th percentile`,
          value: time,
          unit: "ms",
          goal: 16.7,
        },
        {
          name: "the same against a bare text field",
          value: time / fieldTime,
          unit: "times",
          goal: 1.2,
        },
      ];
    });
  } finally {
    await browser.close();
    await server.close();
    rmSync(outFolder, { recursive: true });
  }
}

async function typeIntoSession(
  page: Page,
  address: string,
  withKeyboard: boolean,
): Promise<number[]> {
  await page.goto(`${address}?words=${WORDS}&keyboard=${withKeyboard}`);
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  const text = await page.locator(".whitespace-break-spaces").textContent();
  return timeKeys(page, text ?? "");
}

async function typeIntoField(page: Page, address: string): Promise<number[]> {
  await page.goto(`${address}missing`);
  const words = "word ".repeat(WORDS);
  await page.setContent(
    `<textarea style="width:1000px;height:260px;font:36px/1.45 monospace">${words}</textarea>`,
  );
  await page.locator("textarea").focus();
  return timeKeys(page, words);
}

async function timeKeys(page: Page, text: string): Promise<number[]> {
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
  for (const key of text.slice(0, KEYS)) {
    await page.keyboard.press(key === " " ? "Space" : key);
    await page.waitForTimeout(20);
  }
  return page.evaluate(() => (window as unknown as { times: number[] }).times);
}
