import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { playGame } from "./steps";
import { readLastRun, startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
  await typist.button("Games").click();
});
afterAll(() => typist?.machine.stop());

test.each([
  ["Ghost Hunt", "ghost-hunt"],
  ["Slingshot", "slingshot"],
  ["Postmark", "postmark"],
])("%s is fetched, played to its end and ranked on its card", async (title, gameId) => {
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
