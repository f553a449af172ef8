// Cuts an emoji font down to what the app shows, so that it is small enough to ship. Needs
// `pyftsubset`, which Debian has in fonttools and python3-brotli, and the whole font:
// npm install --no-save @fontsource/noto-color-emoji
import { execFileSync } from "node:child_process";
import { copyFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import { usedEmoji } from "./src/testing/used-emoji.ts";

const { resolve } = createRequire(import.meta.url);
const source = "@fontsource/noto-color-emoji";
const folder = join(import.meta.dirname, "src/emoji");

const text = usedEmoji().join("");
execFileSync("pyftsubset", [
  resolve(`${source}/files/noto-color-emoji-emoji-400-normal.woff2`),
  `--text=${text}`,
  "--flavor=woff2",
  // The same pictures once more, in a form that Chromium doesn't draw.
  "--drop-tables+=SVG",
  `--output-file=${join(folder, "emoji.woff2")}`,
]);
copyFileSync(resolve(`${source}/LICENSE`), join(folder, "LICENSE"));

const range = [...new Set(text)]
  .map((character) => character.codePointAt(0))
  .sort((a, b) => a - b)
  .map((point) => `U+${point.toString(16)}`)
  .join(", ");
writeFileSync(
  join(folder, "emoji.css"),
  `/* Written by subset-emoji.mjs. Run "npm run generate" once the app shows a new emoji. */
@font-face {
  font-family: "Quillfield Emoji";
  src: url("./emoji.woff2") format("woff2");
  /* Holds the place while it loads: a box from another font would flash. */
  font-display: block;
  unicode-range: ${range};
}
`,
);
