// Plays each game some hundred times as typists of several kinds would, and prints how long they last
// and how far they get. The games' figures are set by it.
import { join } from "node:path";
import { createServer } from "vite";
import { root } from "./root.ts";

const RUNS = 200;
const SPEEDS = [15, 30, 50, 70, 90, 120];
const SLIPS = [0, 0.03, 0.06, 0.08];

const server = await createServer({
  root,
  configFile: false,
  logLevel: "error",
  server: { middlewareMode: true, watch: null },
  appType: "custom",
});
const { GAMES, simulate } = (await server.ssrLoadModule(
  join(root, "apps/service/src/games/simulation/simulate.ts"),
)) as typeof import("../apps/service/src/games/simulation/simulate.ts");

for (const game of GAMES) {
  console.log(`\n${game.title}: minutes at the tenth, half and ninetieth run of a hundred`);
  for (const speed of SPEEDS) {
    const cells = SLIPS.map((slips) => {
      const { minutes, reached, score } = simulate(game, { speed, slips }, RUNS);
      const times = minutes.map((time) => time.toFixed(1)).join(" ");
      return `${slips * 100}% slips: ${times}, ${game.stage} ${reached.join("-")}, ${score}`.padEnd(
        50,
      );
    });
    console.log(`${String(speed).padStart(4)} wpm  ${cells.join("")}`.trimEnd());
  }
}
await server.close();
