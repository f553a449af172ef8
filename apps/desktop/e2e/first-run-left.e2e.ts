/*
 * Leaves the first run at two of its steps by stopping the app, and checks that the next start
 * leads back to the same step. The service is stopped after the first of them, so the rest, with
 * both typed passages, has to work without it.
 */
import type { Page } from "playwright-core";
import { onTestFinished, test } from "vitest";
import { signUp } from "./sign-in";
import { startMachine } from "./start-machine";
import { typeFirstPassage } from "./steps";

const ada = { name: "Ada Moor", email: "ada@example.com" };

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();
const showsTitle = (page: Page, name: string) => page.getByRole("heading", { name }).waitFor();

test("a first run that was left goes on there, also without the service", async () => {
  const machine = await startMachine({ firstRun: true });
  onTestFinished(machine.stop);
  await machine.startService();
  // Replaced on each restart, so the page has to be read from app anew and never kept.
  let app = await machine.startApp();
  /** Closes the app on the step that shows this title, and comes back to it. */
  const leaveAt = async (title: string) => {
    await showsTitle(app.page, title);
    await app.stop();
    app = await machine.startApp();
    // The welcome comes first after a restart too; the step that was left follows it.
    await press(app.page, "Get started");
    await showsTitle(app.page, title);
  };

  await press(app.page, "Get started");
  await press(app.page, "No thanks");
  await signUp(machine, app.page, ada);
  await leaveAt("Set up your keyboard.");
  await machine.stopService();
  // This desktop shows no notifications, so nothing is asked about them.
  await app.page.keyboard.press("Escape");
  await leaveAt("30 seconds. Go.");
  await typeFirstPassage(app.page);
  await press(app.page, "Try again");
  await typeFirstPassage(app.page);
  await app.page.waitForTimeout(1_200);
  await app.page.keyboard.press("Enter");
  await app.page.getByText(ada.email).waitFor();
  await press(app.page, "Replays");
  const runs = app.page.getByRole("cell", { name: /Before the town/ });
  // The passage was typed twice, so a second cell, at index 1, has to appear.
  await runs.nth(1).waitFor();
});
