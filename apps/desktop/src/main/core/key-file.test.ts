/*
 * Runs the one-file key store against real temporary folders. A storage reads its file once and
 * then answers from memory, so what reached the disk shows only in the raw file or through a
 * second storage opened on it.
 */
import { mkdirSync, readFileSync, rmdirSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { describe, expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createFileStorage } from "./key-file";
import { listSetAside } from "./set-aside";

describe("createFileStorage", () => {
  test("keeps values for the next start, in a file for its owner alone", () => {
    const folder = join(temporaryFolder(), "new");
    const storage = createFileStorage(folder, "flags.json");
    expect(storage.getItem("toString")).toBeNull();
    storage.setItem("a", "1");
    // A plain object would lose this key to its prototype, as it would find an inherited
    // `toString` above. The empty string must come back as itself, not as null.
    storage.setItem("__proto__", "");
    const path = join(folder, "flags.json");
    expect(readFileSync(path, "utf8")).toBe('{"a":"1","__proto__":""}');
    if (process.platform !== "win32") expect(statSync(path).mode & 0o777).toBe(0o600);
    const reopened = createFileStorage(folder, "flags.json");
    expect([reopened.getItem("a"), reopened.getItem("__proto__")]).toEqual(["1", ""]);
  });

  test.each([true, false])("when no file can be written, drops the old one: %s", (dropsOld) => {
    const folder = temporaryFolder();
    const open = () => createFileStorage(folder, "values.json", { dropsOld });
    const storage = open();
    storage.setItem("a", "1");
    // A folder in the temporary file's place fails the write. With `dropsOld`, the old file goes
    // first and the second attempt throws, so reopening finds null.
    const refuse = join(folder, "values.json.tmp");
    mkdirSync(refuse);
    expect(() => storage.setItem("a", "")).toThrow("EISDIR");
    expect(open().getItem("a")).toBe(dropsOld ? null : "1");

    rmdirSync(refuse);
    storage.setItem("b", "2");
    expect(open().getItem("b")).toBe("2");
  });

  test.each(["{broken", "[1]", "null", ""])("sets a file with '%s' aside", (content) => {
    const folder = temporaryFolder();
    const path = join(folder, "values.json");
    writeFileSync(path, content);
    vi.spyOn(console, "error").mockReturnValue();
    const storage = createFileStorage(folder, "values.json");
    // Were `[1]` taken for an object, "0" would answer 1. This first read also triggers the
    // setting aside.
    expect(storage.getItem("0")).toBeNull();
    storage.setItem("a", "1");
    expect(readFileSync(path, "utf8")).toBe('{"a":"1"}');
    expect(listSetAside(folder).map((old) => readFileSync(old, "utf8"))).toEqual([content]);
  });
});
