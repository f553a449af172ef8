/*
 * Runs every bench file of the apps and packages, one after another, and prints each figure beside
 * its goal. Vite loads the files, so they can be TypeScript. The exit code is 1 when any figure is
 * over.
 */
import { globSync } from "node:fs";
import { availableParallelism, loadavg } from "node:os";
import { join } from "node:path";
import { createServer } from "vite";
import type { Measure } from "./measure.ts";
import { root } from "./root.ts";

// The server would otherwise choose "development", and the pages it measures get React's slow build.
process.env.NODE_ENV = "production";
/**
 * Serves only to load modules: it opens no port of its own and watches no files.
 */
const server = await createServer({
  root,
  configFile: false,
  logLevel: "error",
  server: { middlewareMode: true, watch: null },
  appType: "custom",
});
// Before the measuring keeps the machine busy itself.
const [load = 0] = loadavg();
const cores = availableParallelism();
let missed = 0;
for (const file of globSync("{apps,packages}/*/bench/*.bench.ts", { cwd: root }).sort()) {
  const { bench } = (await server.ssrLoadModule(join(root, file))) as {
    bench: () => Promise<Measure[]>;
  };
  for (const { name, value, unit, goal } of await bench()) {
    // Lower is better, and a figure equal to its goal meets it.
    const met = value <= goal;
    if (!met) missed += 1;
    console.log(
      `${met ? "ok  " : "over"}  ${name}: ${value.toFixed(2)} ${unit} (goal ${goal} ${unit})`,
    );
  }
}
await server.close();
if (missed > 0) {
  console.log(`${missed} ${missed === 1 ? "figure is" : "figures are"} over the goal.`);
  // On 8 cores, a load above 2 brings the hint.
  if (load > cores / 4) {
    console.log(
      `Other programs kept this machine busy (a load of ${load.toFixed(1)} on ${cores} cores), which makes times longer. Measure again when it is idle.`,
    );
  }
}
process.exit(missed > 0 ? 1 : 0);
