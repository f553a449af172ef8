/*
 * Opens addresses and shows files through each system's own programs. Both start with the usual
 * tool and have a fallback: a browser started directly for web addresses, and on Linux the plain
 * folder for files. openExternal passes failures to its caller, while showItemInFolder only logs
 * them.
 */
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type Electron from "electron";
import { findBrowser } from "../chromium/find-browser";
import { launch, run } from "../system/run";
import { paths } from "./runtime";

export const shell = {
  async openExternal(url) {
    const { href, protocol } = new URL(url);
    try {
      await openWithSystem(href);
    } catch (error) {
      // Other schemes, such as mailto:, are nothing a browser could take over, so their first
      // error stands.
      const program = protocol === "http:" || protocol === "https:" ? findBrowser() : null;
      if (!program) throw error;
      await openWithOwnBrowser(program, href);
    }
  },

  showItemInFolder(path) {
    showInFolder(path).catch((error: unknown) => {
      console.error("The file manager could not be opened:", error);
    });
  },
} satisfies Pick<Electron.Shell, "openExternal" | "showItemInFolder">;

function openWithSystem(url: string): Promise<void> {
  if (process.platform === "darwin") return launch("open", [url]);
  if (process.platform === "win32") return launch("rundll32", ["url.dll,FileProtocolHandler", url]);
  return launch("xdg-open", [url]);
}

/** For a machine whose only browser is the one the app runs in, and that no desktop has set up. */
function openWithOwnBrowser(program: string, url: string): Promise<void> {
  // Apart from the app's own browser profile, as Chromium hands an address to an instance already
  // running on the same profile.
  const profile = join(paths.get("userData"), "web");
  // Chromium doesn't start as root with its sandbox on. Windows has no getuid, hence the optional
  // call.
  const sandbox = process.getuid?.() === 0 ? ["--no-sandbox", "--test-type"] : [];
  return launch(program, [`--user-data-dir=${profile}`, "--no-first-run", ...sandbox, url]);
}

async function showInFolder(path: string): Promise<void> {
  if (process.platform === "darwin") return void (await run("open", ["-R", path]));
  if (process.platform === "win32") return launch("explorer", [`/select,${path}`]);
  try {
    await run("gdbus", [
      ...["call", "--session", "--dest", "org.freedesktop.FileManager1"],
      ...["--object-path", "/org/freedesktop/FileManager1"],
      ...["--method", "org.freedesktop.FileManager1.ShowItems"],
      JSON.stringify([pathToFileURL(path).href]),
      "",
    ]);
  } catch {
    // Opens the folder that holds the file, without selecting it.
    await launch("xdg-open", [join(path, "..")]);
  }
}
