/*
 * Finds and starts texts in one running app by keyboard, from the dashboard and by link. The tests
 * go on from where the one before stopped, and they follow the focus by its name, since the next
 * key goes to whatever has it.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { until } from "./start-machine";
import { startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
});
afterAll(async () => typist?.machine.stop());

/** The name or text of what has the focus. */
const focused = () =>
  typist.page.evaluate(() => {
    const { activeElement } = document;
    return activeElement?.getAttribute("aria-label") ?? activeElement?.textContent ?? "";
  });

/**
 * Looks before it presses, so nothing happens when the focus is there already. It gives up after
 * 40 presses, which keeps a name that can't be reached from looping forever.
 */
async function tabTo(name: string) {
  for (let steps = 0; (await focused()) !== name; steps += 1) {
    if (steps === 40) throw new Error(`Tab never comes to "${name}"`);
    await typist.page.keyboard.press("Tab");
  }
}

const typing = () => until(async () => (await focused()) === "Typing input");

test("a text is found and practised by the keyboard alone", async () => {
  const { page, button } = typist;
  await tabTo("Library");
  await page.keyboard.press("Enter");
  await page.getByLabel("Search passages").waitFor();
  await tabTo("Search passages");
  await page.keyboard.type("sky is");
  await button("Practice: Why the sky is blue").waitFor();
  // What was found stands in the place of the text to begin with.
  expect(await page.getByText("Start here").count()).toBe(0);
  // The first Enter moves the focus from the search to the text that was found, and the second one
  // starts it.
  await page.keyboard.press("Enter");
  expect(await focused()).toBe("Practice: Why the sky is blue");
  await page.keyboard.press("Enter");
  await typing();
  const text = page.locator(".whitespace-break-spaces");
  const [word = ""] = ((await text.textContent()) ?? "").split(" ");
  // Typed letters get the foreground colour, so joined together they have to spell exactly the
  // word that was typed.
  await page.keyboard.type(word);
  expect((await text.locator(".text-foreground").allTextContents()).join("")).toBe(word);

  await page.keyboard.press("Escape");
  // Leaving the text gives the focus back to the entry it was started from, so the keyboard can go
  // on from there.
  await until(async () => (await focused()) === "Practice: Why the sky is blue");
  await tabTo("Clear");
  await page.keyboard.press("Enter");
  await page.getByText("Pick up where you left off").waitFor();
});

test("a text picked on the dashboard takes the next key", async () => {
  const { page, button } = typist;
  await button("Dashboard").click();
  await button("From library").click();
  await page.getByRole("dialog").getByLabel("Search passages").fill("sky is");
  await page.keyboard.press("Enter");
  await page.keyboard.press("Enter");
  await typing();
});

test("a link starts its text in its language, or says that there is none", async () => {
  const { machine, page } = typist;
  // The test before ended inside a text, which is left first so that the typing input seen below
  // belongs to the link.
  await page.keyboard.press("Escape");
  await machine.openLink("quillfield-local://library/why-the-sky-is-blue?lang=de");
  await typing();
  await page.locator(".typed-text").getByText("Sonnenlicht").waitFor();
  await page.keyboard.press("Escape");
  await machine.openLink("quillfield-local://library/gone");
  await page.getByRole("alert").getByText("That passage isn't available").waitFor();
});
