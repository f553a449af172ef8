import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { homedir } from "node:os";
import { join } from "node:path";
import { run } from "./run";

interface LinkHandler {
  scheme: string;
  appName: string;
  program: string;
  args: string[];
}

/**
 * Makes the app the one that the system opens links of a scheme with. Answers false where the
 * system takes that from an installed app alone, or keeps no note of it.
 */
export function registerLinkHandler(handler: LinkHandler): boolean {
  switch (process.platform) {
    case "linux":
      try {
        registerWithDesktop(handler);
      } catch (error) {
        report(handler, error);
        return false;
      }
      return true;
    case "win32":
      registerInRegistry(handler);
      return true;
    default:
      return false;
  }
}

function report({ scheme }: LinkHandler, error: unknown) {
  console.error(`Links of ${scheme}: won't open the app:`, error);
}

function registerWithDesktop(handler: LinkHandler) {
  const data = process.env.XDG_DATA_HOME || join(homedir(), ".local", "share");
  const folder = join(data, "applications");
  const name = `${handler.scheme}-link.desktop`;
  const file = join(folder, name);
  const entry = desktopEntry(handler);
  if (readIfThere(file) !== entry) {
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, entry);
    run("update-desktop-database", [folder]).catch(() => {});
  }
  const type = `x-scheme-handler/${handler.scheme}`;
  const config = process.env.XDG_CONFIG_HOME || join(homedir(), ".config");
  // The tool takes a while: only where its answer isn't on record already.
  if (readIfThere(join(config, "mimeapps.list")).includes(`${type}=${name}`)) return;
  run("xdg-mime", ["default", name, type]).catch((error) => report(handler, error));
}

function desktopEntry({ scheme, appName, program, args }: LinkHandler): string {
  return [
    "[Desktop Entry]",
    "Type=Application",
    `Name=${appName}`,
    `Exec=${[program, ...args].map(quoteForDesktop).join(" ")} %u`,
    "NoDisplay=true",
    "Terminal=false",
    `MimeType=x-scheme-handler/${scheme};`,
    "",
  ].join("\n");
}

/**
 * Written for the Exec key, whose value is unescaped twice: as text of the file, then as an argument.
 * In quotes only where it has to be: without a large desktop, `xdg-open` takes them for part of a name.
 */
function quoteForDesktop(argument: string): string {
  const needsQuotes = /^$|[\s"'\\><~|&;$*?#()`]/.test(argument);
  const quoted = needsQuotes ? `"${argument.replace(/["`$\\]/g, "\\$&")}"` : argument;
  return quoted.replaceAll("\\", "\\\\").replaceAll("%", "%%");
}

function registerInRegistry(handler: LinkHandler) {
  const { scheme, appName, program, args } = handler;
  const key = `HKCU\\Software\\Classes\\${scheme}`;
  const command = [program, ...args, "%1"].map((part) => `"${part}"`).join(" ");
  const entries: [key: string, name: string, value: string][] = [
    [key, "", `URL:${appName}`],
    [key, "URL Protocol", ""],
    [`${key}\\shell\\open\\command`, "", command],
  ];
  for (const [path, name, value] of entries) {
    const target = name ? ["/v", name] : ["/ve"];
    run("reg", ["add", path, ...target, "/d", value, "/f"]).catch((error) =>
      report(handler, error),
    );
  }
}

function readIfThere(file: string): string {
  try {
    return readFileSync(file, "utf8");
  } catch {
    return "";
  }
}
