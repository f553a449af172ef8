// Runs one of the TypeScript scripts beside it, after installing what a fresh clone lacks.
// Plain JavaScript without dependencies: any Node 20 or later must be able to start it.
import { spawn } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readFileSync, realpathSync, writeFileSync } from "node:fs";
import module from "node:module";
import { constants } from "node:os";
import { delimiter, join } from "node:path";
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

// npm starts scripts through a shell that keeps signals to itself: without npm, we end too.
const parent = process.ppid;
setInterval(() => {
  if (process.ppid !== parent) process.kill(process.pid, "SIGTERM");
}, 500).unref();

const stamp = join(modules, ".installed");
const wanted = createHash("sha256")
  .update(readFileSync(join(root, "package-lock.json")))
  .update(`${process.platform}-${process.arch}`)
  .digest("hex");
if (!existsSync(stamp) || readFileSync(stamp, "utf8") !== wanted) {
  console.log("Installing packages…");
  const status = await run("npm", ["ci", "--no-audit", "--no-fund", "--loglevel=error"], {
    shell: windows,
  });
  if (status !== 0) process.exit(status);
  writeFileSync(stamp, wanted);
}

const [name, ...args] = process.argv.slice(2);
const script = join(root, "scripts", `${name}.ts`);
const node = join(modules, "node", "bin", windows ? "node.exe" : "node");
if (realpathSync(process.execPath) === realpathSync(node)) {
  // Spares every later start the compiling of scripts, app and service.
  process.env.NODE_COMPILE_CACHE ??= join(modules, ".cache", "compiled");
  module.enableCompileCache(process.env.NODE_COMPILE_CACHE);
  process.argv.splice(1, 2, script);
  await import(pathToFileURL(script).href);
} else {
  // The machine's own Node, on the first run: from now on npm finds ours first.
  const path = [join(modules, ".bin"), process.env.PATH].join(delimiter);
  const again = [fileURLToPath(import.meta.url), name, ...args];
  process.exit(await run(node, again, { env: { ...process.env, PATH: path } }));
}
