import { expect } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { playGame } from "./steps";
import { testsInOrder } from "./tests-in-order";
import { readLastRun, startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
const test = testsInOrder({
  async start() {
    typist = await startTypist();
    await typist.button("Games").click();
  },
  stop: async () => typist?.machine.stop(),
});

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

test("a score of a game during which the service went away is ranked later", async () => {
  const { machine, page } = typist;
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
