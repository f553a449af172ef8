import { createHash } from "node:crypto";
import { strToU8, zipSync } from "fflate";

/** A game's archive and its hash, from the files' names and content. */
export function gameArchive(files: Record<string, string | Uint8Array>) {
  const content = Object.entries(files).map(([name, file]) => [
    name,
    typeof file === "string" ? strToU8(file) : file,
  ]);
  const bytes = zipSync(Object.fromEntries(content));
  return { bytes, hash: createHash("sha256").update(bytes).digest("hex") };
}
