import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { openDisplay, openPage } from "@quillfield/chromium-shell/testing";
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { root } from "../../../scripts/root.ts";
import { finishFirstRun } from "../test/finish-first-run.ts";

const STARTS = 5;

/** Starts the app as its user does, and answers how long its first screen took to be painted. */
async function timeStart(env: NodeJS.ProcessEnv) {
  const startedAt = Date.now();
  const start = spawn("npm", ["start"], { cwd: root, env, stdio: ["ignore", "pipe", "ignore"] });
  start.stdout.resume();
  try {
    const page = await openPage(join(env.XDG_CONFIG_HOME ?? "", "quillfield-local"));
    await page.getByRole("button", { name: "Sign in with browser" }).waitFor();
    const paintedAt = await page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          new PerformanceObserver((list) => {
            const last = list.getEntries().at(-1);
            if (last) resolve(performance.timeOrigin + last.startTime);
          }).observe({ type: "largest-contentful-paint", buffered: true });
        }),
    );
    return paintedAt - startedAt;
  } finally {
    start.kill("SIGTERM");
    // Unlike "exit", this waits for everything that npm started, which shares the pipe.
    await once(start, "close");
  }
}

export async function bench(): Promise<Measure[]> {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-start-"));
  const display = await openDisplay();
  const env = {
    ...process.env,
    ...display.env,
    XDG_CONFIG_HOME: join(folder, "config"),
    XDG_DATA_HOME: join(folder, "data"),
    QUILLFIELD_REMOTE_DEBUGGING: "1",
  };
  finishFirstRun(join(env.XDG_CONFIG_HOME, "quillfield-local"));
  try {
    // The first start builds what changed and makes the profile.
    await timeStart(env);
    const times: number[] = [];
    for (let round = 0; round < STARTS; round += 1) times.push(await timeStart(env));
    return [
      {
        name: "npm start to the first painted screen",
        value: percentile(times, 50) / 1000,
        unit: "s",
        goal: 2,
      },
    ];
  } finally {
    display.stop();
    rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
  }
}
