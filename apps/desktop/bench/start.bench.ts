import { spawn } from "node:child_process";
import { once } from "node:events";
import {
  chmodSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { delimiter, join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { fileURLToPath, pathToFileURL } from "node:url";
import { findBrowser } from "@quillfield/chromium-shell/find-browser";
import { openDisplay, openPage } from "@quillfield/chromium-shell/testing";
import type { Page } from "playwright-core";
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { root } from "../../../scripts/root.ts";
import { finishFirstRun } from "../test/finish-first-run.ts";
import { readMemory } from "./read-memory";

const STARTS = 9;
/** A page that is looked into while it starts takes longer: until then it is left alone. */
const START_MS = 3_000;
/** After that, the browser has ended what it needs at its start alone. */
const IDLE_MS = 40_000;

interface Program {
  command: string;
  args: string[];
  /** Holds the browser's profile, in the folder "chromium". */
  userData: string;
}

/** Starts a program as its user does, and ends it after `use`. */
async function run<Value>(
  program: Program,
  env: NodeJS.ProcessEnv,
  use: (page: Page, pid: number) => Promise<Value>,
): Promise<Value> {
  const child = spawn(program.command, program.args, {
    cwd: root,
    env,
    stdio: ["ignore", "pipe", "ignore"],
  });
  child.stdout.resume();
  try {
    await wait(START_MS);
    return await use(await openPage(program.userData), child.pid ?? 0);
  } finally {
    child.kill("SIGTERM");
    // Unlike "exit", this waits for everything that npm started, which shares the pipe.
    await once(child, "close");
  }
}

/** Milliseconds from a program's start to its first painted screen. */
async function timeStart(program: Program, env: NodeJS.ProcessEnv) {
  const startedAt = Date.now();
  const paintedAt = await run(program, env, (page) =>
    page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          new PerformanceObserver((list) => {
            const last = list.getEntries().at(-1);
            if (last) resolve(performance.timeOrigin + last.startTime);
          }).observe({ type: "largest-contentful-paint", buffered: true });
        }),
    ),
  );
  return paintedAt - startedAt;
}

const signInButton = (page: Page) => page.getByRole("button", { name: "Sign in with browser" });

/** Kilobytes of script that the page loads before its first screen. */
async function measureScript(page: Page) {
  const scripts = new Set<string>();
  page.on("request", (request) => {
    if (request.resourceType() === "script") scripts.add(fileURLToPath(request.url()));
  });
  await page.reload();
  await signInButton(page).waitFor();
  return [...scripts].reduce((sum, file) => sum + statSync(file).size, 0) / 1_000;
}

/** Signs a new user in, with the code that the browser's page shows. */
async function signIn(page: Page, opened: string) {
  await signInButton(page).click();
  while (!existsSync(opened)) await wait(100);
  const address = readFileSync(opened, "utf8").trim();
  const account = { name: "Ada", email: "ada@example.com", password: "a long password" };
  const answer = await fetch(address, {
    method: "POST",
    headers: { origin: new URL(address).origin },
    body: new URLSearchParams({ step: "create", ...account }),
  });
  const code = /#token=([\w-]+)/.exec(await answer.text())?.[1] ?? "";
  await page.getByPlaceholder("Paste authorization code").fill(code);
  await page.getByRole("button", { name: "Use code" }).click();
  await page.getByText(account.email).waitFor();
}

export async function bench(): Promise<Measure[]> {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-start-"));
  const display = await openDisplay();
  const programs = join(folder, "bin");
  const opened = join(folder, "opened");
  mkdirSync(programs);
  writeFileSync(join(programs, "xdg-open"), `#!/bin/sh\necho "$1" > "${opened}"\n`);
  chmodSync(join(programs, "xdg-open"), 0o755);
  const env = {
    ...process.env,
    ...display.env,
    PATH: [programs, process.env.PATH].join(delimiter),
    XDG_CONFIG_HOME: join(folder, "config"),
    XDG_DATA_HOME: join(folder, "data"),
    QUILLFIELD_REMOTE_DEBUGGING: "1",
  };
  const app = {
    command: "npm",
    args: ["start"],
    userData: join(folder, "config", "quillfield-local"),
  };
  const line = join(folder, "line.html");
  writeFileSync(line, "<!doctype html><title>Bare</title><p>One line of text");
  const bare = {
    command: findBrowser() ?? "",
    args: [
      `--app=${pathToFileURL(line)}`,
      `--user-data-dir=${join(folder, "bare", "chromium")}`,
      "--remote-debugging-port=0",
      "--no-first-run",
      "--password-store=basic",
      ...(process.getuid?.() === 0 ? ["--no-sandbox", "--test-type"] : []),
    ],
    userData: join(folder, "bare"),
  };
  finishFirstRun(app.userData);
  try {
    // The first start builds what changed, and both make their profiles.
    await run(app, env, (page) => signInButton(page).waitFor());
    await timeStart(bare, env);
    const times = { app: [] as number[], bare: [] as number[] };
    for (let round = 0; round < STARTS; round += 1) {
      times.app.push(await timeStart(app, env));
      times.bare.push(await timeStart(bare, env));
    }
    const start = percentile(times.app, 50);

    const script = await run(app, env, measureScript);
    const idle = async (page: Page, pid: number) => {
      // Only disconnects: being watched takes memory as well.
      await page.context().browser()?.close();
      await wait(IDLE_MS);
      return readMemory(pid);
    };
    const [memory, bareMemory] = await Promise.all([
      run(app, env, async (page, pid) => {
        await signIn(page, opened);
        return idle(page, pid);
      }),
      run(bare, env, idle),
    ]);
    return [
      {
        name: "npm start to the first painted screen",
        value: start / 1_000,
        unit: "s",
        goal: 2,
      },
      {
        name: "the same against a bare browser window",
        value: start / percentile(times.bare, 50),
        unit: "times",
        // npm, Node and the browser start before anything of ours: that takes 1.55 times already.
        goal: 2.2,
      },
      { name: "script loaded before the first screen", value: script, unit: "kB", goal: 650 },
      {
        name: "memory on the dashboard against that window",
        value: memory / bareMemory,
        unit: "times",
        goal: 1.3,
      },
    ];
  } finally {
    display.stop();
    rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
  }
}
