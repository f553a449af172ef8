/*
 * Picks the program to run: the user's own choice if one is set, else the first of the platform's
 * usual places that holds a runnable file. Nothing is started or remembered, so each call looks at
 * the disk again.
 */
import { accessSync, constants, statSync } from "node:fs";
import { homedir } from "node:os";
import { delimiter, join } from "node:path";

const onPath = [
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "microsoft-edge",
  "brave-browser",
];

const macApps = ["Google Chrome", "Chromium", "Microsoft Edge", "Brave Browser"];
const windowsPrograms = [
  "Google\\Chrome\\Application\\chrome.exe",
  "Chromium\\Application\\chrome.exe",
  "Microsoft\\Edge\\Application\\msedge.exe",
  "BraveSoftware\\Brave-Browser\\Application\\brave.exe",
];

/** The Chromium-family browser to run the app in; null when the machine has none. */
export function findBrowser(env = process.env, platform = process.platform): string | null {
  const chosen = env.QUILLFIELD_CHROMIUM;
  // A choice that fails the check gives null rather than another browser, so that the caller can
  // report it.
  if (chosen) return isProgram(chosen) ? chosen : null;
  return candidates(env, platform).find(isProgram) ?? null;
}

/** What to say when the browser that the user has chosen isn't there. */
export const wrongChoice = (path: string) =>
  `QUILLFIELD_CHROMIUM names ${path}, but no browser is there: correct it, or unset it to use an installed one.`;

function candidates(env: NodeJS.ProcessEnv, platform: NodeJS.Platform): string[] {
  switch (platform) {
    case "darwin":
      return ["/Applications", join(homedir(), "Applications")].flatMap((folder) =>
        macApps.map((name) => join(folder, `${name}.app`, "Contents", "MacOS", name)),
      );
    case "win32":
      // A folder variable that isn't set adds no candidates.
      return [env.PROGRAMFILES, env["PROGRAMFILES(X86)"], env.LOCALAPPDATA].flatMap((folder) =>
        folder ? windowsPrograms.map((program) => join(folder, program)) : [],
      );
    default: {
      // An empty entry would join to a bare name, looked up in the working directory.
      const folders = (env.PATH ?? "").split(delimiter).filter(Boolean);
      // Name goes before folder: with a PATH of /a:/b, /b/chromium is tried before
      // /a/google-chrome.
      return [
        ...onPath.flatMap((name) => folders.map((folder) => join(folder, name))),
        "/opt/google/chrome/chrome",
      ];
    }
  }
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    // A folder can pass the check above too.
    return statSync(path).isFile();
  } catch {
    return false;
  }
}
