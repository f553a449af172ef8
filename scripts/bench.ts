import { globSync } from "node:fs";
import { join } from "node:path";
import { createServer } from "vite";
import type { Measure } from "./measure.ts";
import { root } from "./root.ts";

// The server would otherwise choose "development", and the pages it measures get React's slow build.
process.env.NODE_ENV = "production";
const server = await createServer({
  root,
  configFile: false,
  logLevel: "error",
  server: { middlewareMode: true, watch: null },
  appType: "custom",
});
let missed = 0;
for (const file of globSync("{apps,packages}/*/bench/*.bench.ts", { cwd: root }).sort()) {
  const { bench } = (await server.ssrLoadModule(join(root, file))) as {
    bench: () => Promise<Measure[]>;
  };
  for (const { name, value, unit, goal } of await bench()) {
    const met = value <= goal;
    if (!met) missed += 1;
    console.log(
      `${met ? "ok  " : "over"}  ${name}: ${value.toFixed(2)} ${unit} (goal ${goal} ${unit})`,
    );
  }
}
await server.close();
process.exit(missed > 0 ? 1 : 0);
