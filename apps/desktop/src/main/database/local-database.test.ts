/*
 * Checks that stores open the database lazily and share one connection.
 */
import { existsSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createLocalDatabase } from "./local-database";

test("opens the file on first use and builds each store once, all on one connection", () => {
  const folder = temporaryFolder();
  const { lazyStore } = createLocalDatabase(() => folder);
  const build = vi.fn(({ raw }) => ({ raw }));
  const first = lazyStore(build);
  const second = lazyStore(build);
  // Making the getters must not touch the disk; the first call does.
  expect(existsSync(join(folder, "quillfield.db"))).toBe(false);
  expect(second().raw).toBe(first().raw);
  expect(first()).toBe(first());
  // Two builds for two getters, though first() ran several times.
  expect(build).toHaveBeenCalledTimes(2);
  first().raw.close();
});
