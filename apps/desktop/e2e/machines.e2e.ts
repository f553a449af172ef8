/*
 * Lets one user work on two machines and follows what passes between them: a run, a theme, a caret
 * style and a sign-out. Only the desk starts a service, and the laptop uses the same one. At the
 * end the service is stopped, to see that the laptop keeps a change over a restart of its app.
 */
import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { signIn, signUp } from "./sign-in";
import { startMachine } from "./start-machine";
import { chooseCustomText, startRun } from "./typist";

const ada = { name: "Ada", email: "ada@example.com" };
const ben = { name: "Ben", email: "ben@example.com" };
/** Below the minute between two syncs. */
const SOON = { timeout: 50_000 };
/** A network whose way out is a proxy, which doesn't reach this machine's service. */
const behindProxy = { NODE_USE_ENV_PROXY: "1", HTTP_PROXY: "http://127.0.0.1:9" };

async function openSettings(page: Page, section: string) {
  await page.getByRole("button", { name: "Settings", exact: true }).click();
  await page.getByRole("navigation", { name: "Settings" }).getByText(section).click();
}

async function signOut(page: Page) {
  await openSettings(page, "Accounts");
  await page.getByRole("button", { name: "Log out" }).click();
}

test("a user's machines share runs, preferences and the end of a sign-in", async () => {
  const [desk, laptop] = [await startMachine(), await startMachine({ env: behindProxy })];
  // Registered before anything is started on the machines, so both are stopped even when a later
  // step fails.
  onTestFinished(() => Promise.all([desk.stop(), laptop.stop()]).then(() => {}));
  await desk.startService();
  const [{ page: atDesk }, laptopApp] = await Promise.all([desk.startApp(), laptop.startApp()]);
  const { page: onLaptop } = laptopApp;
  await signUp(desk, atDesk, ada);
  await startRun(atDesk, () => chooseCustomText(atDesk, "so be it"));
  await atDesk.keyboard.type("so be it");
  await atDesk.getByRole("button", { name: "Next test" }).waitFor();
  await atDesk.keyboard.press("Escape");
  await atDesk.getByRole("button", { name: "Replays" }).click();
  await atDesk.getByRole("img", { name: "Synced to cloud" }).waitFor();

  // Somebody else has used the app on the laptop since it started.
  await signUp(laptop, onLaptop, ben);
  // Ben's account is left before Ada signs in. The single session awaited next is her run from the
  // desk.
  await signOut(onLaptop);
  await signIn(laptop, onLaptop, ada);
  await onLaptop.getByText("1 session across 1 day").waitFor(SOON);
  await onLaptop.getByRole("button", { name: "Replays" }).click();
  await onLaptop.getByRole("cell", { name: "so be it" }).waitFor(SOON);
  await onLaptop.getByRole("img", { name: "Synced to cloud" }).waitFor();

  // A preference reaches the other machine at once.
  await openSettings(onLaptop, "Caret");
  await openSettings(atDesk, "Theme");
  await atDesk.getByRole("radio", { name: "Forest" }).click();
  await onLaptop.locator("html[data-theme=forest]").waitFor(SOON);
  await atDesk.getByRole("navigation", { name: "Settings" }).getByText("Caret").click();
  await atDesk.getByRole("button", { name: "Block" }).click();
  await onLaptop.getByRole("button", { name: "Block", pressed: true }).waitFor(SOON);
  await atDesk.keyboard.press("Escape");

  // Logging out at the desk ends Ada's sign-in on the laptop too. The check for "Offline" makes
  // sure that the laptop doesn't take this for a lost connection.
  await signOut(atDesk);
  await onLaptop.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor(SOON);
  expect(await onLaptop.getByText("Offline").count()).toBe(0);

  // A preference holds without the service.
  await signIn(laptop, onLaptop, ada);
  // Block is awaited before the service stops. Outline is then chosen without it, so finding
  // Outline after the restart shows that the choice was kept on the laptop itself.
  await openSettings(onLaptop, "Caret");
  await onLaptop.getByRole("button", { name: "Block", pressed: true }).waitFor();
  await desk.stopService();
  await onLaptop.getByRole("button", { name: "Outline" }).click();
  await laptopApp.stop();
  const { page } = await laptop.startApp();
  await page.locator("html[data-theme=forest]").waitFor();
  await openSettings(page, "Caret");
  await page.getByRole("button", { name: "Outline", pressed: true }).waitFor();
});
