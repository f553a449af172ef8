import { existsSync, mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { escapeMarkup } from "../wire/escape-markup";

export type StartPage = ReturnType<typeof createStartPage>;

/**
 * What a window shows until the app's page is loaded: nothing but the colour that the app had last,
 * so that it doesn't flash up white. A file, since the app's page then runs in the same process.
 */
export function createStartPage(profileFolder: () => string) {
  const file = () => join(profileFolder(), "start.html");
  const write = (title: string, background: string) => {
    writeFileSync(
      file(),
      `<!doctype html><meta charset="utf-8"><title>${escapeMarkup(title)}</title><html style="background: ${background}">`,
    );
  };

  return {
    url: () => pathToFileURL(file()).href,
    prepare(title: string) {
      mkdirSync(profileFolder(), { recursive: true });
      if (!existsSync(file())) write(title, "Canvas; color-scheme: light dark");
    },
    /** Keeps how the app looks for its next start. */
    remember: write,
  };
}
