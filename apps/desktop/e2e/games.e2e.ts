import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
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
])("%s is fetched, played to its end and ranked on its card", async (title, gameId) => {
  const { machine, page, button } = typist;
  const card = page.getByRole("listitem").filter({ has: button(title) });
  await card.getByText("Get").waitFor();
  await expectAccessibleInBothModes(page, "games");
  await button(title).click();

  const game = page.frameLocator("iframe");
  // A panel takes no press in its first moments, when the player may still be typing.
  const choose = (name: string) => game.getByRole("button", { name }).click({ delay: 700 });
  await choose("Play");
  const next = game.locator(".typed-line .next");
  let hasScored = false;
  await until(async () => {
    if (await game.getByRole("button", { name: "Play again" }).isVisible()) return true;
    const letter = await next.textContent({ timeout: 1_000 }).catch(() => null);
    // A word without a mistake scores. Then mistakes alone, until the game is lost.
    if (letter === " " && !hasScored) {
      await page.keyboard.press("Enter");
      hasScored = true;
    }
    if (letter !== null) await page.keyboard.press(hasScored ? "#" : letter);
    return false;
  });
  await game.getByText("1 player").waitFor();
  expect(readLastRun(machine.userData).row).toMatchObject({ mode: "game", game_id: gameId });

  await choose("Leave");
  await card.getByText("#1 of 1").waitFor();
  await card.getByText("Play").waitFor();
});
