/*
 * Finds programs on the PATH and uses that lookup to pick the system's package manager and run its
 * install commands. The commands are built once as argument lists, which serve both for running
 * them and for the text handed back to the user. Every outcome comes back as a result with a flag.
 */
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

/**
 * Names outrank folders: the second name is tried only after the first is in no folder.
 */
export function findOnPath(...names: string[]) {
  for (const name of names) {
    for (const folder of (process.env.PATH ?? "").split(delimiter)) {
      const file = join(folder, name);
      if (folder && existsSync(file)) return file;
    }
  }
  return null;
}

interface Installer {
  command: string;
  steps: (packages: string[]) => string[][];
}

/**
 * Order matters: the first command found on the PATH wins.
 */
const installers: Installer[] = [
  {
    command: "apt-get",
    steps: (packages) => [
      ["apt-get", "update", "-qq"],
      ["apt-get", "install", "-y", "-qq", ...packages],
    ],
  },
  { command: "dnf", steps: (packages) => [["dnf", "install", "-y", ...packages]] },
  { command: "pacman", steps: (packages) => [["pacman", "-S", "--noconfirm", ...packages]] },
  { command: "zypper", steps: (packages) => [["zypper", "-n", "install", ...packages]] },
];

/**
 * Installs system packages where that needs no question: as root, or with a password-free sudo.
 * Answers the command to run by hand when it could not.
 */
export function installSystemPackages(packages: string[]): { ok: boolean; byHand: string } {
  const installer = installers.find(({ command }) => findOnPath(command));
  if (process.platform !== "linux" || !installer) return { ok: false, byHand: "" };
  const steps = installer.steps(packages);
  // For xvfb under apt-get: "sudo apt-get update -qq && sudo apt-get install -y -qq xvfb".
  const byHand = steps.map((step) => `sudo ${step.join(" ")}`).join(" && ");
  const asRoot = process.getuid?.() === 0;
  // With -n, sudo fails instead of prompting; if sudo can't start, the status is null, which also
  // ends here.
  if (!asRoot && spawnSync("sudo", ["-n", "true"], { stdio: "ignore" }).status !== 0) {
    return { ok: false, byHand };
  }
  console.log(`Installing ${packages.join(", ")}…`);
  for (const step of steps) {
    const [command = "", ...args] = asRoot ? step : ["sudo", "-n", ...step];
    const result = spawnSync(command, args, {
      stdio: ["ignore", "ignore", "inherit"],
      env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
    });
    if (result.status !== 0) return { ok: false, byHand };
  }
  return { ok: true, byHand };
}
