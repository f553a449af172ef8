import { spawnSync } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { escapeMarkup } from "../wire/escape-markup";
import { GENERAL_ARGUMENTS } from "./browser-process";
import { findBrowser } from "./find-browser";

/**
 * Shows a text in a browser of its own, since the app's may be what fails, and waits until that is
 * closed. Answers false where none can be started.
 */
export function showMessageWindow(title: string, text: string): boolean {
  const program = findBrowser();
  if (!program) return false;
  const page = `<!doctype html><meta charset="utf-8"><title>${escapeMarkup(title)}</title>
    <style>body { font: 16px/1.5 system-ui; margin: 32px; color-scheme: light dark }</style>
    ${escapeMarkup(text)}`;
  try {
    const profileFolder = mkdtempSync(join(tmpdir(), "quillfield-message-"));
    const { status } = spawnSync(program, [
      ...GENERAL_ARGUMENTS,
      `--user-data-dir=${profileFolder}`,
      "--window-size=560,240",
      `--app=data:text/html,${encodeURIComponent(page)}`,
    ]);
    rmSync(profileFolder, { recursive: true, force: true, maxRetries: 5 });
    return status === 0;
  } catch {
    // There is no room for its profile.
    return false;
  }
}
