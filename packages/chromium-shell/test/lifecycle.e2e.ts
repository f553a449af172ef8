/*
 * Checks how the app and its browser start, end and give way to another instance, with a new app
 * for each test. `start` runs the shared build and notes the app in `apps`, and `afterEach` stops
 * whatever is noted, so a test may end while its apps still run. The tests act on the app's
 * process by signals, on the browser's processes by the profile in their command line, and on the
 * main process through `run`. Giving an app's `userData` to a second `start` makes both use one
 * profile. An exit of [0, null] is an end in order, [1, null] one with an error.
 */
import { execFileSync } from "node:child_process";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout } from "node:timers/promises";
import { afterAll, afterEach, beforeAll, describe, expect, onTestFinished, test } from "vitest";
import { findBrowser } from "../src/chromium/find-browser";
import { openDisplay, type TestDisplay } from "../src/testing";
import { buildApp, startApp, type TestApp, until } from "./start-app";

let display: TestDisplay;
let built: string;
const apps: TestApp[] = [];

beforeAll(async () => {
  [display, built] = await Promise.all([openDisplay(), buildApp()]);
});
afterEach(async () => {
  // `splice(0)` empties the list as it hands it over, so the next test doesn't stop these apps
  // again.
  for (const app of apps.splice(0)) await app.stop();
});
afterAll(() => {
  display?.stop();
  rmSync(built, { recursive: true });
});

async function start(...options: Partial<Parameters<typeof startApp>[2]>[]) {
  // Later options win over earlier ones, and none at all gives an empty object.
  const app = await startApp(built, display, Object.assign({}, ...options));
  apps.push(app);
  return app;
}

/** A program of a test's own in the browser's place. */
function writeBrowser(script: string): string {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-"));
  // Works only while a test is running, so this function can't be called from a hook or while
  // tests are being collected.
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const program = join(folder, "chromium");
  writeFileSync(program, `#!/bin/sh\n${script}\n`, { mode: 0o755 });
  return program;
}

/** The browser processes that use an app's profile. */
function browserProcesses({ userData }: TestApp): number[] {
  try {
    // Looks at whole command lines for the start of the profile's path, which also matches the
    // folder "chromium" within it. `pgrep` fails when it finds nothing, and the empty list below
    // stands for that.
    return execFileSync("pgrep", ["-f", `user-data-dir=${userData}`], { encoding: "utf8" })
      .trim()
      .split("\n")
      .map(Number);
  } catch {
    return [];
  }
}

