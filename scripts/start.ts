import { type ChildProcess, spawn } from "node:child_process";
import { connect } from "node:net";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { ensureBrowser } from "./browser.ts";
import { buildChanged } from "./build-changed.ts";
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
await buildChanged(options, values.dev ? ["main", "bridge", "service"] : undefined);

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
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"] as const) process.on(signal, stop);

const answers = (port: number) =>
  new Promise<boolean>((resolve) => {
    const socket = connect(port, "127.0.0.1", () => {
      socket.destroy();
      resolve(true);
    });
    socket.on("error", () => resolve(false));
  });

// A second `npm start` only hands its arguments to the running app, which has its service already.
if (!(await answers(servicePort))) {
  launch(join(outFolder, "service", "service.js"), [], {
    QUILLFIELD_SERVICE_PORT: String(servicePort),
    QUILLFIELD_SERVICE_DATA: serviceDataFolder(),
  });
}

const environment: NodeJS.ProcessEnv = {};
let closePage = async () => {};
if (values.dev) {
  const { startPageServer } = await import("./page-server.ts");
  const server = await startPageServer(options);
  environment.QUILLFIELD_DEV_SERVER = server.url;
  console.log(`Every part of the design system: ${server.url}#gallery`);
  closePage = server.close;
}

const app = launch(join(outFolder, "main", "main.js"), positionals, environment);
app.on("exit", async (code) => {
  stop();
  await closePage();
  process.exit(code ?? 1);
});
