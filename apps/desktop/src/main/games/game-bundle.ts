import { buffer } from "node:stream/consumers";
import { GAME_BUNDLE_MAX_BYTES } from "@quillfield/validators/games";
import { fromBufferPromise, getFileNameLowLevel } from "yauzl";

const MAX_ENTRY_BYTES = GAME_BUNDLE_MAX_BYTES;
const MAX_TOTAL_BYTES = 2 * GAME_BUNDLE_MAX_BYTES;

/** A game's files, each under its canonical name. */
export type BundleEntries = ReadonlyMap<string, Uint8Array>;

/** The name with "/" alone between its parts; null for one that could lead out of the bundle. */
export function canonicalEntryName(name: string): string | null {
  if (name.includes("\0")) return null;
  const segments = name.split(/[/\\]/).filter((segment) => segment !== "" && segment !== ".");
  if (segments.length === 0 || segments.includes("..")) return null;
  return segments.join("/");
}

/**
 * Unpacks a game's archive in memory, or fails and says why. Whoever made it may lie about sizes: an
 * entry that unpacks to more than it declares ends the unpacking.
 */
export async function readBundleEntries(archive: Uint8Array): Promise<BundleEntries> {
  const { buffer: bytes, byteOffset, byteLength } = archive;
  const zip = await fromBufferPromise(Buffer.from(bytes, byteOffset, byteLength), {
    // Names are checked here.
    decodeStrings: false,
  });
  const entries = new Map<string, Uint8Array>();
  let total = 0;
  for await (const entry of zip.eachEntry()) {
    const { generalPurposeBitFlag, fileNameRaw, extraFields, uncompressedSize } = entry;
    const name = getFileNameLowLevel(generalPurposeBitFlag, fileNameRaw, extraFields, true);
    if (name.endsWith("/")) continue;
    const canonicalName = canonicalEntryName(name);
    if (canonicalName === null) throw new Error(`zip-slip entry rejected: ${name}`);
    if (uncompressedSize > MAX_ENTRY_BYTES) throw new Error(`entry too large: ${name}`);
    total += uncompressedSize;
    if (total > MAX_TOTAL_BYTES) throw new Error("bundle total size too large");
    entries.set(canonicalName, await buffer(await zip.openReadStreamPromise(entry)));
  }
  return entries;
}
