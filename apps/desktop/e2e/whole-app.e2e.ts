/*
 * Takes one new user through sign-up, a lesson, a plan, a race, a game, the badges and the help,
 * all in a single test on one machine. Each part begins on the screen where the part before it
 * ended, so the order of the steps matters, and a failure early on ends the whole walk. The test
 * itself handles the buttons and headings, while the typing is left to the shared steps.
 */
import { lessonByOrdinal } from "@quillfield/academy/specs";
import { expect, onTestFinished, test } from "vitest";
import { signUp } from "./sign-in";
import { startMachine } from "./start-machine";
import {
  answerQuestions,
  createRace,
  passDrill,
  playGame,
  typeFast,
  typeFirstPassage,
  typePassage,
  waitForBadge,
  waitForStart,
} from "./steps";

const ada = { name: "Ada Moor", email: "ada@example.com" };

test("a new user finds the way through the whole app", async () => {
  const machine = await startMachine({ firstRun: true, motion: true });
  // Registered before the service and the app start, so the machine is stopped even when one of
  // those steps throws.
  onTestFinished(machine.stop);
  await machine.startService();
  const { page } = await machine.startApp();
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const heading = (name: string) => page.getByRole("heading", { name, exact: true }).waitFor();

  // The first run.
  await press("Get started");
  await press("No thanks");
  await signUp(machine, page, ada);
  await press("Continue");
  await typeFirstPassage(page);
  await press("Continue to dashboard");

  // A lesson.
  await press("Academy");
  await press("Begin");
  await press("Skip the intro");
  await page.getByText("Two new keys, about 20 minutes.").waitFor();
  await page.keyboard.press("Enter");
  // The first screen of lesson 1 supplies both the heading to wait for and the keys that passDrill
  // sends.
  const [drill] = lessonByOrdinal(1)?.screens ?? [];
  await heading(drill?.label ?? "");
  await passDrill(page, drill?.body ?? "");
  await page.keyboard.press("Escape");
  // isEnabled doesn't wait for a disabled button to change, so passDrill has to have seen "Passed"
  // first.
  expect(await page.getByRole("button", { name: "Next" }).isEnabled()).toBe(true);

  // A plan.
  await press("Roadmap");
  await press("Start my assessment");
  // The goal of the first run is filled in as soon as it is known.
  await page.getByText(/^[34] left to answer/).waitFor();
  await answerQuestions(page);
  await press("Start assessment");
  const dialog = page.getByRole("dialog");
  // Three passages are typed: the first two lead to another, the third to the roadmap. The click
  // comes before the next typePassage because that reads its text from the page.
  for (const next of ["Next passage", "Next passage", "Build my roadmap"]) {
    await typePassage(page);
    await dialog.getByRole("button", { name: next }).click();
  }
  await press("See my roadmap");
  await page.getByText("0 of 20 days done").waitFor();

  // A race.
  await press("Leagues & Throwdowns");
  await press("New Throwdown");
  const card = await createRace(page, "Alone at sea");
  await card.getByRole("button", { name: "Join to lobby" }).click();
  await press("Start");
  // No key goes out before the alert says GO. The keys are then spaced in real time, 43 ms apart,
  // because typeAhead moves only the page's own clock.
  await typeFast(page, (await waitForStart(page)).text);
  await page.getByRole("listitem").filter({ hasText: " wpm · 100%" }).waitFor();
  await press("Back to Throwdowns");

  // A game.
  await press("Games");
  await playGame(page, "Ghost Hunt");
  await page.getByText("#1 of 1").waitFor();

  // A badge, earned on the way.
  await press("Badges");
  await waitForBadge(page, "First Steps");

  // Help.
  await press("Help");
  await heading("Find an answer");
  await page.keyboard.press("Control+k");
  await page.keyboard.type("why did I lose my streak");
  // Enter acts on the current entry, so the search must have arrived at this one first.
  await page.locator("[aria-current=true]", { hasText: "Read your dashboard" }).waitFor();
  await page.keyboard.press("Enter");
  await heading("What keeps a streak");
});
