import type { Page } from "playwright-core";
import { openBrowser } from "./open-browser";
import type { Person } from "./sign-in";
import { type Machine, until } from "./start-machine";

/**
 * Signs a person in as they would: through the browser page that the app opens. Answers the link
 * that the browser hands to the system and the code that the page shows.
 */
export async function approveInBrowser(
  machine: Machine,
  page: Page,
  person: Person,
  step: "create" | "sign in",
) {
  const before = machine.openedAddresses().length;
  await page.getByRole("button", { name: "Sign in with browser" }).click();
  const address = await until(() => machine.openedAddresses()[before]);
  const { page: web, close } = await openBrowser();
  try {
    await web.goto(address);
    if (step === "create") {
      await web.getByRole("link", { name: "Create an account" }).click();
      await web.getByLabel("Name").fill(person.name);
    }
    await web.getByLabel("Email").fill(person.email);
    await web.getByLabel("Password").fill("a long password");
    await web
      .getByRole("button", { name: step === "create" ? "Create account" : "Sign in" })
      .click();
    const link = await web.getByRole("link", { name: "Open Quillfield" }).getAttribute("href");
    const code = await web.getByLabel("Nothing happened?").inputValue();
    if (!link) throw new Error("The page has no link back to the app");
    return { link, code };
  } finally {
    await close();
  }
}
