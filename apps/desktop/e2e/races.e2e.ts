/*
 * Lets two users on two machines race each other through one service, which the first machine
 * runs. The hook before the tests signs both up and leaves them on the throwdowns page; `players`
 * keeps them in the order of `machines`, Ada first and Ben second. The tests share these pages and
 * run in order: the second begins on the results that the first leaves open, and makes its race
 * through the page's bridge instead of the form.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { signUp } from "./sign-in";
import { type Machine, startMachine, until } from "./start-machine";
import { createRace, typeFast, waitForStart } from "./steps";

let machines: Machine[] = [];
const players: Page[] = [];

beforeAll(async () => {
  machines = [await startMachine(), await startMachine()];
  await machines[0]?.startService();
  for (const [index, machine] of machines.entries()) {
    const name = ["Ada", "Ben"][index] ?? "";
    const person = { name, email: `${name.toLowerCase()}@example.com` };
    const { page } = await machine.startApp();
    await signUp(machine, page, person);
    await page.getByText(person.email).waitFor();
    await press(page, "Leagues & Throwdowns");
    players.push(page);
  }
});
afterAll(() => Promise.all(machines.map((machine) => machine.stop())).then(() => {}));

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

async function join(page: Page, code: string) {
  await press(page, "Join");
  await page.getByLabel("Throwdown Code").fill(code);
  await page.keyboard.press("Enter");
}

/**
 * Counts the letters that the passage draws as typed: 0 before the start, 2 after “so”.
 */
const countTyped = (page: Page) =>
  page.locator(".whitespace-break-spaces .text-foreground").count();

test("two people on two machines race each other and get the same results", async () => {
  const [ada, ben] = players as [Page, Page];
  await press(ada, "New Throwdown");
  await ada.getByLabel("Title").waitFor();
  await expectAccessibleInBothModes(ada, "a new race");
  const card = await createRace(ada, "Across the sea");
  await expectAccessibleInBothModes(ada, "the hub");
  const code = await card.getByText(/^\w{3}-\w{3}$/).textContent();
  await card.getByRole("button", { name: "Join to lobby" }).click();

  // Ben types the code in lower case, so joining must not hang on the case in which the card shows
  // it.
  await join(ben, (code ?? "").toLowerCase());
  await ben.getByText("2/4 here").waitFor();
  await press(ben, "Ready");
  await ada.getByText("Ben — ready").waitFor({ state: "attached" });

  await expectAccessibleInBothModes(ada, "the lobby");

  // Whoever is elsewhere types as soon as the others.
  await press(ben, "Library");
  await press(ben, "Settings");
  await press(ada, "Start");
  const input = ben.getByLabel("Typing input");
  await input.waitFor({ state: "attached" });
  // These keys come before the start and must leave no trace, which the count of 0 below checks.
  await ben.keyboard.type("too early");
  const [first, second] = await Promise.all([waitForStart(ada), waitForStart(ben)]);
  // A page on a busy machine draws late; one that counted by itself would be off by seconds.
  expect(Math.abs(first.startedAt - second.startedAt)).toBeLessThan(2_000);
  expect(await countTyped(ben)).toBe(0);

  await typeFast(ada, first.text);
  const progress = ben.getByRole("progressbar", { name: "Ada's progress" });
  await until(async () => (await progress.getAttribute("aria-valuenow")) === "100");
  await expectAccessibleInBothModes(ben, "the track");
  await typeFast(ben, second.text);
  const standings = players.map(async (page) => {
    const list = page.getByRole("listitem").filter({ hasText: " wpm · 100%" });
    // Two rows at 100% mean that both racers are in; a list read sooner could differ between the
    // pages for a moment.
    await list.nth(1).waitFor();
    return list.allTextContents();
  });
  const [atAda, atBen] = await Promise.all(standings);
  expect(atAda).toEqual(atBen);
  await expectAccessibleInBothModes(ben, "the results");
  expect(await ben.locator("h2:focus").textContent()).toMatch(/Results|You won/);
});

test("from a shared link through a run and two reloads, the racer stays in the race", async () => {
  const [ada, ben] = players as [Page, Page];
  await Promise.all(players.map((page) => press(page, "Back to Throwdowns")));
  const race = await ada.evaluate(() =>
    window.api.throwdown.create({
      title: "Once more",
      textSource: "custom",
      textBody: "so be it",
      isPublic: true,
    }),
  );
  const { webBaseUrl } = await ada.evaluate(() => window.api.config.get());
  const shared = await fetch(`${webBaseUrl}/throwdowns/join-by-code/${race?.joinCode}`);
  // Takes the app's link out of the web page, up to the closing quote.
  const [link = ""] = (await shared.text()).match(/quillfield-local:[^"]+/) ?? [];
  await machines[1]?.openLink(link);
  // Creating the race does not put the host in the lobby: Ben comes in through the link as 1 of 4,
  // and Ada makes it 2 by joining.
  await ben.getByText("1/4 here").waitFor();
  await ben.reload();
  await join(ada, race?.joinCode ?? "");
  await ben.getByText("2/4 here").waitFor();

  // Ben is in the middle of a run of his own when the race starts, and its “a” must not count
  // among his letters there.
  await press(ben, "Dashboard");
  await press(ben, "Warm up");
  await ben.getByRole("dialog").getByRole("button", { name: "Start" }).click();
  await ben.getByLabel("Typing input").waitFor({ state: "attached" });
  await ben.keyboard.type("a");
  await press(ada, "Start");
  await Promise.all(players.map(waitForStart));
  await typeFast(ben, "so");
  expect(await countTyped(ben)).toBe(2);
  // Four of the eight characters of “so be it”, spaces included, make the 50 that Ben's page waits
  // for.
  await typeFast(ada, "so b");
  const progress = ben.getByRole("progressbar", { name: "Ada's progress" });
  const seesAda = () => until(async () => (await progress.getAttribute("aria-valuenow")) === "50");
  await seesAda();
  await ben.reload();
  await ben.getByLabel("Typing input").waitFor({ state: "attached" });
  await typeFast(ben, "so");
  expect(await countTyped(ben)).toBe(2);
  // Ada types nothing in between, so the reloaded page has to find her 50 again without a new key
  // from her.
  await seesAda();

  await press(ada, "End throwdown");
  await ada.getByRole("dialog", { name: "End this" }).getByText("End throwdown").click();
  await Promise.all(players.map((page) => page.getByText(/^The host ended/).waitFor()));
});
