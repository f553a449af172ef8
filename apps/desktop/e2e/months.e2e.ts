import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { OFFSET_FILE, shiftDate, writeOffset } from "./moving-clock";
import { signIn } from "./sign-in";
import { until } from "./start-machine";
import { waitAmongBadges, waitForBadge } from "./steps";
import { ada, chooseCustomText, startRun, startTypist, typeRun } from "./typist";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

test("a sign-in lasts while the app is used, and what was typed outlives one that lapsed", async () => {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-clock-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const clock = join(folder, "clock");
  // Eight in the evening in Los Angeles: in UTC, where the service is, it's the next day.
  const evening = 4 * HOUR;
  let offset = evening - (Date.now() % DAY);
  writeOffset(clock, offset);
  /** Moves the clocks of the app, the service and the page. */
  const letPass = async (days: number, page: Page) => {
    offset += days * DAY;
    writeOffset(clock, offset);
    await page.evaluate(shiftDate, offset);
  };
  const start = `--import=${new URL("moving-clock.ts", import.meta.url)}`;
  const typist = await startTypist({
    env: { NODE_OPTIONS: start, [OFFSET_FILE]: clock, TZ: "America/Los_Angeles" },
  });
  const { machine } = typist;
  onTestFinished(machine.stop);

  // Awake: nobody focuses the window anew, and the session is extended all the same.
  const readSession = () => readFileSync(join(machine.userData, "auth-storage.json"), "utf8");
  for (const text of ["three", "six", "nine"]) {
    const before = readSession();
    await letPass(3, typist.page);
    await typeRun(typist.page, text);
    await until(() => readSession() !== before);
  }

  // The evening after a run: the day on which the streak can go on isn't over.
  await letPass(1, typist.page);
  await typist.button("Badges").click();
  await waitForBadge(typist.page, "First Steps");
  await waitAmongBadges(typist.page.getByText("day in a row", { exact: true }));
  await typist.button("Dashboard").click();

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
  await page.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor();
  await signIn(machine, page, ada);
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  await page.keyboard.type(" of it");
  await page.getByRole("button", { name: "Next test" }).waitFor();
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "Replays", exact: true }).click();
  const synced = page.getByRole("row").filter({
    has: page.getByRole("img", { name: "Synced to cloud" }),
  });
  await synced.filter({ hasText: "offline" }).waitFor();
  // A run that ends during a sync waits for the next one, which another run begins.
  await page.getByRole("button", { name: "Dashboard", exact: true }).click();
  await typeRun(page, "on");
  await page.getByRole("button", { name: "Replays", exact: true }).click();
  await synced.filter({ hasText: "half of it" }).waitFor();
  expect(await page.getByText("Offline.").count()).toBe(0);
});
