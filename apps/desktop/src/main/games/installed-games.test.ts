/*
 * Tests the store of installed games against a real folder and an in-memory database. Small
 * archives are installed, opened and damaged on disk, and the tests then compare three things that
 * must agree: the page that is read, the rows listed and the files in the folder. Further tests
 * cover how calls on one game or on two are ordered, and what creating the store again over the
 * same data clears away.
 */
import { existsSync, mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { gameArchive } from "../../../test/game-archive";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createInstalledGames } from "./installed-games";

let warn: ReturnType<typeof vi.spyOn>;
// Keeps expected warnings out of the output and lets the last test count them.
beforeEach(() => {
  warn = vi.spyOn(console, "warn").mockReturnValue();
});

function setUp() {
  const { raw } = openDatabase(":memory:");
  const folder = join(temporaryFolder(), "games");
  // Each call works like a new start of the app: the same database and folder, but nothing in
  // memory and the clean-up run again.
  const start = () => createInstalledGames({ raw, folder });
  const files = () => (existsSync(folder) ? readdirSync(folder).sort() : []);
  return { raw, folder, start, files };
}

/**
 * The page's text defaults to id plus version, so reading "a2" proves that version 2 of "a" was
 * opened.
 */
const game = (id: string, version: string, text = id + version) => {
  const { bytes, hash } = gameArchive({ "index.html": text });
  return { id, version, bytes, expectedHash: hash };
};
const page = async (store: ReturnType<typeof createInstalledGames>, id: string) => {
  const bytes = (await store.openBundle(id))?.get("index.html");
  return bytes ? Buffer.from(bytes).toString() : null;
};

describe("installing", () => {
  test("keeps one archive a game, the last one that was whole", async () => {
    const { start, files, folder } = setUp();
    const store = start();
    await store.install(game("ghost-hunt", "1.2.0"));
    expect(await page(store, "ghost-hunt")).toBe("ghost-hunt1.2.0");
    const { mode } = statSync(join(folder, "ghost-hunt~1.2.0.qfg"));
    if (process.platform !== "win32") expect(mode & 0o777).toBe(0o600);

    const next = game("ghost-hunt", "1.3.0");
    // The first attempt fails on its hash; the second has a matching hash and fails only when
    // unpacked. Both checks come before anything is written, so 1.2.0 must still open.
    await expect(store.install({ ...next, expectedHash: "0" })).rejects.toThrow("hash_mismatch");
    const page404 = gameArchive({ "../index.html": "" });
    await expect(
      store.install({ ...next, bytes: page404.bytes, expectedHash: page404.hash }),
    ).rejects.toThrow("zip-slip");
    expect(await page(store, "ghost-hunt")).toBe("ghost-hunt1.2.0");

    // The expected hash is lowercased before it is compared, so capitals are accepted.
    await store.install({ ...next, expectedHash: next.expectedHash.toUpperCase() });
    expect(await page(store, "ghost-hunt")).toBe("ghost-hunt1.3.0");
    expect(files()).toEqual(["ghost-hunt~1.3.0.qfg"]);
    expect(store.listInstalled()).toEqual([{ id: "ghost-hunt", version: "1.3.0" }]);

    // The same version gives the same file name. The old file must not be deleted after the new
    // one has replaced it, and the copy in memory must be dropped, or the old text would be read.
    await store.install(game("ghost-hunt", "1.3.0", "again"));
    expect(await page(store, "ghost-hunt")).toBe("again");
    expect(files()).toHaveLength(1);
  });

  // "~" is refused because it separates id from version in the file name.
  test.each(["a/b", "a\\b", "a:b", "a~b", "a b", "", ".", ".."])(
    "writes nothing under the id or version %j",
    async (name) => {
      const { start, files } = setUp();
      await expect(start().install(game(name, "1"))).rejects.toThrow(`unsafe id: ${name}`);
      await expect(start().install(game("a", name))).rejects.toThrow(`unsafe version: ${name}`);
      expect(files()).toEqual([]);
    },
  );

  test("of two versions at once ends with the later one", async () => {
    const { start, files } = setUp();
    const store = start();
    // Installs of one game run in the order they were called, so "2" starts after "1" has ended
    // and then removes its file.
    await Promise.all([store.install(game("a", "1")), store.install(game("a", "2"))]);
    expect([await page(store, "a"), files()]).toEqual(["a2", ["a~2.qfg"]]);
  });
});

