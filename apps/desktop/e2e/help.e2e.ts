/*
 * Asks the help a question by keyboard, opens the answer, then follows it in the settings to see
 * that the page really turns dark. Afterwards it goes back to the help's start page, and the
 * console must have stayed free of warnings and errors throughout.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
});
afterAll(() => typist?.machine.stop());

test("a question finds an answer that holds", async () => {
  const { page, button } = typist;
  const written: string[] = [];
  // Listens before the help is opened, so that what is written while it loads and searches is
  // caught too.
  page.on("console", (message) => {
    if (/^(?:warning|error)$/.test(message.type())) written.push(message.text());
  });
  const heading = (name: string) => page.getByRole("heading", { name, exact: true });
  await button("Help").click();
  await heading("Find an answer").waitFor();
  await expectAccessibleInBothModes(page, "help");

  await page.keyboard.press("Control+k");
  await page.keyboard.type("Is there a dark mode");
  await page.getByRole("button", { name: /^Choose a theme/ }).waitFor();
  await expectAccessibleInBothModes(page, "a search in the help");
  await page.keyboard.press("Enter");
  await heading("Switch between light and dark").waitFor();
  await expectAccessibleInBothModes(page, "a help document");

  await button("Settings").click();
  await button("Theme").click();
  await page.getByRole("radio", { name: "Dark", exact: true }).click();
  expect(await page.locator("html").getAttribute("data-mode")).toBe("dark");
  await page.keyboard.press("Escape");

  await page.getByRole("toolbar").getByRole("button", { name: "Help" }).click();
  // The help opens again with the earlier search still in place. Clearing it brings back the start
  // page, which offers the document that was read.
  await page.getByRole("button", { name: "Clear" }).click();
  await page.getByText("Continue reading").waitFor();
  await heading("Choose a theme").waitFor();
  // The page would say so if its policy had kept the search from its worker.
  expect(written).toEqual([]);
});
