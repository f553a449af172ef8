/*
 * Signs one user in on two machines and checks that a theme and a caret chosen on the first show
 * on the second within a second, and that a caret chosen with the service stopped outlasts a
 * restart of the app. The machines sit in a list outside the test, so that the hook stops them
 * even when a wait fails.
 */
import type { Page } from "playwright-core";
import { afterEach, test } from "vitest";
import { signIn, signUp } from "./sign-in";
import { type Machine, startMachine } from "./start-machine";

const ada = { name: "Ada", email: "ada@example.com" };
const AT_ONCE = { timeout: 1_000 };

const machines: Machine[] = [];
afterEach(() => Promise.all(machines.map((machine) => machine.stop())));

async function openSettings(page: Page, section: string) {
  await page.getByRole("button", { name: "Settings", exact: true }).click();
  await page.getByRole("navigation", { name: "Settings" }).getByText(section).click();
}

test("a preference reaches the user's other machine at once, and holds without the service", async () => {
  machines.push(await startMachine(), await startMachine());
  const [desk, laptop] = machines as [Machine, Machine];
  // One service does for both: the machines of a file share a port.
  await desk.startService();
  const [{ page: atDesk }, onLaptop] = await Promise.all([desk.startApp(), laptop.startApp()]);
  await signUp(desk, atDesk, ada);
  await atDesk.getByText(ada.email).waitFor();
  await signIn(laptop, onLaptop.page, ada);

  // The laptop shows the caret section beforehand, since its buttons are where the second change
  // is awaited.
  await openSettings(onLaptop.page, "Caret");
  await openSettings(atDesk, "Theme");
  await atDesk.getByRole("radio", { name: "Forest" }).click();
  await onLaptop.page.locator("html[data-theme=forest]").waitFor(AT_ONCE);
  await atDesk.getByRole("navigation", { name: "Settings" }).getByText("Caret").click();
  await atDesk.getByRole("button", { name: "Block" }).click();
  await onLaptop.page.getByRole("button", { name: "Block", pressed: true }).waitFor(AT_ONCE);

  await desk.stopService();
  await onLaptop.page.getByRole("button", { name: "Outline" }).click();
  await onLaptop.stop();
  const { page } = await laptop.startApp();
  await page.locator("html[data-theme=forest]").waitFor();
  await openSettings(page, "Caret");
  await page.getByRole("button", { name: "Outline", pressed: true }).waitFor();
});
