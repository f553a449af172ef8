/*
 * Plays games in one running app and checks their cards, their keyboard input and their scores.
 * The tests share the typist that beforeAll starts and depend on their order: the first ones fetch
 * the games, which the later ones open again. Scores are read back from the machine's data folder
 * or asked for through window.api in the page.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { gameFrame, playGame } from "./steps";
import { readLastRun, startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
  await typist.button("Games").click();
});
// When startTypist fails, typist is still undefined, and the optional call keeps this hook from
// adding a second error.
afterAll(async () => typist?.machine.stop());

for (const [title, gameId] of [
  ["Ghost Hunt", "ghost-hunt"],
  ["Slingshot", "slingshot"],
  ["Postmark", "postmark"],
] as const) {
  test(`${title} is fetched, played to its end and ranked on its card`, async () => {
    const { machine, page, button } = typist;
    const card = page.getByRole("listitem").filter({ has: button(title) });
    await card.getByText("Get").waitFor();
    // Once, beside a card that has a rank already.
    if (gameId === "slingshot") await expectAccessibleInBothModes(page, "games");
    await playGame(page, title, {
      onScore: async () =>
        expect((await readLastRun(machine.userData)).row).toMatchObject({
          mode: "game",
          game_id: gameId,
        }),
    });
    await card.getByText("#1 of 1").waitFor();
    await card.getByText("Play").waitFor();
  });
}

test("what dead keys and input methods make is typed once, and so is a held key", async () => {
  const { page, button } = typist;
  await button("Slingshot").click();
  const game = gameFrame(page);
  await game.getByRole("button", { name: "Play" }).click({ delay: 700 });
  // Key events and compositions are sent over the DevTools protocol, which lets the key, its code
  // and its text be set apart from each other.
  const devtools = await page.context().newCDPSession(page);
  const press = (press: Parameters<typeof devtools.send<"Input.dispatchKeyEvent">>[1]) =>
    devtools.send("Input.dispatchKeyEvent", press);
  const insert = (text: string) => devtools.send("Input.insertText", { text });
  const letters = game.locator(".typed-line p").first();
  // Taking a string apart gives its characters, so these are the first three letters of the line
  // to type.
  const [first = "", second = "", third = ""] = (await letters.textContent()) ?? "";
  /** Which letters are marked as typed. */
  const expectMarks = (right: number, wrong: number) =>
    until(async () => {
      // Both counts are compared as one text: one right letter and no wrong one give "1,0".
      const marked = [".right", ".wrong"].map((mark) => letters.locator(mark).count());
      return (await Promise.all(marked)).join() === [right, wrong].join();
    });

  // A dead key opens a composition, and the next key ends it.
  await press({ type: "rawKeyDown", key: "Dead", windowsVirtualKeyCode: 229 });
  await devtools.send("Input.imeSetComposition", { text: "´", selectionStart: 1, selectionEnd: 1 });
  await insert(first);
  await expectMarks(1, 0);
  // Or there is no composition, and the next key names itself but types what both make.
  await press({ type: "rawKeyDown", key: "Dead", code: "Quote" });
  // The key names the expected letter but its text is a quotation mark. The marks become 1 and 1,
  // so the text is what counts; going by the key would give 2 and 0.
  await press({ type: "keyDown", key: second, text: '"' });
  await expectMarks(1, 1);
  await page.keyboard.press("Backspace");
  await expectMarks(1, 0);
  // Picked from a list of characters, without a key.
  await insert(second);
  await expectMarks(2, 0);

  await page.keyboard.press("Control+c");
  // Goes round once for each of the four letters of "held", so the key goes down four times before
  // it's released. From two right letters, Control+c adds nothing, the held key adds one and the
  // "#" adds a wrong one: 3 and 1.
  for (const _ of "held") await page.keyboard.down(third);
  await page.keyboard.up(third);
  await game.locator("canvas").click();
  await insert("#");
  await expectMarks(3, 1);
  await page.keyboard.press("Escape");
  await game.getByRole("button", { name: "Leave" }).click();
});

test("a score of a game during which the service went away is ranked later", async () => {
  const { machine, page } = typist;
  // Slingshot has a score from its earlier test. With that gone, the one found at the end must
  // come from the run below.
  await page.evaluate(() => window.api.game.clearScore("slingshot"));
  await playGame(page, "Slingshot", {
    onStart: machine.stopService,
    result: "Its score joins the leaderboard once the service can be reached.",
  });
  await machine.startService();
  await until(() =>
    page.evaluate(async () => (await window.api.game.myScore("slingshot")).me !== null),
  );
});

test("a player's best is the board's, wherever it was made", async () => {
  const { page, button } = typist;
  // Submitted through the bridge and not by playing, so the game can't know the 90,000 from a run
  // in its own frame.
  await page.evaluate(() => window.api.game.submitScore({ gameId: "slingshot", score: 90_000 }));
  await button("Slingshot").click();
  await gameFrame(page).getByText("Your best: 90,000 light years").waitFor();
});
