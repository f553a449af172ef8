import { afterAll, beforeAll, expect, test } from "vitest";
import { signIn, signUp } from "./sign-in";
import { type Machine, startMachine } from "./start-machine";
import { chooseCustomText, startRun } from "./typist";

const ada = { name: "Ada", email: "ada@example.com" };
const ben = { name: "Ben", email: "ben@example.com" };
/** Well below the minute between two syncs. */
const SOON = { timeout: 10_000 };

const machines: Machine[] = [];
beforeAll(async () => void machines.push(await startMachine(), await startMachine()));
afterAll(() => Promise.all(machines.map((machine) => machine.stop())));

test("a new machine gets the user's runs at once, and is signed out from the other one", async () => {
  const [desk, laptop] = machines as [Machine, Machine];
  await desk.startService();
  const [{ page: atDesk }, { page: onLaptop }] = await Promise.all([
    desk.startApp(),
    laptop.startApp(),
  ]);
  await signUp(desk, atDesk, ada);
  await startRun(atDesk, () => chooseCustomText(atDesk, "so be it"));
  await atDesk.keyboard.type("so be it");
  await atDesk.getByRole("button", { name: "Next test" }).waitFor();
  await atDesk.keyboard.press("Escape");

  // Somebody else has used the app on the laptop since it started.
  await signUp(laptop, onLaptop, ben);
  await onLaptop.getByRole("button", { name: "Settings", exact: true }).click();
  await onLaptop.getByRole("button", { name: "Log out" }).click();

  await signIn(laptop, onLaptop, ada);
  await onLaptop.getByRole("button", { name: "Replays" }).click();
  await onLaptop.getByRole("cell", { name: "so be it" }).waitFor(SOON);
  await onLaptop.getByRole("img", { name: "Synced to cloud" }).waitFor();

  await atDesk.getByRole("button", { name: "Settings", exact: true }).click();
  await atDesk.getByRole("button", { name: "Log out" }).click();
  await onLaptop.getByRole("heading", { name: "Sign in to Quillfield" }).waitFor(SOON);
  expect(await onLaptop.getByText("Offline").count()).toBe(0);
});
