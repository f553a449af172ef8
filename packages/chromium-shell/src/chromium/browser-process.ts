import { type ChildProcess, spawn } from "node:child_process";
import { createInterface } from "node:readline";
import type { Readable, Writable } from "node:stream";
import { createDevtoolsPipe, type DevtoolsPipe } from "./devtools-pipe";

/** What it exits with while an earlier one, killed with its app, still holds the profile. */
const PROFILE_IN_USE = 21;
const LAST_LINES = 10;
const LAST_WORDS_LIMIT_MS = 1_000;

export interface BrowserProcess {
  pipe: DevtoolsPipe;
  /** Settles when the browser has ended: true when it did so by itself, false when it died. */
  ended: Promise<boolean>;
  /** What it has written last, which says why it couldn't start. */
  lastLines(): string;
  kill(): void;
}

export interface LaunchOptions {
  program: string;
  profileFolder: string;
  /** What the window shows until its page is loaded. */
  startPage: string;
}

/**
 * Sends whatever the browser would ask of a network to a proxy that isn't there, but for the
 * development server: the pages' requests are refused one by one, their sockets only here.
 */
function closedNetwork(): string[] {
  const devServer = URL.parse(process.env.QUILLFIELD_DEV_SERVER ?? "")?.host;
  const exceptions = ["<-loopback>", ...(devServer ? [devServer] : [])];
  return [
    "--proxy-server=127.0.0.1:9",
    `--proxy-bypass-list=${exceptions.join(";")}`,
    // A page's connection to another browser would go its own way.
    "--webrtc-ip-handling-policy=disable_non_proxied_udp",
  ];
}

const withoutFeatures = [
  "Translate",
  "MediaRouter",
  "OptimizationHints",
  // Keeps a page that the shell hands on itself from its own development server.
  "LocalNetworkAccessChecks",
  // A process held ready for a next site, which an app hardly ever opens: 70 MB.
  "SpareRendererForSitePerProcess",
];

/** For any browser that the shell starts: it is to ask the user nothing. */
export const GENERAL_ARGUMENTS: readonly string[] = [
  "--no-default-browser-check",
  "--no-first-run",
  "--password-store=basic",
  "--use-mock-keychain",
  // Chromium refuses to run as root with its sandbox; the test type hides its warning about that.
  ...(process.getuid?.() === 0 ? ["--no-sandbox", "--test-type"] : []),
];

function browserArguments({ profileFolder, startPage }: LaunchOptions): string[] {
  return [
    "--remote-debugging-pipe",
    // For tests that drive the page beside the app; the port stands in the profile's DevToolsActivePort.
    ...(process.env.QUILLFIELD_REMOTE_DEBUGGING ? ["--remote-debugging-port=0"] : []),
    `--user-data-dir=${profileFolder}`,
    `--app=${startPage}`,
    ...closedNetwork(),
    "--allow-file-access-from-files",
    "--autoplay-policy=no-user-gesture-required",
    "--deny-permission-prompts",
    "--disable-background-networking",
    "--disable-component-update",
    "--disable-default-apps",
    // For the one extension that the app brings: see createWindowExtension.
    "--enable-unsafe-extension-debugging",
    `--disable-features=${withoutFeatures.join()}`,
    "--disable-sync",
    // No notes of the browser's over an app in full screen, and fewer keys that it takes for itself.
    "--force-app-mode",
    "--hide-crash-restore-bubble",
    ...GENERAL_ARGUMENTS,
  ];
}

export function launchBrowser(options: LaunchOptions): BrowserProcess {
  const child = spawn(options.program, browserArguments(options), {
    stdio: ["ignore", "ignore", "pipe", "pipe", "pipe"],
    // An interrupt in the terminal is for the app, which then closes the browser in order.
    detached: process.platform !== "win32",
  });
  const [, , , input, output] = child.stdio;
  let lines: string[] = [];
  createInterface({ input: child.stderr as Readable }).on("line", (line) => {
    // Addresses of a crash say nothing to anybody, and hide its reason.
    if (!/^#\d+ /.test(line)) lines = [...lines, line].slice(-LAST_LINES);
  });
  return {
    pipe: createDevtoolsPipe(input as Writable, output as Readable),
    ended: new Promise((resolve) => {
      child.once("error", (error) => {
        lines = [error.message];
        resolve(false);
      });
      child.once("exit", (code) => {
        if (code === 0 || code === PROFILE_IN_USE) return resolve(true);
        // Its last words are still on their way. A process that it leaves behind may hold them up.
        child.once("close", () => resolve(false));
        setTimeout(resolve, LAST_WORDS_LIMIT_MS, false);
      });
    }),
    lastLines: () => lines.join("\n"),
    kill: () => void killGroup(child),
  };
}

function killGroup(child: ChildProcess) {
  if (child.pid === undefined || child.exitCode !== null) return;
  try {
    if (process.platform === "win32") child.kill("SIGKILL");
    else process.kill(-child.pid, "SIGKILL");
  } catch {
    // It ended in the meantime.
  }
}
