import { spawnSync } from "node:child_process";
import { ensureBrowser } from "./browser.ts";
import { root } from "./root.ts";
import { findOnPath, installSystemPackages } from "./system-packages.ts";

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
].filter(({ program }) => !findOnPath(program));
if (process.platform === "linux" && missing.length > 0) {
  const { ok, byHand } = installSystemPackages(missing.map(({ name }) => name));
  if (!ok) {
    console.error(`The tests need ${missing.map(({ name }) => name).join(", ")}: ${byHand}`);
    process.exit(1);
  }
}

const steps = [
  { name: "types", command: ["tsc", "-p", "tsconfig.json"] },
  { name: "lint", command: ["biome", "check", "."] },
  { name: "tests", command: ["vitest", "run", ...process.argv.slice(2)] },
];
for (const { name, command } of steps) {
  console.log(`\n${name}`);
  const [program = "", ...args] = command;
  const result = spawnSync(program, args, {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (result.status !== 0) process.exit(result.status ?? 1);
}
