import type { Page } from "playwright-core";
import { type Machine, until } from "./start-machine";

export interface Person {
  name: string;
  email: string;
}

/**
 * Signs a person in with the code that the browser's page would show. The page itself has its own
 * tests: a browser for every machine that needs a user would cost more than the rest of most tests.
 */
export async function signIn(
  machine: Machine,
  page: Page,
  { name, email }: Person,
  step: "create" | "sign-in" = "sign-in",
) {
  const before = machine.openedAddresses().length;
  await page.getByRole("button", { name: "Sign in with browser" }).click();
  const address = await until(() => machine.openedAddresses()[before]);
  const answer = await fetch(address, {
    method: "POST",
    headers: { origin: new URL(address).origin },
    body: new URLSearchParams({ step, name, email, password: "a long password" }),
  });
  const code = /#token=([\w-]+)/.exec(await answer.text())?.[1];
  if (!code) throw new Error("The page has no code for the app");
  await page.getByPlaceholder("Paste authorization code").fill(code);
  await page.getByRole("button", { name: "Use code" }).click();
}

export const signUp = (machine: Machine, page: Page, person: Person) =>
  signIn(machine, page, person, "create");
