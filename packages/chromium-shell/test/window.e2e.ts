/*
 * Checks the app's windows from two sides: `xdotool` and `xprop` see and operate them on the test
 * display as a user and the desktop would, and `state` asks the main process what it believes.
 * What one side does takes time to reach the other, so most steps wait with `until` or `reported`.
 * The tests share one app and run in order, and a size or a handler that one sets stays for the
 * next. Tests that open a second window close it again, so that the first one is left. The last
 * test checks a download instead.
 */
import { execFileSync } from "node:child_process";
import { existsSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { openDisplay, type TestDisplay } from "../src/testing";
import { buildApp, startApp, type TestApp, until } from "./start-app";

let display: TestDisplay;
let built: string;
let app: TestApp;

beforeAll(async () => {
  [display, built] = await Promise.all([openDisplay(), buildApp()]);
  app = await startApp(built, display);
  await app.reported("shown");
});
afterAll(async () => {
  await app?.stop();
  display?.stop();
  rmSync(built, { recursive: true });
});

/**
 * The display's variables come last, so the programs act on the test display and not on the user's
 * own.
 */
const onDisplay = (program: string, ...args: string[]) =>
  execFileSync(program, args, { env: { ...process.env, ...display.env }, encoding: "utf8" }).trim();
const xdotool = (...args: string[]) => onDisplay("xdotool", ...args);
const geometry = (id: string) => xdotool("getwindowgeometry", id);

/** A page that a test drives believes itself focused: these tests only look from outside. */
const windowId = () =>
  until(() => {
    // `xdotool` fails when it finds no window, and an error would end the wait. The empty string
    // makes `until` ask again.
    try {
      return xdotool("search", "--onlyvisible", "--name", "^Fixed title$");
    } catch {
      // It finds none yet.
      return "";
    }
  });

/**
 * Without a window all four values are undefined. That is why the waits compare with true or false
 * and don't just negate.
 */
const state = () =>
  app.run(({ BrowserWindow }) => {
    const window = BrowserWindow.getAllWindows()[0];
    return {
      fullscreen: window?.isFullScreen(),
      minimized: window?.isMinimized(),
      focused: window?.isFocused(),
      bounds: window?.getBounds(),
    };
  });

describe("a window", () => {
  test("opens in its size, in the middle, under the title the app gave it", async () => {
    const id = await windowId();
    expect(geometry(id)).toContain("900x600");
    // 510 is what centres the window on a display 1920 wide: (1920 - 900) / 2.
    expect((await state()).bounds).toMatchObject({ x: 510, width: 900, height: 600 });
  });

  test("goes to full screen and back, also with the desktop's own key", async () => {
    await app.run(({ BrowserWindow }) => {
      const window = BrowserWindow.getAllWindows()[0];
      window?.on("enter-full-screen", () => process.send?.({ event: "full" }));
      window?.on("leave-full-screen", () => process.send?.({ event: "normal" }));
      window?.setFullScreen(true);
    });
    await app.reported("full");
    // The app's event doesn't prove that the window has its new size on the display, so that is
    // waited for too.
    await until(async () => geometry(await windowId()).includes("1920x1080"));
    expect((await state()).fullscreen).toBe(true);
    // Goes to whatever has the focus, as a key pressed by the user would.
    xdotool("key", "F11");
    await app.reported("normal");
    expect(await state()).toMatchObject({ fullscreen: false, bounds: { width: 900, height: 600 } });
  });

  test("becomes an icon, and comes back with the focus", async () => {
    await app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[0]?.minimize());
    await until(async () => (await state()).minimized === true);
    await until(async () => (await state()).focused === false);
    await app.run(({ BrowserWindow }) => {
      const window = BrowserWindow.getAllWindows()[0];
      window?.restore();
      window?.focus();
    });
    await until(async () => {
      const { focused, minimized } = await state();
      return focused && !minimized;
    });
  });

  test("has the keyboard again when the desktop brings it back", async () => {
    const id = await windowId();
    // Minimized from outside this time, so the app has to learn of it from the desktop.
    xdotool("windowminimize", id);
    await until(async () => (await state()).minimized === true);
    xdotool("windowactivate", id);
    await until(async () => (await state()).focused === true);
  });

  test("asks for attention while another has the focus, until it is told to stop", async () => {
    const id = await windowId();
    // `xprop` prints these words among the window's hints for as long as the window asks for
    // attention.
    const urgent = () => onDisplay("xprop", "-id", id).includes("urgency hint bit is set");
    await app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[0]?.flashFrame(true));
    await until(urgent);
    await app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[0]?.flashFrame(false));
    await until(() => !urgent());
  });

  test("grows back to its minimum size", async () => {
    xdotool("windowsize", await windowId(), "300", "300");
    // 300 by 300 is less than the window allows, so it has to end at 500 by 400. Nothing sets the
    // size back afterwards.
    await until(async () => (await state()).bounds?.width === 500);
    expect((await state()).bounds).toMatchObject({ width: 500, height: 400 });
  });

  test("stands beside a second one, and only the focused one says so", async () => {
    await app.run(({ BrowserWindow }) => {
      const second = new BrowserWindow({ title: "Second", width: 400, height: 300 });
      // Keeps the page from putting its own title in place of "Second", which the waits below look
      // for.
      second.on("page-title-updated", (event) => event.preventDefault());
      // Handing back the promise makes `run` wait until the page has loaded.
      return second.loadURL(BrowserWindow.getAllWindows()[0]?.webContents.getURL() ?? "");
    });
    const titles = () =>
      app.run(({ BrowserWindow }) => [
        BrowserWindow.getAllWindows().length,
        BrowserWindow.getFocusedWindow()?.getTitle(),
      ]);
    await until(async () => (await titles())[1] === "Second");
    await app.run(({ BrowserWindow }) => BrowserWindow.getFocusedWindow()?.close());
    await until(async () => (await titles())[0] === 1);
    // The first window needs the focus again, as the tests after this one type into it.
    await until(async () => (await titles())[1] === "Fixed title");
  });

  test("stays with the app's page, whatever the browser has keys and buttons for", async () => {
    const address = () =>
      app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[0]?.webContents.getURL());
    const before = await address();
    await app.run(({ ipcMain }) => {
      // Electron takes only one handler for a channel and throws at a second, so the old one goes
      // first.
      ipcMain.removeHandler("echo");
      ipcMain.handle("echo", (_event, key) => void process.send?.({ event: `typed ${key}` }));
    });
    const id = await windowId();
    // Presses the key anew at each try, since the page may not have the keyboard yet. Extra
    // presses do no harm, because the letters below begin with b.
    await until(() => {
      xdotool("key", "a");
      return app.events.includes("typed a");
    });
    const back = "8";
    // The position counts from the window's corner and lies within the 500 by 400 that an earlier
    // test left.
    xdotool("mousemove", "--window", id, "450", "300", "click", back);
    // A search bar or a dialog would take what is typed next, and so would another page.
    const keys = { b: "alt+Left", c: "ctrl+f", d: "F3", e: "F7", f: "alt", g: "Shift_L" };
    // The letter is typed right after the key. For "ctrl+f" that is c, and "typed c" arrives only
    // if no search bar has taken it.
    for (const [letter, key] of Object.entries(keys)) {
      xdotool("key", key, letter);
      await app.reported(`typed ${letter}`);
    }
    expect([await address(), (await state()).focused]).toEqual([before, true]);
  });

  test("keeps the browser's tools from a frame of another origin too", async () => {
    await app.run(({ ipcMain, protocol }) => {
      ipcMain.removeHandler("echo");
      ipcMain.handle("echo", (_event, key) => void process.send?.({ event: `typed ${key}` }));
      protocol.handle("qf-game", (request) => {
        const isPage = request.url.endsWith(".html");
        const script = `addEventListener("keydown", ({ key }) => parent.postMessage(key, "*"))`;
        const headers = { "content-type": isPage ? "text/html" : "text/javascript" };
        // "index.html" gets the document, and the script that it asks for gets the other branch.
        return new Response(isPage ? `<script src="game.js"></script>` : script, { headers });
      });
    });
    const page = await app.page();
    await page.evaluate(() => {
      const frame = document.createElement("iframe");
      frame.sandbox.add("allow-scripts");
      frame.src = "qf-game://game/index.html";
      // Given the focus only once it has loaded, so that the keys then go to the frame and not to
      // the page around it.
      frame.onload = () => frame.focus();
      document.body.append(frame);
      const { api } = window as unknown as { api: { echo(text: unknown): void } };
      // The frame hands its keys to the page, and the page hands them on through the bridge. A z
      // pressed in the frame becomes "in frame z" and is reported as "typed in frame z".
      addEventListener("message", ({ data }) => api.echo(`in frame ${data}`));
    });
    await until(() => {
      xdotool("key", "z");
      return app.events.includes("typed in frame z");
    });
    const keys = ["F7", "F12", "ctrl+shift+i", "ctrl+shift+j", "ctrl+u"];
    for (const [index, key] of keys.entries()) {
      // Types the key's place in the list after it, so "F7" is followed by 0 and "ctrl+u" by 4.
      // The digit has to reach the frame.
      xdotool("key", key, String(index));
      await app.reported(`typed in frame ${index}`);
    }
    // Asks the browser itself for what it has open, as developer tools in a window of their own
    // might leave the frame its keys.
    const { targetInfos } = await (await page.context().newCDPSession(page)).send(
      "Target.getTargets",
    );
    expect(targetInfos.filter(({ url }) => url.startsWith("devtools:"))).toEqual([]);
  });

  test("opens maximized when the display has no room for its title", async () => {
    await app.run(({ BrowserWindow, screen }) => {
      // As large as the whole work area, which leaves nothing for a title bar.
      const { width, height } = screen.getPrimaryDisplay().workArea;
      const large = new BrowserWindow({ title: "Large", width, height });
      large.on("page-title-updated", (event) => event.preventDefault());
      return large.loadURL(BrowserWindow.getAllWindows()[0]?.webContents.getURL() ?? "");
    });
    // `--sync` makes `xdotool` wait until there is such a window.
    const id = xdotool("search", "--sync", "--onlyvisible", "--name", "^Large$");
    await until(() => onDisplay("xprop", "-id", id, "_NET_WM_STATE").includes("MAXIMIZED"));
    await app.run(({ BrowserWindow }) => BrowserWindow.getAllWindows()[1]?.close());
  });
});

describe("a download", () => {
  test("is saved where the app's listener says", async () => {
    const path = join(app.userData, "saved", "badge.png");
    await app.run(({ session }) => {
      session.defaultSession.on("will-download", (_event, item) => {
        // Built from the app's environment, since the function can't see `path`. Both name the
        // same file, because `startApp` sets that variable to `userData`.
        item.setSavePath(`${process.env.TEST_USER_DATA}/saved/${item.getFilename()}`);
        item.once("done", (_done, state) => {
          // Five characters are just "blob:". What follows differs from run to run and couldn't be
          // waited for.
          process.send?.({ event: `${state} ${item.getURL().slice(0, 5)}` });
        });
      });
    });
    await app.run(({ BrowserWindow }) =>
      BrowserWindow.getAllWindows()[0]?.webContents.send("push", "download"),
    );
    await app.reported("completed blob:");
    // A missing file gives false here, so the comparison fails instead of the reading.
    expect(existsSync(path) && readFileSync(path, "utf8")).toBe("picture");
  });
});
