import { promisify } from "node:util";
import { inflateRaw } from "node:zlib";
import { GAME_BUNDLE_MAX_BYTES } from "@quillfield/validators/games";
import { fromBufferPromise, getFileNameLowLevel } from "yauzl";

const MAX_ENTRY_BYTES = GAME_BUNDLE_MAX_BYTES;
const MAX_TOTAL_BYTES = 2 * GAME_BUNDLE_MAX_BYTES;
/** Far more than a game has. Each takes its time to unpack, even an empty one. */
const MAX_ENTRIES = 2_000;
const DEFLATED = 8;
/** Each is memory to be had, and a trip to another thread and back. */
const MIN_CHUNK_BYTES = 1024;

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
 * Unpacks a game's archive in memory, or fails and says why. What counts is what an entry unpacks
 * to, whatever its size is said to be.
 */
export async function readBundleEntries(archive: Uint8Array): Promise<BundleEntries> {
  const bytes = Buffer.from(archive.buffer, archive.byteOffset, archive.byteLength);
  // Names are checked here.
  const zip = await fromBufferPromise(bytes, { decodeStrings: false });
  if (zip.entryCount > MAX_ENTRIES) throw new Error("too many entries");
  const entries = new Map<string, Uint8Array>();
  let total = 0;
  let packedTotal = 0;
  for await (const entry of zip.eachEntry()) {
    const { generalPurposeBitFlag, fileNameRaw, extraFields } = entry;
    const name = getFileNameLowLevel(generalPurposeBitFlag, fileNameRaw, extraFields, true);
    if (name.endsWith("/")) continue;
    const canonicalName = canonicalEntryName(name);
    if (canonicalName === null) throw new Error(`zip-slip entry rejected: ${name}`);
    if (!entry.canDecodeFileData()) throw new Error(`unreadable entry: ${name}`);

    // Entries that share their data take hours to unpack, even to nothing.
    packedTotal += entry.compressedSize;
    if (packedTotal > bytes.length) throw new Error(`overlapping entry: ${name}`);

    const { fileDataStart } = await zip.readLocalFileHeaderPromise(entry, { minimal: true });
    const packed = bytes.subarray(fileDataStart, fileDataStart + entry.compressedSize);
    const content =
      entry.compressionMethod === DEFLATED ? await inflate(packed, entry.uncompressedSize) : packed;
    if (!content || content.length > MAX_ENTRY_BYTES) throw new Error(`entry too large: ${name}`);
    total += content.length;
    if (total > MAX_TOTAL_BYTES) throw new Error("bundle total size too large");
    entries.set(canonicalName, content);
  }
  return entries;
}

/** Null when there is more than an entry may have: it is never unpacked. */
async function inflate(packed: Buffer, expectedSize: number): Promise<Buffer | null> {
  // One chunk for all of it and a byte more, which shows the end: joining chunks holds up this thread.
  const chunkSize = Math.min(Math.max(expectedSize, MIN_CHUNK_BYTES), MAX_ENTRY_BYTES) + 1;
  try {
    const content = await promisify(inflateRaw)(packed, {
      maxOutputLength: MAX_ENTRY_BYTES,
      chunkSize,
    });
    // An entry that is smaller than it said would keep the whole chunk.
    return content.length < expectedSize ? Buffer.from(content) : content;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === "ERR_BUFFER_TOO_LARGE") return null;
    throw error;
  }
}
