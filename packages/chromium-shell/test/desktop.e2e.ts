/*
 * Checks how the app works with a Linux desktop, with small shell scripts in place of the
 * desktop's programs. `install` writes such a script, which adds its name and arguments to the
 * file `calls`, and the tests read them back through `written`. The scripts share one folder at
 * the head of the app's PATH, so they are found before the system's own. Signals go the other way:
 * the `gdbus` script follows the file `signals`, and a line added there reaches the app. One app
 * serves all tests.
 */
import { execFileSync } from "node:child_process";
import {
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
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { openDisplay, type TestDisplay } from "../src/testing";
import { buildApp, startApp, type TestApp, until } from "./start-app";

let display: TestDisplay;
let built: string;
let app: TestApp;
const home = mkdtempSync(join(tmpdir(), "shell-home-"));

/**
 * Keeps the entries and defaults that the app writes out of the user's own folders.
 */
const folders = { XDG_DATA_HOME: join(home, "data"), XDG_CONFIG_HOME: join(home, "config") };

/**
 * A file that isn't there yet reads as empty, so a test can ask again until it is.
 */
const read = (file: string) => (existsSync(file) ? readFileSync(file, "utf8") : "");
const readDefaults = () => read(join(folders.XDG_CONFIG_HOME, "mimeapps.list"));
const calls = join(home, "calls");
const written = () => read(calls);

/** Stands in for a program of the desktop: notes how it was called, then does what `script` says. */
function install(name: string, script = "") {
  const folder = join(home, "bin");
  mkdirSync(folder, { recursive: true });
  // The shell's `printf` repeats its format for each argument. A call of `quill` with "/a/main.js"
  // and "x" leaves the line "quill|/a/main.js|x|".
  const note = `printf '%s|' ${name} "$@" >> "${calls}"; echo >> "${calls}"`;
  writeFileSync(join(folder, name), `#!/bin/sh\n${note}\n${script}\n`);
  chmodSync(join(folder, name), 0o755);
  return folder;
}

beforeAll(async () => {
  install("xdg-open");
  const signals = join(home, "signals");
  // Has to exist before the script below follows it, as `tail -f` gives up on a missing file.
  writeFileSync(signals, "");
  // The notification service: gives the number 7 to every notification.
  const programs = install(
    "gdbus",
    `case "$*" in
      monitor*) exec tail -f "${signals}";;
      *Notify*) echo "(uint32 7,)";;
      *) echo "('test', '1')";;
    esac`,
  );
  [display, built] = await Promise.all([openDisplay(), buildApp()]);
  // This PATH replaces the one from `startApp`, so the `zenity` of the built app isn't on it. The
  // one a test installs later is found, because it goes into the same folder.
  app = await startApp(built, display, {
    env: {
      PATH: [programs, process.env.PATH].join(delimiter),
      ...folders,
    },
  });
  await app.reported("shown");
});
afterAll(async () => {
  await app?.stop();
  display?.stop();
  for (const folder of [home, built]) rmSync(folder, { recursive: true, force: true });
});

describe.runIf(process.platform === "linux")("the desktop", () => {
  test("opens the app's links with it", async () => {
    await app.run(({ app: electronApp }) => {
      // A space, a percent sign, a dollar sign and an empty argument each need their own treatment
      // in a desktop entry.
      electronApp.setAsDefaultProtocolClient("quill-test", "/opt/my node", [
        "/a/100%/main.js",
        "$a",
        "",
      ]);
    });
    const entry = readFileSync(join(home, "data/applications/quill-test-link.desktop"), "utf8");
    // A single percent sign would begin a field code such as the `%u` at the end, which stands for
    // the link, so it is doubled. The dollar sign has two backslashes in the file, since the entry
    // is unescaped once as a string and once as a quoted argument.
    expect(entry).toContain('Exec="/opt/my node" /a/100%%/main.js "\\\\$a" "" %u\n');
    const line = "x-scheme-handler/quill-test=quill-test-link.desktop";
    await until(() => readDefaults().includes(line));
  });

  test("opens them also where there is only a window manager", async () => {
    await app.run(({ app: electronApp }) => {
      electronApp.setAsDefaultProtocolClient("quill-plain", "quill", ["/a/main.js"]);
    });
    await until(() => readDefaults().includes("quill-plain-link.desktop"));
    // The system's own, which then reads the entry by itself.
    const PATH = [process.env.PATH, install("quill")].join(delimiter);
    const env = { ...display.env, ...folders, PATH, DE: "generic", BROWSER: "false" };
    execFileSync("xdg-open", ["quill-plain://auth?a=b&c"], { env });
    // The link has to arrive as one argument, with its question mark and ampersand untouched by a
    // shell.
    expect(written()).toContain("quill|/a/main.js|quill-plain://auth?a=b&c|\n");
  });

  test("opens web addresses in the user's browser", async () => {
    await app.run(({ shell }) => shell.openExternal("https://example.com/a?b=c&d"));
    expect(written()).toContain("xdg-open|https://example.com/a?b=c&d|\n");
  });

  test("shows notifications and tells when one is clicked", async () => {
    await until(() => app.run(({ Notification }) => Notification.isSupported()));
    await app.run(({ Notification }) => {
      const notification = new Notification({ title: "It's <soon>", body: "a\nb <c>" });
      notification.on("show", () => process.send?.({ event: "notified" }));
      notification.on("click", () => process.send?.({ event: "clicked" }));
      notification.on("close", () => process.send?.({ event: "closed" }));
      notification.show();
    });
    await app.reported("notified");
    // The texts are quoted for `gdbus`, with the apostrophe and the line break escaped. Only the
    // body has its angle brackets turned into entities; the title keeps them.
    expect(written()).toContain("|'It\\'s <soon>'|'a\\nb &lt;c&gt;'|");
    const signal = "/org/freedesktop/Notifications: org.freedesktop.Notifications";
    // Added to the end, where `tail` picks it up. The 7 is the number that the script gave the
    // notification, which ties both signals to it.
    writeFileSync(
      join(home, "signals"),
      `${signal}.ActionInvoked (uint32 7, 'default')\n${signal}.NotificationClosed (uint32 7, uint32 2)\n`,
      { flag: "a" },
    );
    await app.reported("clicked");
    await app.reported("closed");
  });

  test("asks where to save a download that the app leaves alone", async () => {
    const path = join(home, "chosen", "picture.png");
    // Prints the path as the real dialog prints the user's choice. Its folder doesn't exist yet,
    // so saving has to create it.
    install("zenity", `echo "${path}"`);
    await app.run(({ BrowserWindow }) =>
      BrowserWindow.getAllWindows()[0]?.webContents.send("push", "download"),
    );
    await until(() => existsSync(path));
    // The last argument ends in the download's own name, which the dialog is to suggest.
    expect(written()).toMatch(/zenity\|.*\/badge\.png\|\n/);
    expect(readFileSync(path, "utf8")).toBe("picture");
  });

  test("keeps no secrets without a key store", async () => {
    expect(await app.run(({ safeStorage }) => safeStorage.isEncryptionAvailable())).toBe(false);
  });
});
