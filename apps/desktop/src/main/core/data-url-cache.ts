import { existsSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { quietly } from "./quietly";
import { writeWholeFile } from "./write-whole-file";

const HASH = /^[0-9a-f]{64}$/;

export type DataUrlCache = ReturnType<typeof createDataUrlCache>;

/**
 * Images as data URLs, one file each, named after the hash that the service gives for the image.
 * Nothing here ever fails: an image that can't be kept is only downloaded again.
 */
export function createDataUrlCache(folder: string) {
  const fileOf = (hash: string) => join(folder, `${hash}.txt`);

  return {
    has: (hash: string): boolean => HASH.test(hash) && existsSync(fileOf(hash)),

    read(hash: string): string | null {
      const text = HASH.test(hash) ? quietly(() => readFileSync(fileOf(hash), "utf8")) : null;
      // A damaged file is none: the image comes anew.
      return text?.startsWith("data:") ? text : null;
    },

    write(hash: string, dataUrl: string): void {
      // Half an image would be shown as a whole one ever after.
      if (HASH.test(hash)) quietly(() => writeWholeFile(fileOf(hash), dataUrl));
    },

    /** Deletes everything but the images of these hashes. */
    prune(hashes: ReadonlySet<string>): void {
      quietly(() => {
        for (const name of readdirSync(folder)) {
          if (!hashes.has(name.replace(/\.txt$/, ""))) {
            rmSync(join(folder, name), { recursive: true });
          }
        }
      });
    },
  };
}

/**
 * The image as a data URL, downloaded by `fetchBytes` unless it is kept already; null when it can't
 * be had. What it belongs to is shown without it.
 */
export async function cachedImage(
  cache: DataUrlCache,
  { hash, mimeType }: { hash: string; mimeType: string },
  fetchBytes: () => Promise<Uint8Array | null>,
): Promise<string | null> {
  // Under no hash, the next version of the image couldn't be told from this one.
  if (!HASH.test(hash)) return null;
  const cached = cache.read(hash);
  if (cached) return cached;
  try {
    const bytes = await fetchBytes();
    if (!bytes) return null;
    const dataUrl = toDataUrl(mimeType, bytes);
    cache.write(hash, dataUrl);
    return dataUrl;
  } catch {
    return null;
  }
}

export function toDataUrl(mimeType: string, bytes: Uint8Array): string {
  return `data:${mimeType};base64,${Buffer.from(bytes).toString("base64")}`;
}
