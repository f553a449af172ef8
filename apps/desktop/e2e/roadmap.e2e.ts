/*
 * Follows one typist from the questionnaire through three passages to a plan, and then through a
 * drill passed without the service. `SLIPS` gives the typist the same mistakes in each passage, so
 * that the plan has known keys to name. The second test needs the plan that the first one builds.
 * `restart` replaces `app` and `page`, and the helpers read `page` when they are called, so they
 * follow to the new window.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, test, vi } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { answerQuestions, typeAhead, typePassage } from "./steps";
import { pressByKeyboard, readText, startTypist } from "./typist";

/** What this typist hits instead of a key, every time. */
const SLIPS: Readonly<Record<string, string>> = { b: "v", m: "n" };

type Typist = Awaited<ReturnType<typeof startTypist>>;

let machine: Typist["machine"];
let app: Typist["app"];
let page: Page;
beforeAll(async () => {
  ({ machine, app, page } = await startTypist());
});
afterAll(async () => machine?.stop());

const dialog = () => page.getByRole("dialog");
const press = (name: string, inside: Page | ReturnType<typeof dialog> = dialog()) =>
  pressByKeyboard(inside.getByRole("button", { name, exact: true }));

/**
 * A stopped app takes its page with it, so both variables must be set before anything is pressed;
 * the roadmap is then opened again, as the callers expect.
 */
async function restart() {
  await app.stop();
  app = await machine.startApp();
  page = app.page;
  await press("Roadmap", page);
}

test("a typist's questions, passages and the coach's words lead to a plan for their keys", async () => {
  await press("Roadmap", page);
  await press("Past roadmaps", page);
  await page.getByText("No past roadmaps yet.").waitFor();
  await press("Back to my roadmap", page);
  await press("Start my assessment", page);
  await dialog().getByText("4 left to answer").waitFor();
  await expectAccessibleInBothModes(page, "questionnaire");
  await answerQuestions(page);
  // Escape closes the open list, and leaves the answers.
  await pressByKeyboard(dialog().getByRole("combobox", { name: "Language" }));
  await page.getByRole("option", { name: "Deutsch" }).waitFor();
  await page.keyboard.press("Escape");
  await press("Start assessment");

  await typePassage(page, SLIPS);
  await dialog().getByText("Here's what stood out").waitFor();
  await dialog().getByText("is the key to work on").waitFor();
  await expectAccessibleInBothModes(page, "coach");
  await press("Next passage");

  // The app ends in the middle of a passage.
  await readText(page);
  await page.keyboard.type("De");
  await restart();
  // The passage handed in earlier counts; the two letters of the next one do not.
  await page.getByText("1 of at least 3 done").waitFor();
  await press("Resume", page);

  // The service goes away before the passage is handed in.
  await readText(page);
  await machine.stopService();
  await typePassage(page, SLIPS);
  await dialog().getByText("We couldn't reach the server.").waitFor();
  await machine.startService();
  // Nothing is typed again here: the passage has to have been kept while the service was away.
  await press("Try again");
  await press("Next passage");

  await typePassage(page, SLIPS);
  await press("Build my roadmap");
  await press("See my roadmap");
  for (const key of Object.keys(SLIPS)) {
    await page.getByText(`The way to “${key}”`).first().waitFor();
  }
  await expectAccessibleInBothModes(page, "plan");
});

test("a drill that is passed offline stays passed, and reaches the service later", async () => {
  await machine.stopService();
  await press("Begin", page);
  await typeAhead(page, await readText(page));
  await dialog().getByText("Mark hit. The next day is open.").waitFor();
  await press("Back to the plan");
  await page.getByText("1 of 20 days done").waitFor();

  await restart();
  await page.getByText("1 of 20 days done").waitFor();
  await press("Past roadmaps", page);
  await page.getByText("Past roadmaps need a connection.").waitFor();
  await press("Back to my roadmap", page);

  // The app is down while the service comes back, so the passed drill is still unsent when the app
  // starts again.
  await app.stop();
  await machine.startService();
  ({ page } = await machine.startApp());
  // Fifty seconds end the wait before that later attempt, so sending at the start has to do.
  await vi.waitUntil(
    () => page.evaluate(async () => (await window.api.roadmap.current())?.progress.done === 1),
    // Sent as the app starts: what waits is sent again a minute later.
    { timeout: 50_000, interval: 100 },
  );
});
