import { execFile, spawn } from "node:child_process";
import { once } from "node:events";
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

const options = { cwd: root, shell: process.platform === "win32" };
// The same language and time zone for everybody, neither English nor UTC: there, a test or the app
// could take a text or a day for the user's own, and nobody would see.
const env = { ...process.env, LC_ALL: "de_DE.UTF-8", LANGUAGE: "de", TZ: "Europe/Berlin" };

interface Check {
  name: string;
  hasPassed: boolean;
  output: string;
}

function check(name: string, program: string, ...args: string[]) {
  return new Promise<Check>((resolve) => {
    execFile(program, args, { ...options, maxBuffer: Infinity }, (error, output, errors) =>
      resolve({ name, hasPassed: !error, output: output + errors || String(error ?? "") }),
    );
  });
}

// They run while the app is built for the tests, and are told last, where they are seen.
const checks = [check("types", "tsc", "-p", "tsconfig.json"), check("lint", "biome", "check", ".")];
const tests = spawn("vitest", args, { ...options, env, stdio: "inherit" });
const [status] = await once(tests, "exit");
let hasPassed = status === 0;
for (const one of await Promise.all(checks)) {
  console.log(`${one.name}: ${one.hasPassed ? "passed" : "failed"}\n${one.output}`);
  hasPassed &&= one.hasPassed;
}
process.exit(hasPassed ? 0 : 1);
