import { execFile, spawn } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import { ensureBrowser } from "./browser.ts";
import { root } from "./root.ts";
import { findOnPath, installSystemPackages } from "./system-packages.ts";

const args = ["run", ...process.argv.slice(2)];

if (process.platform === "linux") {
  ensureBrowser();
  // The app's tests open their windows on a virtual screen where there is none, watch them
  // from outside, and bring a key ring.
  const missing = [
    { program: "Xvfb", name: "xvfb" },
    { program: "openbox", name: "openbox" },
    { program: "xdotool", name: "xdotool" },
    { program: "xprop", name: "x11-utils" },
    { program: "dbus-daemon", name: "dbus" },
    { program: "gnome-keyring-daemon", name: "gnome-keyring" },
    { program: "xdg-open", name: "xdg-utils" },
    { program: "pdftotext", name: "poppler-utils" },
  ].flatMap(({ program, name }) => (findOnPath(program) ? [] : [name]));
  if (missing.length > 0) {
    const { ok, byHand } = installSystemPackages(missing);
    if (!ok) {
      console.error(`The tests need ${missing.join(", ")}: ${byHand}`);
      process.exit(1);
    }
  }
} else {
  console.log("Without the tests of the app in real windows, which run on Linux alone.");
  args.push("--project", "unit", "--project", "unit-pages");
}

/** Started as scripts: on Windows the commands need a shell, which takes arguments apart. */
const packages = join(root, "node_modules");
// The same language and time zone for everybody, neither English nor UTC: there, a test or the app
// could take a text or a day for the user's own, and nobody would see.
const env = { ...process.env, LC_ALL: "de_DE.UTF-8", LANGUAGE: "de", TZ: "Europe/Berlin" };

interface Check {
  name: string;
  hasPassed: boolean;
  output: string;
}

function check(name: string, script: string, ...args: string[]) {
  return new Promise<Check>((resolve) => {
    const options = { cwd: root, maxBuffer: Infinity };
    const command = [join(packages, script), ...args];
    execFile(process.execPath, command, options, (error, output, errors) =>
      resolve({ name, hasPassed: !error, output: output + errors || String(error ?? "") }),
    );
  });
}

// They run while the app is built for the tests, and are told last, where they are seen.
const checks = [
  check("types", "typescript/bin/tsc", "-p", "tsconfig.json"),
  check("lint", "@biomejs/biome/bin/biome", "check", "."),
];
const command = [join(packages, "vitest/vitest.mjs"), ...args];
const tests = spawn(process.execPath, command, { cwd: root, env, stdio: "inherit" });
const [status] = await once(tests, "exit");
let hasPassed = status === 0;
for (const one of await Promise.all(checks)) {
  console.log(`${one.name}: ${one.hasPassed ? "passed" : "failed"}\n${one.output}`);
  hasPassed &&= one.hasPassed;
}
process.exit(hasPassed ? 0 : 1);
