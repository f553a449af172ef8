import { type ChildProcess, spawn, spawnSync } from "node:child_process";
import { once } from "node:events";
import { setTimeout as wait } from "node:timers/promises";

/** The screen that the tests' windows open on: the present one, or one of their own. */
export interface TestDisplay {
  env: { DISPLAY: string };
  stop(): void;
}

export async function openDisplay(): Promise<TestDisplay> {
  if (process.env.DISPLAY) return { env: { DISPLAY: process.env.DISPLAY }, stop() {} };
  // Xvfb picks a free number itself and writes it to the given descriptor.
  const server = spawn("Xvfb", ["-displayfd", "3", "-screen", "0", "1920x1080x24"], {
    stdio: ["ignore", "ignore", "ignore", "pipe"],
  });
  const [number] = await once(server.stdio[3] as NodeJS.ReadableStream, "data");
  const env = { DISPLAY: `:${String(number).trim()}` };
  // Without a window manager, windows get no focus and don't change their size.
  const startManager = () => spawn("openbox", { stdio: "ignore", env: { ...process.env, ...env } });
  let manager = startManager();
  while (!hasManager(env)) {
    await wait(20);
    // On a busy machine it may give up on a screen that has only just come.
    if (manager.exitCode !== null) manager = startManager();
  }
  const started: ChildProcess[] = [manager, server];
  return { env, stop: () => started.forEach((child) => void child.kill()) };
}

/** Window managers announce themselves on the root window once they are at work. */
function hasManager(env: { DISPLAY: string }): boolean {
  const args = ["-root", "_NET_SUPPORTING_WM_CHECK"];
  const { stdout } = spawnSync("xprop", args, {
    env: { ...process.env, ...env },
    encoding: "utf8",
  });
  return stdout.includes("window id");
}
