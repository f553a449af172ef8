/*
 * Runs the store against a local service and a real folder, through a change, a repeat, a failure
 * and an answer without flags.
 */
import { defaultSnapshot } from "@quillfield/feature-flags";
import { describe, expect, test, vi } from "vitest";
import { startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createFileStorage } from "../core/key-file";
import { createFeatureFlagStore } from "./feature-flag-store";

describe("createFeatureFlagStore", () => {
  test("adopts, reports and keeps a change, once", async () => {
    // Only the first value survives: "yes" is no boolean and falls back to the default, and the
    // unknown name is dropped.
    const flags = { isAdsEnabled: false, isGamesAvailable: "yes", unknown: true };
    const { signedFetch, answers } = await startService({
      "GET /api/feature-flags": { json: { flags } },
    });
    const folder = temporaryFolder();
    const onChange = vi.fn();
    const open = () =>
      createFeatureFlagStore({
        signedFetch,
        storage: createFileStorage(folder, "feature-flags.json"),
        onChange,
      });
    const store = open();
    expect(store.get()).toEqual(defaultSnapshot());

    const changed = { ...defaultSnapshot(), isAdsEnabled: false };
    expect(await store.refresh()).toBe(true);
    expect(await store.refresh()).toBe(false);
    expect(onChange.mock.calls).toEqual([[changed]]);
    // A second store on the same folder stands for the next start, and has the change before it
    // asks the service.
    expect(open().get()).toEqual(changed);

    answers["GET /api/feature-flags"] = { status: 500 };
    expect(await store.refresh()).toBe(false);
    expect(store.get()).toEqual(changed);

    // Unlike the failure above, this is a valid answer. Its missing flags count as the defaults,
    // which differ from the kept ones, so it is a change.
    answers["GET /api/feature-flags"] = { json: {} };
    expect(await store.refresh()).toBe(true);
    expect(store.get()).toEqual(defaultSnapshot());
  });
});
