/*
 * Takes one user through a weekly competition against a running service, first with the service
 * there and then with it lost at the end of a run. Both tests ask the app itself, through its
 * window API, what is on and which passage is shortest, and type that passage. They share a
 * machine, and the second counts on the attempt that the first has used up.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { typeAhead } from "./steps";
import { readLastRun, startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
});
afterAll(async () => typist?.machine.stop());

/** What runs now, with the shortest of its passages. */
const findPassage = (page: Page) =>
  page.evaluate(async () => {
    const current = await window.api.competition.current();
    const languages = await window.api.languages.list();
    const [weekly] = current?.competitions ?? [];
    // Sorts a copy by word count and takes the first, so the tests type as little as they can.
    const [shortest] =
      weekly?.languages.toSorted((one, other) => one.wordCount - other.wordCount) ?? [];
    // Stops here with a plain reason; going on would type an empty passage into nothing.
    if (!weekly || !shortest) throw new Error("nothing is on");
    const { id: competitionId, title, attemptsUsed } = weekly;
    const text = await window.api.competition.text({ competitionId, language: shortest.language });
    return {
      competitionId,
      title,
      attemptsUsed,
      code: shortest.language,
      language: languages.find(({ code }) => code === shortest.language)?.name ?? "",
      body: text?.body ?? "",
    };
  });

test("somebody alone finds a competition, types it, and leads the boards", async () => {
  const { page, button } = typist;
  const { title, language, body } = await findPassage(page);
  await button("Global Leaderboard").click();
  // Nobody has a score yet, so this has to come before the first attempt.
  await page.getByText("No scores yet in English. Be the first.").waitFor();
  await expectAccessibleInBothModes(page, "an empty all-time board");

  await button("Compete now").first().click();
  await page.getByText("Open to everyone.").waitFor();
  await expectAccessibleInBothModes(page, "competitions");
  await page.getByRole("button", { name: title }).click();
  await button(language).click();
  await page.getByText(`No scores yet in ${language}. Be the first.`).waitFor();
  await expectAccessibleInBothModes(page, "a competition");
  // The rail leaves the ad to the page.
  expect(await page.getByRole("article", { name: /^Sponsored/ }).count()).toBe(1);

  await button("Start attempt").first().click();
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  await typeAhead(page, body);
  await page.getByRole("dialog", { name: "#1" }).getByText("Recorded").waitFor();
  await expectAccessibleInBothModes(page, "the rank");
  // Closes the dialog alone: the results behind it stay.
  await page.keyboard.press("Escape");
  await page.getByRole("dialog", { name: "#1" }).waitFor({ state: "detached" });
  await button("Download PDF").waitFor();
  await page.keyboard.press("Escape");

  await page.getByText("You hold first.").waitFor();
  await expectAccessibleInBothModes(page, "a board");
  // One of five attempts is used, which leaves four.
  await page.getByText("4/5", { exact: true }).waitFor();
  await button("Global Leaderboard").click();
  await page.getByTestId("podium").getByText("Ada", { exact: true }).waitFor();
});

test("a run that ends while the service is away counts later, and once", async () => {
  const { machine, app, page } = typist;
  // Asked for while the service still runs, since the text is needed to the last letter after it
  // has stopped.
  const { competitionId, code, body } = await findPassage(page);
  await machine.openLink(`quillfield-local://competition/${competitionId}?lang=${code}`);
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  // Holds back the last character, so that the run is under way but not over when the service
  // stops. Of "abc", "ab" is typed now and "c" afterwards.
  await typeAhead(page, body.slice(0, -1));
  await machine.stopService();
  await page.keyboard.type(body.slice(-1));
  await page.getByText("Network error").waitFor();
  await page.getByText("This run is saved").waitFor();
  // The run now has to outlast the app as well: only what was saved on the machine can be sent
  // after the restart.
  await app.stop();

  await machine.startService();
  const { page: later } = await machine.startApp();
  await later.getByText("ada@example.com").waitFor();
  // One attempt from the first test and this one make 2. Nothing is pressed to send the saved run,
  // so the restarted app has to do it by itself.
  await until(async () => (await findPassage(later)).attemptsUsed === 2);
  const sessionId = String((await readLastRun(machine.userData)).row.session_id);
  const run = { competitionId, sessionId };
  // Hands in the same session a second time. The count has to stay at 2, as a new attempt would
  // make it 3.
  const again = await later.evaluate((input) => window.api.competition.submitScore(input), run);
  expect(again).toMatchObject({ ok: true, result: { rank: 1, attemptsUsed: 2 } });
});
