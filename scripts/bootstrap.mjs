// Runs one of the TypeScript scripts beside it, after installing what a fresh clone lacks.
// Plain JavaScript without dependencies: any Node 18 or later must be able to start it.
import { spawn } from "node:child_process";
import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readFileSync,
  realpathSync,
  renameSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import module from "node:module";
import { constants } from "node:os";
import { delimiter, dirname, join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const modules = join(root, "node_modules");
const windows = process.platform === "win32";

/** Runs a program in our place: it gets our signals, and we end as it does. */
function run(command, args, options = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, { cwd: root, stdio: "inherit", ...options });
    const signals = ["SIGINT", "SIGTERM", "SIGHUP"];
    const forward = (signal) => child.kill(signal);
    for (const signal of signals) process.on(signal, forward);
    child.on("error", (error) => {
      console.error(`Could not run ${command}: ${error.message}`);
      resolve(1);
    });
    child.on("exit", (code, signal) => {
      for (const name of signals) process.off(name, forward);
      resolve(code ?? 128 + constants.signals[signal]);
    });
  });
}

if (/[#?]/.test(root)) {
  // The build tool takes a path to end there.
  console.error(`Quillfield can't be built in ${root}: its path must have no "#" and no "?".`);
  process.exit(1);
}

// npm starts scripts through a shell that keeps signals to itself: without npm, we end too.
const parent = process.ppid;
setInterval(() => {
  if (process.ppid !== parent) process.kill(process.pid, "SIGTERM");
}, 500).unref();

const platform = `${process.platform}-${process.arch}`;
const node = join(modules, `node-${platform}`, "bin", windows ? "node.exe" : "node");
const stamp = join(modules, ".installed");
const wanted = createHash("sha256")
  .update(readFileSync(join(root, "package-lock.json")))
  .update(platform)
  .digest("hex");
const path = [dirname(node), join(modules, ".bin"), process.env.PATH].join(delimiter);
const withOurs = { ...process.env, PATH: path };
// The installation may replace the program that runs this.
const runner = realpathSync(process.execPath);

async function install(env) {
  // The age that a user asks of new packages is for choosing them: the lock file has chosen.
  const npm = ["npm", "ci", "--no-audit", "--no-fund", "--loglevel=error", "--min-release-age=0"];
  // On Windows, npm is a script for the shell.
  const [command, ...options] = windows ? ["cmd", "/c", ...npm] : npm;
  // A company's network may have an authority of its own, which only the system knows.
  const status = await run(command, options, { env: { NODE_USE_SYSTEM_CA: "1", ...env } });
  if (status !== 0) process.exit(status);
  if (!windows) {
    // Of several packages that bring the same program, npm before version 11 links none.
    rmSync(join(modules, ".bin", "node"), { force: true });
    symlinkSync(`../node-${platform}/bin/node`, join(modules, ".bin", "node"));
  }
}

/** Uses what the scripts need; answers 0 when it is there. */
function tryPackages(stdio) {
  const trial = "import 'vite'; import Database from 'better-sqlite3'; new Database(':memory:')";
  return run(node, ["--input-type=module", "-e", trial], { stdio });
}

if (!existsSync(node) || !existsSync(stamp) || readFileSync(stamp, "utf8") !== wanted) {
  console.log("Installing packages…");
  if (windows && existsSync(node)) {
    // It may be the one that runs, which Windows lets nobody delete, only move.
    mkdirSync(join(root, "dist"), { recursive: true });
    renameSync(node, join(root, "dist", "outgoing-node.exe"));
  }
  await install(process.env);
  if ((await tryPackages("ignore")) !== 0) {
    // Under an old Node, npm leaves out without a word what needs a newer one: ours, by then.
    await install(withOurs);
    const status = await tryPackages("inherit");
    if (status !== 0) process.exit(status);
  }
  writeFileSync(stamp, wanted);
}

const [name, ...args] = process.argv.slice(2);
const script = join(root, "scripts", `${name}.ts`);
if (runner === realpathSync(node)) {
  // Spares every later start the compiling of scripts, app and service.
  process.env.NODE_COMPILE_CACHE ??= join(modules, ".cache", "compiled");
  module.enableCompileCache(process.env.NODE_COMPILE_CACHE);
  process.argv.splice(1, 2, script);
  await import(pathToFileURL(script).href);
} else {
  // The machine's own Node, on the first run: from now on npm finds ours first.
  const again = [fileURLToPath(import.meta.url), name, ...args];
  process.exit(await run(node, again, { env: withOurs }));
}
