import { globSync, readFileSync } from "node:fs";
import { join } from "node:path";

const root = join(import.meta.dirname, "../../../..");

/** Every emoji that the app's own texts hold. */
export function usedEmoji(): string[] {
  const files = globSync("{apps,packages}/*/src/**/*.{ts,tsx}", {
    cwd: root,
    exclude: (path) => /\.test\.|[\\/](gallery|testing)$/.test(path),
  });
  const found = files.flatMap((file) => {
    // A selector that asks for the coloured form can't be seen in code, and is written out there.
    const text = readFileSync(join(root, file), "utf8").replaceAll("\\uFE0F", "\uFE0F");
    return text.match(/\p{RGI_Emoji}/gv) ?? [];
  });
  return [...new Set(found)].sort();
}
