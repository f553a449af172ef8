/*
 * Runs the ad store against a local test service, a temporary folder and a clock that the tests
 * set. Between them the tests cover what is fetched, what survives a restart, when a snapshot is
 * stale, and how images that are too large or no longer needed are left out.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import type { ActiveAd } from "@quillfield/validators/ads";
import { describe, expect, test, vi } from "vitest";
import { startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createDataUrlCache } from "../core/data-url-cache";
import { createFileStorage } from "../core/key-file";
import { createAdStore } from "./ad-store";
import { neededPairs } from "./needed-pairs";

const image = (digit: string, sizeBytes = 2) => ({
  hash: digit.repeat(64),
  mimeType: "image/png" as const,
  width: 1,
  height: 1,
  sizeBytes,
});

/**
 * Dashboard and sidebar share the wide image of set 1, the text layout needs none, and set 2 needs
 * a square one. That square image is declared with 600,000 bytes, above the limit, so it should
 * never be requested.
 */
const ad: ActiveAd = {
  id: "ad 1",
  kind: "image",
  badgeLabel: null,
  title: "Title",
  subtitle: null,
  message: "Message",
  ctaLabel: "Go",
  ctaUrl: "https://example.com",
  placements: [
    { placement: "dashboard", layout: "image-top", creativeSet: 1 },
    { placement: "sidebar", layout: "image-top", creativeSet: 1 },
    { placement: "academy", layout: "text", creativeSet: 1 },
    { placement: "roadmap", layout: "image-left", creativeSet: 2 },
  ],
  assets: { "1": { wide: image("a") }, "2": { square: image("b", 600_000) } },
};

test("neededPairs names each image once", () => {
  expect(neededPairs(ad)).toEqual([
    { set: 1, variant: "wide" },
    { set: 2, variant: "square" },
  ]);
});

describe("createAdStore", () => {
  async function openStore() {
    // The space in the id "ad 1" has to arrive encoded as %20.
    const wide = `GET /api/ads/asset/ad%201/wide/${"a".repeat(64)}`;
    const service = await startService({
      "GET /api/ads/active": { json: { ad } },
      [wide]: { bytes: new Uint8Array([1, 2]) },
    });
    const folder = temporaryFolder();
    // One minute before midnight UTC, so a small step brings the next day.
    const clock = { now: new Date("2030-01-01T23:59:00Z") };
    const onChange = vi.fn();
    // Each call makes a new store over the same folder, which is how a restart is played.
    const open = () =>
      createAdStore({
        signedFetch: service.signedFetch,
        storage: createFileStorage(folder, "ads.json"),
        assetCache: createDataUrlCache(join(folder, "ads")),
        onChange,
        now: () => clock.now,
      });
    return { ...service, folder, clock, onChange, open, wide };
  }

  test("shows the day's ad with the images that are small enough, also after a restart", async () => {
    const { open, onChange, routes, wide, server } = await openStore();
    const store = open();
    expect(await store.refresh()).toBe(true);
    const snapshot = {
      ad,
      imageDataUrl: { "1:wide": "data:image/png;base64,AQI=" },
      fetchedDay: "2030-01-01",
    };
    expect(onChange.mock.calls).toEqual([[snapshot]]);
    // The oversized square image is missing here: its declared size alone ruled it out.
    expect(routes()).toEqual(["GET /api/ads/active", wide]);

    // Open connections are cut first, so that a kept-alive one can't answer the reopened store.
    server.closeAllConnections();
    server.close();
    const reopened = open();
    // Without an answer nothing counts as changed, and the snapshot read from the file stays.
    expect(await reopened.refresh()).toBe(false);
    expect(reopened.get()).toEqual(snapshot);
  });

  test("is stale after midnight UTC until the service answers, without news for the pages", async () => {
    const { open, clock, onChange } = await openStore();
    const store = open();
    await store.refresh();
    clock.now = new Date("2030-01-02T00:00:00Z");
    expect(store.isStale()).toBe(true);
    // The service did answer, but only fetchedDay moved, which doesn't count as a change. The new
    // day is still stored, so the snapshot is no longer stale.
    expect(await store.refresh()).toBe(false);
    expect(store.isStale()).toBe(false);
    expect(onChange).toHaveBeenCalledOnce();
  });

  test("drops the ad and its images when none runs any more", async () => {
    const { open, answers, folder } = await openStore();
    const store = open();
    await store.refresh();
    answers["GET /api/ads/active"] = { json: { ad: null } };
    expect(await store.refresh()).toBe(true);
    expect(store.get()).toEqual({ ad: null, imageDataUrl: {}, fetchedDay: "2030-01-01" });
    // With no ad there are no hashes to keep, so pruning empties the folder.
    expect(readdirSync(join(folder, "ads"))).toEqual([]);
  });

  test("drops an image that turns out larger than it was declared", async () => {
    const { open, answers, wide } = await openStore();
    // One byte over 512 KiB, though declared as 2 bytes. It passes the check before the request
    // and is stopped while the body is read; the ad stays, without its image.
    answers[wide] = { bytes: new Uint8Array(512 * 1024 + 1) };
    const store = open();
    await store.refresh();
    expect(store.get()).toMatchObject({ ad: { id: "ad 1" }, imageDataUrl: {} });
  });
});
