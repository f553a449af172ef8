/*
 * Runs the cache on a real temporary folder, since its promises are about files: which names it
 * accepts, what it deletes and what it makes of a damaged one.
 */
import { existsSync, readdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { describe, expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createDataUrlCache, toDataUrl } from "./data-url-cache";

const hash = "0a".repeat(32);

describe("createDataUrlCache", () => {
  test("keeps images by their hash and prunes everything else", () => {
    const folder = join(temporaryFolder(), "ads");
    const cache = createDataUrlCache(folder);
    // The folder doesn't exist yet, so listing it throws, and pruning has to swallow that.
    cache.prune(new Set());
    expect(cache.read(hash)).toBeNull();
    cache.write(hash, "data:one");
    cache.write("0b".repeat(32), "data:two");
    writeFileSync(join(folder, "stranger.png"), "");
    expect([cache.has(hash), cache.read(hash)]).toEqual([true, "data:one"]);
    cache.prune(new Set([hash]));
    expect(readdirSync(folder)).toEqual([`${hash}.txt`]);
    // The name is right but the text lacks the `data:` prefix, so it counts as no image.
    writeFileSync(join(folder, `${hash}.txt`), "\0\0\0");
    expect(cache.read(hash)).toBeNull();
  });

  test.each([hash.toUpperCase(), hash.slice(1), "../escape"])(
    "takes no file name from %s",
    (name) => {
      const folder = join(temporaryFolder(), "ads");
      const cache = createDataUrlCache(folder);
      cache.write(name, "data:one");
      // The missing folder proves that the write was turned away before it reached the disk.
      expect([cache.has(name), cache.read(name), existsSync(folder)]).toEqual([false, null, false]);
    },
  );
});

test("toDataUrl encodes the bytes", () => {
  expect(toDataUrl("image/png", new Uint8Array())).toBe("data:image/png;base64,");
  expect(toDataUrl("image/png", new Uint8Array([255, 254]))).toBe("data:image/png;base64,//4=");
});
