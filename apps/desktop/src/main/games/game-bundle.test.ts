/*
 * Feeds built and deliberately altered archives to the unpacker and checks what it returns or why
 * it refuses. The limits are tried at their exact value and one step beyond. Two tests rewrite
 * fields of the archive's central directory, so that its headers no longer match the data.
 */
import { randomBytes } from "node:crypto";
import { GAME_BUNDLE_MAX_BYTES } from "@quillfield/validators/games";
import { expect, test } from "vitest";
import { gameArchive } from "../../../test/game-archive";
import { readBundleEntries } from "./game-bundle";

const names = async (files: Record<string, string | Uint8Array>) => [
  ...(await readBundleEntries(gameArchive(files).bytes)).keys(),
];
const zeros = (length: number) => new Uint8Array(length);
const MAX = GAME_BUNDLE_MAX_BYTES;

test("files keep their bytes and get one canonical name each", async () => {
  // Both spellings of "abs/x.png" end up under one name: the later content wins, but the name
  // keeps its first place in the map. The folder entry leaves nothing behind.
  const entries = await readBundleEntries(
    gameArchive({
      "index.html": "<p>",
      "/abs/x.png": "old",
      "abs//./x.png": "new",
      "a\\b.png": "",
      "Sprites/": "",
    }).bytes,
  );
  const texts = [...entries].map(([name, bytes]) => [name, Buffer.from(bytes).toString()]);
  expect(texts).toEqual([
    ["index.html", "<p>"],
    ["abs/x.png", "new"],
    ["a/b.png", ""],
  ]);
});

test.each(["../x.png", "a/../../x.png", "a/..", "..\\x.png", "x\0.png", ".//"])(
  "a file called %j is refused",
  async (name) => {
    const reading = names({ "index.html": "", [name]: "x" });
    // A name that ends like a folder's has no file to go with.
    if (name.endsWith("/")) expect(await reading).toEqual(["index.html"]);
    else await expect(reading).rejects.toThrow(`zip-slip entry rejected: ${name}`);
  },
);

test("what unpacks to too much is refused, and exactly the limits are taken", async () => {
  // Two full entries come to exactly the total of twice the limit. One byte more fails, within a
  // single entry or as a third one.
  expect(await names({ a: zeros(MAX), b: zeros(MAX) })).toEqual(["a", "b"]);
  await expect(names({ a: zeros(MAX + 1) })).rejects.toThrow("entry too large: a");
  await expect(names({ a: zeros(MAX), b: zeros(MAX), c: zeros(1) })).rejects.toThrow(
    "bundle total size too large",
  );
});

test("an archive of very many files is refused, however small they are", async () => {
  const files = (count: number) =>
    Object.fromEntries(Array.from({ length: count }, (_, index) => [`${index}`, ""]));
  // One above the limit of 2,000. The count is checked before any entry is read, so empty files
  // are refused as well.
  await expect(names(files(2_001))).rejects.toThrow("too many entries");
});

test("a small archive that hides how much it unpacks to is stopped on the way", async () => {
  const { bytes } = gameArchive({ bomb: zeros(6 * MAX) });
  const directory = Buffer.from(bytes).lastIndexOf("PK\x01\x02");
  // Offset 24 of a central directory header is the unpacked size, little-endian. It now claims 100
  // bytes for six times the entry limit.
  new DataView(bytes.buffer, bytes.byteOffset).setUint32(directory + 24, 100, true);
  const before = process.memoryUsage().arrayBuffers;
  await expect(readBundleEntries(bytes)).rejects.toThrow("entry too large: bomb");
  // Shows that unpacking stopped near the limit; the whole content would have taken six times it.
  expect(process.memoryUsage().arrayBuffers - before).toBeLessThan(2 * MAX);
});

test("files that all unpack the same data are refused", async () => {
  const { bytes } = gameArchive({ a: randomBytes(1_000), b: "", c: "" });
  const archive = Buffer.from(bytes);
  // The first header describes "a", whose random bytes hardly compress.
  const first = archive.indexOf("PK\x01\x02");
  // Gives every header the method, sizes and data position of "a", but leaves its own name. At "b"
  // the packed sizes add up to about 2,000 bytes, more than the whole archive has.
  for (let at = first; at >= 0; at = archive.indexOf("PK\x01\x02", at + 1)) {
    archive.copy(archive, at + 10, first + 10, first + 28);
    archive.copy(archive, at + 42, first + 42, first + 46);
  }
  await expect(readBundleEntries(archive)).rejects.toThrow("overlapping entry: b");
});

test.each([
  ["no archive", Buffer.from("<html>")],
  ["half an archive", gameArchive({ a: "text" }).bytes.subarray(0, 40)],
  ["nothing", new Uint8Array()],
])("%s is refused", async (_name, bytes) => {
  await expect(readBundleEntries(bytes)).rejects.toThrow();
});
