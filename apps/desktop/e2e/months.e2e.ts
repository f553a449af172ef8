import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { OFFSET_FILE, shiftDate, writeOffset } from "./moving-clock";
import { signIn } from "./sign-in";
import { until } from "./start-machine";
import { chooseCustomText, startRun, startTypist } from "./typist";

const DAY = 86_400_000;
const ada = { name: "Ada", email: "ada@example.com" };

const folder = mkdtempSync(join(tmpdir(), "quillfield-clock-"));
const clock = join(folder, "clock");
let offset = 0;

/** Moves the clocks of the app, the service and the page. */
async function letPass(days: number, page: Page) {
  offset += days * DAY;
  writeOffset(clock, offset);
  await page.evaluate(shiftDate, offset);
}

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  writeOffset(clock, 0);
  const start = `--import=${new URL("moving-clock.ts", import.meta.url)}`;
  typist = await startTypist({ env: { NODE_OPTIONS: start, [OFFSET_FILE]: clock } });
});
afterAll(async () => {
  await typist?.machine.stop();
  rmSync(folder, { recursive: true });
});

async function typeRun(page: Page, text: string) {
  await startRun(page, () => chooseCustomText(page, text));
  await page.keyboard.type(text);
  await page.getByRole("button", { name: "Next test" }).waitFor();
  await page.keyboard.press("Escape");
}

test("a sign-in lasts while the app is used, and what was typed outlives one that lapsed", async () => {
  const { machine } = typist;
  // Awake: nobody focuses the window anew, and the session is extended all the same.
  for (const text of ["three", "six", "nine"]) {
    await letPass(3, typist.page);
    await typeRun(typist.page, text);
    await until(() => typist.page.evaluate(() => window.api.app.me()));
  }

  // Asleep, and offline through a restart.
  await machine.stopService();
  await letPass(9, typist.page);
  await typist.app.stop();
  const { page } = await machine.startApp();
  await page.evaluate(shiftDate, offset);
  await page.getByText(ada.email).waitFor();
  await typeRun(page, "offline");
  await startRun(page, () => chooseCustomText(page, "half of it"));
  await page.keyboard.type("half");

  await machine.startService();
  await page.evaluate(() => window.dispatchEvent(new Event("focus")));
  await page.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor({ timeout: 10_000 });
  await signIn(machine, page, ada);
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  await page.keyboard.type(" of it");
  await page.getByRole("button", { name: "Next test" }).waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Replays", exact: true }).click();
  const synced = page.getByRole("row").filter({
    has: page.getByRole("img", { name: "Synced to cloud" }),
  });
  // A run that ends during a sync waits for the next one.
  await vi.waitUntil(
    async () => {
      await page.evaluate(() => window.dispatchEvent(new Event("focus")));
      const texts = (await synced.allTextContents()).join();
      return texts.includes("offline") && texts.includes("half of it");
    },
    { timeout: 120_000, interval: 500 },
  );
  expect(await page.getByText("Offline.").count()).toBe(0);
});
