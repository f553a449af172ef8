// Runs one of the TypeScript scripts beside it, after installing what a fresh clone lacks.
// Plain JavaScript without dependencies: any Node 20 or later must be able to start it.
import { spawn } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { constants } from "node:os";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const windows = process.platform === "win32";
const stamp = join(root, "node_modules", ".installed");

let child = null;
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) {
  process.on(signal, () => child?.kill(signal));
}
// npm starts scripts through a shell that keeps signals to itself: without npm, we end too.
const parent = process.ppid;
setInterval(() => {
  if (process.ppid !== parent) child?.kill("SIGTERM");
}, 500).unref();

function run(command, args, options = {}) {
  return new Promise((resolve) => {
    child = spawn(command, args, { cwd: root, stdio: "inherit", ...options });
    child.on("error", (error) => {
      console.error(`Could not run ${command}: ${error.message}`);
      resolve(1);
    });
    child.on("exit", (code, signal) => resolve(code ?? 128 + constants.signals[signal]));
  });
}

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

const [script, ...args] = process.argv.slice(2);
const path = [join(root, "node_modules", ".bin"), process.env.PATH].join(delimiter);
const node = join(root, "node_modules", "node", "bin", windows ? "node.exe" : "node");
const status = await run(node, [join(root, "scripts", `${script}.ts`), ...args], {
  env: { ...process.env, PATH: path },
});
process.exit(status);
