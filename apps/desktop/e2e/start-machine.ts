import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import {
  appendFileSync,
  chmodSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { delimiter, join } from "node:path";
import type { Readable } from "node:stream";
import { findBrowser } from "@quillfield/chromium-shell/find-browser";
import { openDisplay, openPage } from "@quillfield/chromium-shell/testing";
import { inject, vi } from "vitest";
import { finishFirstRun } from "../test/finish-first-run";
import { openKeyring } from "./keyring";
import { runningApps } from "./running-apps";

const build = inject("build");
const servicePort = inject("servicePorts")[Number(process.env.VITEST_POOL_ID) - 1] ?? 0;

export const until = <Value>(condition: () => Value | Promise<Value>) =>
  vi.waitUntil(condition, { timeout: 120_000, interval: 50 });

/**
 * A user's machine for one test: a screen, folders of its own, the service, and a note of every
 * address that the app asks the system to open. The user knows the app already, unless it is to be
 * their `firstRun`.
 */
export async function startMachine({
  firstRun = false,
  /** Whether the desktop shows notifications. */
  notifications = false,
  /** Whether the user wants to see things move, which keeps the processor busy. */
  motion = false,
  env = {} as NodeJS.ProcessEnv,
} = {}) {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-"));
  const display = await openDisplay();
  const opened = join(folder, "opened");
  const programs = join(folder, "bin");
  mkdirSync(programs);
  const program = (name: string, script: string) => {
    writeFileSync(join(programs, name), `#!/bin/sh\n${script}\n`);
    chmodSync(join(programs, name), 0o755);
  };
  program("xdg-open", `echo "$1" >> "${opened}"`);
  // The dialogs: the user takes the offered name of a file to save, and reads fast.
  const saved = join(folder, "saved");
  mkdirSync(saved);
  const asked = join(folder, "asked");
  writeFileSync(asked, "");
  program(
    "zenity",
    `echo "$*" >> "${asked}"\nfor option; do echo "${saved}/\${option##*/}"; done | tail -n 1`,
  );

  // The same pages, on a quarter of the dots: without a graphics card, drawing them takes its time,
  // and so do looking for one and waking a hundred times a second for sounds that nobody hears.
  const sparing =
    "--force-device-scale-factor=0.5 --disable-gpu --in-process-gpu --audio-buffer-size=8192";
  program("chromium", `exec "${findBrowser()}" "$@" ${sparing}`);

  // The desktop's notification service, which gives every notification the number 7.
  const notified = join(folder, "notified");
  const signals = join(folder, "signals");
  writeFileSync(notified, "");
  writeFileSync(signals, "");
  if (notifications) {
    program(
      "gdbus",
      `case "$*" in
        monitor*) exec tail -f "${signals}";;
        *Notify*) echo "$*" >> "${notified}"; echo "(uint32 7,)";;
        *) echo "('test', '1')";;
      esac`,
    );
  }

  const downloads = join(folder, "downloads");
  const config = join(folder, "config");
  mkdirSync(config);
  writeFileSync(join(config, "user-dirs.dirs"), `XDG_DOWNLOAD_DIR="${downloads}"\n`);

  const keyring = await openKeyring(folder, {
    ...process.env,
    ...display.env,
    PATH: [programs, process.env.PATH].join(delimiter),
    XDG_CONFIG_HOME: config,
    XDG_DATA_HOME: join(folder, "data"),
    QUILLFIELD_REMOTE_DEBUGGING: "1",
    QUILLFIELD_CHROMIUM: join(programs, "chromium"),
    QUILLFIELD_SERVICE_PORT: String(servicePort),
    ...env,
  });
  const userData = join(config, "quillfield-local");
  if (!firstRun) finishFirstRun(userData);
  const launch = (...args: string[]) =>
    spawn(process.execPath, [join(build, "main", "main.js"), ...args], { env: keyring.env });

  let service: ChildProcess | null = null;
  async function stopService() {
    if (!service) return;
    const exited = once(service, "exit");
    service.kill("SIGTERM");
    service = null;
    await exited;
  }
  const running = new Set<{ stop(): Promise<void> }>();

  return {
    userData,
    /** Where the user saves what the app asks them about. */
    saved,
    /** Where the app saves by itself. */
    downloads,

    async startService() {
      service = spawn(process.execPath, [join(build, "service", "service.js")], {
        stdio: ["ignore", "pipe", "inherit"],
        // Wherever the user is.
        env: { ...keyring.env, TZ: "UTC", QUILLFIELD_SERVICE_DATA: join(folder, "service") },
      });
      // It says so when it answers.
      const said = once(service.stdout as Readable, "data").then(() => true);
      if (!(await Promise.race([said, once(service, "exit").then(() => false)]))) {
        throw new Error("The service ended before it answered");
      }
      return { url: `http://127.0.0.1:${servicePort}` };
    },

    stopService,

    /** The addresses that the app has handed to the system so far. */
    openedAddresses: () =>
      existsSync(opened) ? readFileSync(opened, "utf8").trim().split("\n") : [],

    /** The notifications that the desktop was asked to show, one a line. */
    notifications: () => readFileSync(notified, "utf8").trim().split("\n"),

    clickNotification: () =>
      appendFileSync(
        signals,
        "/org/freedesktop/Notifications: org.freedesktop.Notifications.ActionInvoked (uint32 7, 'default')\n",
      ),

    /** Starts the app and answers its window's page. */
    async startApp(...args: string[]) {
      const child = launch(...args);
      let output = "";
      for (const stream of [child.stdout, child.stderr]) {
        stream.on("data", (text) => {
          output += text;
        });
      }
      const exited = once(child, "exit");
      const app = {
        child,
        exited,
        output: () => output,
        page: await openPage(userData).catch((error: Error) => {
          throw new Error(`${error.message}. It wrote: ${output}`);
        }),
        async stop() {
          running.delete(app);
          runningApps.delete(app);
          if (child.exitCode === null && child.signalCode === null) child.kill("SIGTERM");
          await exited;
        },
      };
      running.add(app);
      runningApps.add(app);
      if (!motion) await app.page.emulateMedia({ reducedMotion: "reduce" });
      return app;
    },

    /** What the app has shown in dialogs of the system, one a line. */
    systemDialogs: () => readFileSync(asked, "utf8"),

    /**
     * Starts the app as the system does for a link, waits until that one ends and answers its exit
     * code: it hands the link to the app that runs.
     */
    async openLink(link: string): Promise<number | null> {
      const [code] = await once(launch(link), "exit");
      return code;
    },

    async stop() {
      for (const app of running) await app.stop();
      await stopService();
      keyring.stop();
      display.stop();
      rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}

export type Machine = Awaited<ReturnType<typeof startMachine>>;
