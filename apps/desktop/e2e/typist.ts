import { readFileSync } from "node:fs";
import { join } from "node:path";
import { gunzipSync } from "node:zlib";
import { type KeystrokeLog, KeystrokeLogSchema } from "@quillfield/engine";
import Database from "better-sqlite3";
import type { Locator, Page } from "playwright-core";
import { tellOfApps } from "./running-apps";
import { signUp } from "./sign-in";
import { startMachine, until } from "./start-machine";

export const ada = { name: "Ada", email: "ada@example.com" };

/** A machine whose user has just signed in. */
export async function startTypist(options?: Parameters<typeof startMachine>[0]) {
  const machine = await startMachine(options);
  try {
    await machine.startService();
    const app = await machine.startApp();
    const { page } = app;
    await signUp(machine, page, ada);
    await page.getByText(ada.email).waitFor();
    const button = (name: string) => page.getByRole("button", { name, exact: true });
    return { machine, app, page, button };
  } catch (error) {
    // Nobody else could stop it.
    await tellOfApps("The sign-up failed");
    await machine.stop();
    throw error;
  }
}

/** Goes on with the Tab key until the control has the focus, and presses it. */
export async function pressByKeyboard(control: Locator) {
  const { keyboard } = control.page();
  await control.waitFor();
  await until(async () => {
    if (await control.evaluate((element) => element === document.activeElement)) return true;
    await keyboard.press("Tab");
    return false;
  });
  await keyboard.press("Enter");
}

/** The text that is typed now, as far as it is drawn. */
export async function readText(page: Page): Promise<string> {
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  return (await page.locator(".whitespace-break-spaces").textContent()) ?? "";
}

/** Opens a run from the start screen and answers its text, as far as it is drawn. */
export async function startRun(page: Page, choose: () => Promise<unknown>): Promise<string> {
  await page.getByRole("button", { name: "Warm up", exact: true }).click();
  await choose();
  await page.getByRole("dialog").getByRole("button", { name: "Start" }).click();
  return readText(page);
}

export async function chooseCustomText(page: Page, text: string) {
  await page.getByRole("group", { name: "Typing mode" }).getByText("custom").click();
  await page.getByRole("textbox", { name: "Your text" }).fill(text);
}

/** Types a run of this text, from the start screen and back to it. */
export async function typeRun(page: Page, text: string) {
  await startRun(page, () => chooseCustomText(page, text));
  await page.keyboard.type(text);
  await page.getByRole("button", { name: "Next test" }).waitFor();
  await page.keyboard.press("Escape");
}

/**
 * The run filed last: its row in the database and the log on disk. Waits until so many are filed,
 * since the results are shown before that.
 */
export async function readLastRun(
  userData: string,
  count = 1,
): Promise<{ row: Record<string, unknown>; log: KeystrokeLog }> {
  const database = new Database(join(userData, "quillfield.db"), { readonly: true });
  const runs = database.prepare<[], Record<string, unknown>>(
    "SELECT * FROM typing_session ORDER BY ended_at DESC",
  );
  const [row = {}] = await until(() => {
    const filed = runs.all();
    return filed.length >= count && filed;
  });
  database.close();
  const bytes = readFileSync(join(userData, "logs", `${row.session_id}.json.gz`));
  return { row, log: KeystrokeLogSchema.parse(JSON.parse(gunzipSync(bytes).toString())) };
}

/** What a log says was pressed, Backspaces included. */
export const pressedKeys = (log: KeystrokeLog): string[] =>
  log.flatMap((record) => (record.kind === "keystroke" ? [record.pressed] : []));
