/*
 * Drives the Academy in a running app through three tests that share one machine, one page and
 * whatever progress the tests before them have left. The first takes a quick check inside a
 * chapter, the second passes lesson 1 and enters lesson 2, and the third restarts the app and
 * resumes there, so their order matters. Lesson 1 is typed from its own spec, which also tells
 * what each screen has to show.
 */
import { lessonByOrdinal } from "@quillfield/academy/specs";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { passDrill } from "./steps";
import { startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
let page: Page;
beforeAll(async () => {
  typist = await startTypist();
  ({ page } = typist);
});
// Still undefined if the start failed, and then there is nothing to stop.
afterAll(async () => typist?.machine.stop());

const heading = (name: string) => page.getByRole("heading", { name, exact: true });
/**
 * Chains the presses, so that a key goes out only once the one before it is done.
 */
const press = (...keys: string[]) =>
  keys.reduce((done, key) => done.then(() => page.keyboard.press(key)), Promise.resolve());

/** Answers the question on show with one of its options, and tells which was right. */
async function answer(option: number): Promise<number> {
  const options = page.getByRole("radio");
  await options.first().waitFor();
  // Option 0 takes Space alone; option 2 takes ArrowDown twice and then Space.
  await press(...Array<string>(option).fill("ArrowDown"), "Space");
  await page.getByText("Right answer").waitFor({ state: "attached" });
  // Read before Enter, which moves on from this question.
  const labels = await page.getByRole("radiogroup").locator("label").allTextContents();
  await press("Enter");
  return labels.findIndex((label) => label.includes("Right answer"));
}

test("a section's check can be taken again, and is never in the way", async () => {
  await page.getByRole("button", { name: "Academy", exact: true }).click();
  await heading("Lesson 1 · Two ridges bring you home").waitFor();
  await expectAccessibleInBothModes(page, "academy");
  await page.getByRole("button", { name: "Begin" }).click();
  await page.getByText("1/17").waitFor();
  await expectAccessibleInBothModes(page, "chapter");

  await press("Enter");
  await page.getByText("Quick check · 1 of 2").waitFor();
  const right = [await answer(0)];
  await page.getByText("Quick check · 2 of 2").waitFor();
  right.push(await answer(right[0] === 0 ? 0 : 1));
  await page.getByRole("button", { name: "Retake the check" }).or(heading("Full marks.")).waitFor();
  await expectAccessibleInBothModes(page, "quick check");
  // Full marks come at once only if option 0 was right both times. With [2, 1], the first answer
  // was wrong, so the check is taken again with options 2 and 1, in the order of the questions.
  if (right[0] !== 0 || right[1] !== 0) {
    await page.getByRole("button", { name: "Retake the check" }).click();
    for (const option of right) await answer(option);
  }
  await heading("Full marks.").waitFor();
  await press("Enter");
  await page.getByText("3/17").waitFor();
});

test("lesson 1 is passed with the keyboard alone, and opens lesson 2", async () => {
  await page.getByRole("button", { name: "Skip the intro" }).press("Enter");
  await page.getByText("Two new keys, about 20 minutes.").waitFor();
  await press("Enter");
  // Without a lesson there would be no screens to type, and the wait for the passed heading would
  // fail.
  for (const { label, body } of lessonByOrdinal(1)?.screens ?? []) {
    await heading(label).waitFor();
    expect(await page.locator("pre").textContent()).toBe(body);
    // Next has to stay shut until the drill on this screen is passed.
    expect(await page.getByRole("button", { name: "Next" }).isDisabled()).toBe(true);
    await passDrill(page, body);
    await press("Escape", "Enter");
  }
  await heading("Lesson passed.").waitFor();
  await expectAccessibleInBothModes(page, "lesson");
  await press("Enter");
  const card = (title: string) => page.getByRole("button", { name: title });
  expect(await card("D and K").isEnabled()).toBe(true);
  // Passing one lesson opens the next one, not the one after it.
  expect(await card("S and L").isEnabled()).toBe(false);
  await expectAccessibleInBothModes(page, "all lessons");

  await press("Enter", "Enter");
  await page.getByText("2/9").waitFor();

  await page.getByRole("toolbar").getByRole("button", { name: "Dashboard" }).click();
  // Not on the way back, which stands where the button was.
  await page.locator("h2:focus").waitFor();
  await page.getByRole("button", { name: "All lessons", exact: true }).click();
  await card("Two ridges bring you home").click();
  await page.getByText("1/7").waitFor();
});

test("the course goes on after a restart where it was left", async () => {
  const stored = () =>
    page.evaluate(async () => {
      const { lessons } = await window.api.academy.progress();
      return lessons.find(({ lessonOrdinal }) => lessonOrdinal === 2)?.resumeStep;
    });
  // The 2/9 reached in the test before is step 1 counted from zero. Stopping the app before that
  // is stored could lose the place.
  await until(async () => (await stored()) === 1);
  await typist.app.stop();
  // Replaces the shared page, which the heading and press helpers read anew on each call, so they
  // work on the restarted app.
  ({ page } = await typist.machine.startApp());
  await page.getByRole("button", { name: "Academy", exact: true }).click();
  // Lesson 1 was the last one opened, yet the course still stands at lesson 2.
  await heading("Lesson 2 · D and K: one finger moves, three rest").waitFor();
  await page.getByRole("button", { name: "Resume" }).click();
  await page.getByText("3/17").waitFor();
  await page.getByRole("button", { name: "Skip the intro" }).click();
  await page.getByText("2/9").waitFor();
  await page.getByRole("button", { name: "Academy", exact: true }).click();
  await page.getByRole("button", { name: "Resume" }).waitFor();
});
