import { expect } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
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
    await playGame(page, title, async () =>
      expect((await readLastRun(machine.userData)).row).toMatchObject({
        mode: "game",
        game_id: gameId,
      }),
    );
    await card.getByText("#1 of 1").waitFor();
    await card.getByText("Play").waitFor();
  });
}