describe("opening", () => {
  test("forgets a game whose archive is gone or has changed", async () => {
    const { start, files, folder } = setUp();
    const store = start();
    for (const id of ["gone", "changed", "whole"]) await store.install(game(id, "1"));
    rmSync(join(folder, "gone~1.qfg"));
    // This archive unpacks without trouble, so only its hash gives the change away.
    writeFileSync(join(folder, "changed~1.qfg"), gameArchive({ "index.html": "evil" }).bytes);
    expect([await page(store, "gone"), await page(store, "changed")]).toEqual([null, null]);
    expect(store.listInstalled()).toEqual([{ id: "whole", version: "1" }]);
    expect(files()).toEqual(["whole~1.qfg"]);
  });

  test("reads a game once until another is opened, or it is let go", async () => {
    const { start, folder } = setUp();
    const store = start();
    for (const id of ["a", "b"]) await store.install(game(id, "1"));
    // The second call waits for the first and then finds the game in memory, hence the very same
    // object.
    const [first, second] = await Promise.all([store.openBundle("a"), store.openBundle("a")]);
    expect(first).toBe(second);
    // With the file gone, "a" can only come from memory. Opening "b" takes its place there, so the
    // next read of "a" goes to the disk and finds nothing.
    rmSync(join(folder, "a~1.qfg"));
    expect(await page(store, "a")).toBe("a1");
    await store.openBundle("b");
    expect(await page(store, "a")).toBeNull();
    rmSync(join(folder, "b~1.qfg"));
    store.evictBundle();
    expect(await page(store, "b")).toBeNull();
  });
});

test("no game waits for another that is being unpacked", async () => {
  const { start } = setUp();
  const store = start();
  await store.install(game("small", "1"));
  // Two hundred entries keep the install busy. If all games shared one queue, "small" would have
  // to wait and end second.
  const { bytes, hash } = gameArchive(
    Object.fromEntries(Array.from({ length: 200 }, (_, index) => [`${index}`, "x"])),
  );
  const ended: string[] = [];
  await Promise.all([
    store
      .install({ id: "large", version: "1", bytes, expectedHash: hash })
      .then(() => ended.push("large")),
    store.openBundle("small").then(() => ended.push("small")),
  ]);
  expect(ended).toEqual(["small", "large"]);
});

test("a start clears up what an unfinished install or an older layout left", async () => {
  const { raw, folder, start, files } = setUp();
  // The older table has no column for the archive. It is added at the start, "old" has null in it,
  // and a row whose archive name doesn't match its id and version is deleted.
  raw.exec(`
    CREATE TABLE installed_game (
      id TEXT PRIMARY KEY, version TEXT NOT NULL, hash TEXT NOT NULL, installed_at INTEGER NOT NULL
    );
    INSERT INTO installed_game VALUES ('old', '1', '', 1)`);
  await start().install(game("new", "1.0-RC"));
  mkdirSync(join(folder, "old"));
  writeFileSync(join(folder, "old", "index.html"), "");
  writeFileSync(join(folder, "new~2.qfg.tmp"), "");
  // The start above has already warned about the row of "old". From here on the folder causes the
  // one warning, the leftover file goes silently, and a further start finds nothing to report.
  warn.mockClear();
  expect(start().listInstalled()).toEqual([{ id: "new", version: "1.0-RC" }]);
  expect(files()).toEqual(["new~1.0-RC.qfg"]);
  expect(warn).toHaveBeenCalledOnce();
  start();
  expect(warn).toHaveBeenCalledOnce();
});