describe("the app's life", () => {
  test("ends with its last window, and the browser with it", async () => {
    const app = await start();
    await app.reported("shown");
    await app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[0]?.close());
    expect(await app.exited).toEqual([0, null]);
    // Compares the whole list, so both the order and the absence of further events count.
    expect(app.events).toEqual(["shown", "window-all-closed", "before-quit"]);
    expect(browserProcesses(app)).toEqual([]);
  });

  test.each(["SIGTERM", "SIGINT"] as const)("ends in order on %s", async (signal) => {
    const app = await start();
    await app.reported("shown");
    app.child.kill(signal);
    expect(await app.exited).toEqual([0, null]);
    expect(app.events).toContain("before-quit");
    expect(browserProcesses(app)).toEqual([]);
  });

  test("leaves no browser behind when it is killed, and can start again at once", async () => {
    const app = await start();
    await app.reported("shown");
    // A process can't catch this signal, so the app gets no chance to close its browser.
    app.child.kill("SIGKILL");
    await app.exited;
    // Its socket is still there, which must not keep the next one out.
    const next = await start({ userData: app.userData });
    await next.reported("shown");
    await next.stop();
    // Both apps use this profile, so the list is empty only when the browsers of both are gone.
    await until(() => browserProcesses(app).length === 0);
  });

  test("waits for the browser of an app that was killed to let go of the profile", async () => {
    // Chromium exits with this while another one has its profile.
    const program = writeBrowser(
      `[ -e "$0.free" ] || { touch "$0.free"; exit 21; }\nexec "${findBrowser()}" "$@"`,
    );
    // The first run of the script finds no "chromium.free", creates it and exits with 21. The
    // second finds it and becomes the real browser. A window therefore shows that the app has
    // tried again.
    const app = await start({ env: { QUILLFIELD_CHROMIUM: program } });
    await app.reported("shown");
    await app.stop();
  });

  test("starts again while the one before it still waits for its browser", async () => {
    const app = await start();
    await app.reported("shown");
    const signalBrowser = (signal: string) =>
      execFileSync("pkill", [signal, "-f", `user-data-dir=${app.userData}`]);
    // A halted browser can't end, which holds the app between "before-quit" and its exit for as
    // long as the test needs.
    signalBrowser("-STOP");
    app.child.kill("SIGTERM");
    await app.reported("before-quit");
    const next = await start({ userData: app.userData });
    // For it to have looked for the other one.
    await setTimeout(1_000);
    // Lets the browser go on and end. The first app then exits, and the next one can have the
    // profile.
    signalBrowser("-CONT");
    expect(await app.exited).toEqual([0, null]);
    await next.reported("shown");
  });

  test("ends in order when the folder it was started in is gone", async () => {
    const app = await start();
    await app.reported("shown");
    await app.run(() => {
      // The function reaches the app as text, without this file's imports, so it fetches the
      // module by itself.
      const { mkdtempSync, rmdirSync } = process.getBuiltinModule("node:fs");
      const folder = mkdtempSync("/tmp/gone-");
      // From the removal on, asking for the current folder fails in the app's process.
      process.chdir(folder);
      rmdirSync(folder);
    });
    app.child.kill("SIGTERM");
    expect(await app.exited).toEqual([0, null]);
    expect(browserProcesses(app)).toEqual([]);
  });

  test("says so and ends when its browser dies", async () => {
    const app = await start();
    await app.reported("shown");
    // The oldest has started the others. It may have the highest number, as they begin anew.
    execFileSync("pkill", ["-KILL", "-o", "-f", `user-data-dir=${app.userData}`]);
    expect(await app.exited).toEqual([1, null]);
    expect(app.output()).toContain("its browser has ended unexpectedly");
    // The test app's own `zenity` has written its arguments to a file in the profile folder, which
    // is read here.
    expect(app.shownError()).toContain("its browser has ended unexpectedly");
  });

  // Each row's variables win over those that `startApp` sets. Patterns that end in `.*\n$` let
  // only one line follow, as the dot doesn't match a line break. The row for the display that
  // doesn't answer has the `s` flag and takes several lines.
  test.each([
    ["a display", { DISPLAY: "", WAYLAND_DISPLAY: "" }, /needs a graphical desktop.*\n$/],
    [
      "a display that answers",
      { DISPLAY: ":4711" },
      /^Quillfield's browser could not start.*Missing X server/s,
    ],
    ["a browser", { PATH: "/nowhere" }, /^Quillfield needs Chromium, Chrome or Edge: .*\n$/],
    ["the chosen browser", { QUILLFIELD_CHROMIUM: "/" }, /^QUILLFIELD_CHROMIUM names \/, .*\n$/],
  ])("needs %s, and says what is wrong", async (_what, env, message) => {
    const app = await start({ env });
    expect(await app.exited).toEqual([1, null]);
    expect(app.output()).toMatch(message);
  });

  test("is activated on macOS, where it lives on without a window", async () => {
    // There the browser outlives its windows too.
    const program = writeBrowser(`exec "${findBrowser()}" "$@" --keep-alive-for-test`);
    const app = await start({ env: { QUILLFIELD_CHROMIUM: program } });
    await app.reported("shown");
    await app.run(({ app: electronApp, BrowserWindow }) => {
      // Code that asks for the platform from now on is told macOS. A plain assignment wouldn't do,
      // as the property is read-only.
      Object.defineProperty(process, "platform", { value: "darwin" });
      process.getSystemVersion = () => "26.1";
      electronApp.removeAllListeners("window-all-closed");
      // Electron quits by default when nothing listens for this event, so an empty listener
      // replaces the removed one.
      electronApp.on("window-all-closed", () => {});
      // Opens one window each time, so the number of windows tells whether the event came.
      electronApp.on("activate", () => {
        new BrowserWindow().loadURL("about:blank");
      });
    });
    const countWindows = () => app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows().length);
    // Asked until it goes: a window that has only just opened may miss the request.
    const closeWindow = () =>
      until(async () => {
        await app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[0]?.close());
        return (await countWindows()) === 0;
      });

    await closeWindow();
    // Uses the profile of the running app, which has no window at this point. The window counted
    // next is the one from "activate".
    await start({ userData: app.userData });
    await until(async () => (await countWindows()) === 1);
    await closeWindow();
    // A click in the Dock opens a window of the browser's own, as this does.
    const profile = `--user-data-dir=${join(app.userData, "chromium")}`;
    const env = { ...process.env, ...display.env };
    // With the same profile, this start hands over to the browser that is already running and
    // ends, so the call returns.
    execFileSync(program, [profile, "--no-sandbox"], { env, stdio: "ignore" });
    await until(async () => (await countWindows()) === 1);
    await closeWindow();
    // The user quits the browser, which is all they see of the app.
    execFileSync("pkill", ["-TERM", "-o", "-f", "--", profile]);
    expect(await app.exited).toEqual([0, null]);
  });

  test("keeps what the page has stored", async () => {
    const app = await start();
    const page = await app.page();
    await page.evaluate(() => localStorage.setItem("theme", "forest"));
    // A signal and not `stop()`, which would delete the profile that the next app has to read.
    app.child.kill("SIGTERM");
    await app.exited;
    const next = await start({ userData: app.userData });
    expect(await (await next.page()).evaluate(() => localStorage.getItem("theme"))).toBe("forest");
  });

  test("goes on in the first instance when it is started again", async () => {
    const app = await start();
    await app.reported("shown");
    await app.run(({ app: electronApp }) =>
      electronApp.on("second-instance", (_event, argv, _folder, data) => {
        process.send?.({ event: `${argv.at(-1)} ${JSON.stringify(data)}` });
      }),
    );

    const second = await start({ userData: app.userData, args: ["quillfield://roadmap"] });
    // The second app ends by itself and without an error once the first one has its arguments.
    expect(await second.exited).toEqual([0, null]);
    await app.reported('quillfield://roadmap {"from":"test"}');
  });
});
