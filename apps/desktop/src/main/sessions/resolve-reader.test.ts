/*
 * Checks that a profile without runs on this machine is reported as unknown until a fetch from the
 * service has been recorded.
 */
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { typedRun } from "@quillfield/validators/testing";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import type { ActiveContext } from "../core/identity";
import { createResolveReader } from "./resolve-reader";
import { createSessionStore } from "./session-store";

test("no runs here are none only once the service has said so", async () => {
  const { raw } = openDatabase(":memory:");
  const store = createSessionStore({ raw, logsDir: join(temporaryFolder(), "logs") });
  const syncRuns = vi.fn(async () => {});
  const personal: ActiveContext = { userId: "ada", organizationId: null, contextId: "personal" };
  const school = { userId: "ada", organizationId: "school", contextId: "school" };
  let context = personal;
  const read = createResolveReader({ store, resolveIdentity: async () => context, syncRuns });

  expect(await read()).toBeNull();
  store.saveSession("ada", typedRun(), null);
  // The run just saved is proof enough, so this read starts no download.
  expect(await read()).toBe(personal);
  context = school;
  expect(await read()).toBeNull();
  // The download brings no run but records the fetch, which is enough to trust that the profile is
  // empty.
  syncRuns.mockImplementationOnce(async () => store.markFetched("ada"));
  expect(await read()).toBe(school);
  await read();
  // Two reads that ended in null and the one that fetched; the last finds the mark.
  expect(syncRuns).toHaveBeenCalledTimes(3);
});
