import { readFileSync } from "node:fs";
import { release } from "node:os";

const MAC_VERSION_FILE = "/System/Library/CoreServices/SystemVersion.plist";

/** The system's version as its user knows it: on macOS that isn't the kernel's. */
export function readSystemVersion(): string {
  if (process.platform !== "darwin") return release();
  const facts = readFileSync(MAC_VERSION_FILE, "utf8");
  return /ProductVersion<\/key>\s*<string>([^<]+)/.exec(facts)?.[1] ?? release();
}
