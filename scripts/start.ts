import { type ChildProcess, spawn, spawnSync } from "node:child_process";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { parseArgs } from "node:util";
import { ensureBrowser } from "./browser.ts";
import { findChanged } from "./build-changed.ts";
import { findPortHolder } from "./port-holder.ts";
import { root } from "./root.ts";
import { serviceDataFolder, servicePort } from "./settings.ts";

const { values, positionals } = parseArgs({
  options: { dev: { type: "boolean", default: false } },
  allowPositionals: true,
});

if (process.platform === "linux" && !process.env.DISPLAY && !process.env.WAYLAND_DISPLAY) {
  console.error("Quillfield needs a display: start it from a desktop session, or set DISPLAY.");
  process.exit(1);
}
ensureBrowser();

const outFolder = join(root, "dist", "app");
const options = { outFolder, environment: "local" } as const;
const { stale } = findChanged(options, values.dev ? ["main", "bridge", "service"] : undefined);
if (stale.length > 0) {
  // In a process of its own: the build tools need more memory than the whole app.
  const build = [join(root, "scripts", "build.ts"), ...stale];
  const { status } = spawnSync(process.execPath, build, { stdio: "inherit" });
  if (status !== 0) process.exit(status ?? 1);
}

const children: ChildProcess[] = [];
const launch = (script: string, args: string[], env: NodeJS.ProcessEnv = {}) => {
  // Reading the source maps slows every start; only developers need them.
  const options = values.dev ? ["--enable-source-maps"] : [];
  const child = spawn(process.execPath, [...options, script, ...args], {
    stdio: "inherit",
    env: { ...process.env, ...env },
  });
  children.push(child);
  return child;
};
const stop = () => {
  for (const child of children) if (child.exitCode === null) child.kill("SIGTERM");
};
const signals = ["SIGINT", "SIGTERM", "SIGHUP"] as const;
for (const signal of signals) process.on(signal, stop);

const dataFolder = serviceDataFolder();
/** The app sends its session to whoever holds the service's port. */
const refuseStranger = async () => {
  const holder = await findPortHolder(servicePort, dataFolder);
  if (holder !== "another") return holder;
  stop();
  console.error(
    `Quillfield can't start: port ${servicePort} is taken. Close the program that uses it, or set QUILLFIELD_SERVICE_PORT to a free one.`,
  );
  process.exit(1);
};

// A second `npm start` only hands its arguments to the running app, which has its service already.
if ((await refuseStranger()) === "nobody") {
  const service = launch(join(outFolder, "service", "service.js"), [], {
    QUILLFIELD_SERVICE_PORT: String(servicePort),
    QUILLFIELD_SERVICE_DATA: dataFolder,
  });
  // Somebody else may have taken the port in the meantime.
  service.on("exit", (code) => code && refuseStranger());
}

const main = join(outFolder, "main", "main.js");
if (!values.dev) {
  // The app takes this process over: one of its own would start later and need more memory.
  for (const signal of signals) process.off(signal, stop);
  process.on("exit", stop);
  process.argv.splice(1, Infinity, main, ...positionals);
  await import(pathToFileURL(main).href);
} else {
  const { startPageServer } = await import("./page-server.ts");
  const page = await startPageServer(options);
  console.log(`Every part of the design system: ${page.url}#gallery`);
  const app = launch(main, positionals, { QUILLFIELD_DEV_SERVER: page.url });
  app.on("exit", async (code) => {
    stop();
    await page.close();
    process.exit(code ?? 1);
  });
}
