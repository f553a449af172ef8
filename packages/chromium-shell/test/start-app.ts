/*
 * Builds the test app and runs it as a child process that tests can drive. `buildApp` bundles the
 * main program and the bridge into a temporary folder, with the shell in the place of `electron`,
 * and `startApp` runs the result with Node and a profile folder. Both sides talk over the child's
 * message channel: a message with an `event` is added to `events`, and one with an `id` settles
 * the promise that `run` gave out. The caller removes the built folder, while `stop` removes the
 * profile if it was made here.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";
import { build, type InlineConfig } from "vite";
import { vi } from "vitest";
import { openPage, type TestDisplay } from "../src/testing";

type ElectronApi = typeof import("electron");

const folder = fileURLToPath(new URL("app", import.meta.url));

/** Builds the test app the way the real one is built, and answers the folder it is in. */
export async function buildApp(): Promise<string> {
  const outDir = mkdtempSync(join(tmpdir(), "shell-app-"));
  const shared: InlineConfig = { configFile: false, logLevel: "error", publicDir: false };
  const shell = "@quillfield/chromium-shell";
  await build({
    ...shared,
    resolve: { alias: { electron: shell } },
    ssr: { noExternal: true },
    build: {
      ssr: join(folder, "main.ts"),
      outDir,
      target: "node24",
      rolldownOptions: { output: { entryFileNames: "main.js" } },
    },
  });
  // Goes into the same folder as the first build, which `emptyOutDir: false` leaves in place.
  await build({
    ...shared,
    resolve: { alias: { electron: `${shell}/bridge` } },
    build: {
      outDir,
      emptyOutDir: false,
      target: "chrome130",
      lib: {
        entry: join(folder, "bridge.ts"),
        formats: ["iife"],
        name: "bridge",
        fileName: () => "bridge.js",
      },
    },
  });
  for (const name of ["page.html", "page.js"]) cpSync(join(folder, name), join(outDir, name));
  // The program that shows errors, whose user reads fast.
  const script = '#!/bin/sh\necho "$*" > "$TEST_USER_DATA/error"\n';
  mkdirSync(join(outDir, "bin"));
  // Has to be executable. `startApp` puts this folder first on the PATH, so the app finds this
  // program before a real one.
  writeFileSync(join(outDir, "bin", "zenity"), script, { mode: 0o755 });
  return outDir;
}

/**
 * Answers the first truthy value, so a condition can also hand over what it found. An error thrown
 * by the condition ends the wait at once, so one that may fail for a while has to catch it.
 */
export const until = <Value>(condition: () => Value | Promise<Value>) =>
  vi.waitUntil(condition, { timeout: 120_000, interval: 20 });

export type TestApp = Awaited<ReturnType<typeof startApp>>;

/** Starts the built test app with a new profile, or with the given one. */
export async function startApp(
  built: string,
  display: TestDisplay,
  options: { userData?: string; args?: string[]; env?: NodeJS.ProcessEnv } = {},
) {
  const userData = options.userData ?? mkdtempSync(join(tmpdir(), "shell-data-"));
  // The "ipc" entry opens the channel for `send` on both sides. The caller's variables come last
  // and can replace any of the others.
  const child = spawn(process.execPath, [join(built, "main.js"), ...(options.args ?? [])], {
    stdio: ["ignore", "pipe", "pipe", "ipc"],
    env: {
      ...process.env,
      ...display.env,
      PATH: [join(built, "bin"), process.env.PATH].join(delimiter),
      TEST_USER_DATA: userData,
      QUILLFIELD_REMOTE_DEBUGGING: "1",
      ...options.env,
    },
  });
  // Listens from the start, so an early exit isn't missed, and can be awaited again after the
  // process is gone.
  const exited = once(child, "exit") as Promise<[code: number | null, signal: string | null]>;
  // Keeps all events since the start, so `reported` also finds one that came before the wait.
  // Waiting for a second event of the same text returns at once.
  const events: string[] = [];
  const calls = new Map<number, PromiseWithResolvers<unknown>>();
  let output = "";
  let lastId = 0;

  child.stdout?.on("data", (text) => {
    output += text;
  });
  child.stderr?.on("data", (text) => {
    output += text;
  });
  child.on(
    "message",
    (message: { id?: number; event?: string; value?: unknown; error?: string }) => {
      if (message.event) events.push(message.event);
      // A message without an id is an event only and answers no call.
      if (message.id === undefined) return;
      const call = calls.get(message.id);
      if (message.error) call?.reject(new Error(message.error));
      else call?.resolve(message.value);
    },
  );

  return {
    child,
    exited,
    events,
    userData,
    output: () => output,
    /** What the user was shown in a box of its own. */
    shownError: () => readFileSync(join(userData, "error"), "utf8"),

    /** Waits until the app has reported the event. */
    reported: (event: string) => until(() => events.includes(event)),

    /** Runs a self-contained function in the app's main process. */
    run<Value>(work: (electron: ElectronApi) => Value): Promise<Awaited<Value>> {
      const call = Promise.withResolvers<unknown>();
      const id = ++lastId;
      // Noted before the message goes out, so the answer finds it. Ids count up and aren't used
      // twice.
      calls.set(id, call);
      // Only the text of the function travels, so it can't use variables or imports from around
      // it. Its result comes back as a message and has to survive that.
      child.send({ id, source: work.toString() });
      return call.promise as Promise<Awaited<Value>>;
    },

    page: () => openPage(userData),

    async stop() {
      // Both are null only while the process runs. An app that has already ended is not signalled,
      // but its profile is still removed.
      if (child.exitCode === null && child.signalCode === null) {
        child.kill("SIGTERM");
        await exited;
      }
      if (!options.userData) rmSync(userData, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}
