// Plays each game some hundred times as typists of several kinds would, and prints how long they last
// and how far they get. The games' figures are set by it.
import { join } from "node:path";
import { createServer } from "vite";
import { root } from "./root.ts";

const RUNS = 200;
const SPEEDS = [15, 20, 30, 45, 70, 100];
const SLIPS = [0.03, 0.08];
const MENDS = ["at once", "late", "never"] as const;

/**
 * Only loads the TypeScript module below with its imports: in middleware mode it listens on no
 * port of its own, and without a watcher it ignores later changes.
 */
const server = await createServer({
  root,
  configFile: false,
  logLevel: "error",
  server: { middlewareMode: true, watch: null, ws: false },
  appType: "custom",
});
const { GAMES, simulate } = (await server.ssrLoadModule(
  join(root, "apps/service/src/games/simulation/simulate.ts"),
)) as typeof import("../apps/service/src/games/simulation/simulate.ts");

/**
 * Seven columns: one without slips, then two rates by three ways of mending. A rate of 0.03 reads
 * "3% mended late", for example.
 */
const TYPISTS = [
  { slips: 0, mends: "at once" as const, name: "no slips" },
  ...SLIPS.flatMap((slips) =>
    MENDS.map((mends) => ({ slips, mends, name: `${slips * 100}% mended ${mends}` })),
  ),
];
const cell = (text: string) => text.padEnd(26);

for (const game of GAMES) {
  console.log(
    `\n${game.title}: score, minutes at the tenth and ninetieth run of a hundred, ${game.stage}`,
  );
  console.log(`      ${TYPISTS.map(({ name }) => cell(name)).join("")}`.trimEnd());
  for (const speed of SPEEDS) {
    const cells = TYPISTS.map(({ slips, mends }) => {
      // The middle one of the minutes is skipped, and of what was reached only the middle one is
      // shown.
      const { minutes, reached, score } = simulate(game, { speed, slips, mends }, RUNS);
      const [short = 0, , long = 0] = minutes;
      return cell(`${Math.round(score)}, ${short.toFixed(1)}-${long.toFixed(1)}, ${reached[1]}`);
    });
    // Four places and two spaces match the six spaces that open the heading, so the columns line
    // up.
    console.log(`${String(speed).padStart(4)}  ${cells.join("")}`.trimEnd());
  }
}
await server.close();
