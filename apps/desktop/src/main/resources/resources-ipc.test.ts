/*
 * Drives the list, download and reveal channels from the caller's side, against a local service
 * and a store with an in-memory database and a temporary cache folder. setUp lists the given
 * resources once, because a download looks its entry up in the stored catalog and not at the
 * service. Tests then swap the service's answers in place between calls, so the order of
 * assignments and calls matters. Results are checked together with what lies on disk and, where it
 * counts, how often the service was asked. The table at the end tests bareFileName alone.
 */
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { IPC } from "@quillfield/validators/ipc";
import {
  RESOURCE_MAX_BYTES,
  type ResourceDownloadResult,
  type ResourceSummary,
} from "@quillfield/validators/resources";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { callMain, shell } from "../../../test/electron";
import { type Answer, startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import { bareFileName } from "./bare-file-name";
import { createResourceStore, hashOf } from "./resource-store";
import { mountResourcesIpc } from "./resources-ipc";

/**
 * Hash and size are taken from the bytes, so a service that answers with the same bytes passes the
 * hash check. The changes are spread last and can replace either. The file name has a folder and
 * two dots on purpose: a saved copy must lose the first and keep the second.
 */
const resource = (
  id: string,
  bytes: Uint8Array,
  changes: Partial<ResourceSummary> = {},
): ResourceSummary => ({
  id,
  title: "A sheet",
  description: "",
  fileName: "guides/week.one.pdf",
  mimeType: "application/pdf",
  sizeBytes: bytes.length,
  hash: hashOf(bytes),
  updatedAt: 1,
  ...changes,
});

async function setUp(...resources: ResourceSummary[]) {
  const service = await startService({ "GET /api/resources": { json: { resources } } });
  const folder = temporaryFolder();
  const store = createResourceStore({
    raw: openDatabase(":memory:").raw,
    cacheFolder: join(folder, "cache"),
  });
  // Named but not created, so that a test can tell from its absence that nothing was saved.
  const downloadsFolder = join(folder, "downloads");
  mountResourcesIpc({ signedFetch: service.signedFetch, store: () => store, downloadsFolder });
  const list = () => callMain(IPC.resourcesList);
  // Publishes another edition: the new answer reaches the store's catalog through the listing, and
  // downloads go by that catalog.
  const offer = (...offered: ResourceSummary[]) => {
    service.answers["GET /api/resources"] = { json: { resources: offered } };
    return list();
  };
  if (resources.length > 0) await list();
  const cached = () => readdirSync(join(folder, "cache"));
  return { ...service, store, list, offer, cached, downloadsFolder };
}

const download = (id: string) =>
  callMain(IPC.resourcesDownload, { id }) as Promise<ResourceDownloadResult>;
const reveal = (id: string) => callMain(IPC.resourcesReveal, { id });

const one = Buffer.from("one");
const two = Buffer.from("two");

// The void matters: vitest calls a function returned from beforeEach as a cleanup, and a spy is a
// function.
beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());

describe("the list of resources", () => {
  test("is the service's, or the last one while there is none", async () => {
    const entries = [resource("b", one), resource("a", two)];
    const { answers, list } = await setUp(...entries);
    // Three ways to fail: a bad status, a body that is no JSON, and an entry that doesn't fit the
    // schema. After each, the stored list comes back in the service's order, b before a.
    for (const answer of [
      { status: 500 },
      { bytes: Buffer.from("<html>") },
      { json: { resources: [{}] } },
    ]) {
      answers["GET /api/resources"] = answer;
      expect(await list()).toEqual(entries);
    }
    // A body without resources is a valid answer and means an empty list, so it overwrites what
    // was stored.
    answers["GET /api/resources"] = { json: {} };
    expect(await list()).toEqual([]);
    // With nothing stored and no answer the result is null, which differs from the empty list that
    // the service itself gave just before.
    answers["GET /api/resources"] = { status: 500 };
    expect(await list()).toBeNull();
    expect(await download("a")).toEqual({ ok: false, code: "not_found" });
  });
});

describe("a download", () => {
  test("is fetched once, and each copy gets a name of its own", async () => {
    const { answers, routes, downloadsFolder } = await setUp(resource("a/b", one));
    // The slash in the id has to arrive encoded, or it would split the path into one more segment.
    const file = "GET /api/resources/a%2Fb/file";
    answers[file] = { bytes: one };
    expect(await reveal("a/b")).toBe(false);
    const path = join(downloadsFolder, "week.one.pdf");
    expect(await download("a/b")).toEqual({ ok: true, path, fromCache: false });
    // The number goes before the last extension, so week.one.pdf becomes week.one (2).pdf. The
    // first copy is left as it was.
    const second = join(downloadsFolder, "week.one (2).pdf");
    expect(await download("a/b")).toEqual({ ok: true, path: second, fromCache: true });
    expect([path, second].map((copy) => readFileSync(copy, "utf8"))).toEqual(["one", "one"]);
    expect(routes().filter((route) => route === file)).toHaveLength(1);

    const show = vi.spyOn(shell, "showItemInFolder");
    expect(await reveal("a/b")).toBe(true);
    expect(show).toHaveBeenCalledWith(second);
    // The first copy still exists, but reveal answers for the last saved one and doesn't fall
    // back.
    rmSync(second);
    expect(await reveal("a/b")).toBe(false);
  });

  test("that is already here needs no service", async () => {
    const { answers, server, store } = await setUp(resource("a", one), resource("b", two));
    answers["GET /api/resources/a/file"] = { bytes: one };
    await download("a");
    // Open connections are ended as well, so that a kept-alive one can't carry the next request.
    server.closeAllConnections();
    server.close();
    expect(await download("a")).toMatchObject({ ok: true, fromCache: true });
    expect(await download("b")).toEqual({ ok: false, code: "network" });
    // A damaged one is no longer here.
    writeFileSync(store.cachedPath("a", hashOf(one)) ?? "", "\0\0\0");
    // The three zero bytes are as long as "one", so the size alone wouldn't show the damage. The
    // copy isn't used, and the fetch that follows fails because the service is down.
    expect(await download("a")).toEqual({ ok: false, code: "network" });
  });

  test("replaces an earlier edition, unless another resource has the same file", async () => {
    const { answers, offer, cached } = await setUp(resource("a", one), resource("b", one));
    for (const id of ["a", "b"]) {
      answers[`GET /api/resources/${id}/file`] = { bytes: one };
      await download(id);
      // Set after the download, so that the first edition is cached and the second is ready for
      // the offer below.
      answers[`GET /api/resources/${id}/file`] = { bytes: two };
    }
    await offer(resource("a", two), resource("b", two));
    expect(await download("a")).toMatchObject({ ok: true, fromCache: false });
    // Cached files are named by their hash, so a and b shared one file. The old one stays because
    // b's cached edition still is that file.
    expect(cached().sort()).toEqual([`${hashOf(one)}.pdf`, `${hashOf(two)}.pdf`].sort());
    // Now neither resource uses the first edition, and its file goes.
    await download("b");
    expect(cached()).toEqual([`${hashOf(two)}.pdf`]);
  });

  const tooMuch = RESOURCE_MAX_BYTES + 1;
  // The answer with a content-length sends one byte and never ends, so it must be refused by its
  // header. The last one sends its header before a length is known, so the excess has to be
  // noticed while the body is read.
  test.each<[string, Answer, string]>([
    ["another file, such as a sign-in page", { bytes: Buffer.from("<html>") }, "network"],
    ["a refusal", { status: 403 }, "network"],
    ["a resource that is gone", { status: 404 }, "not_found"],
    [
      "too long a file by its own word",
      (_request, response) => response.writeHead(200, { "content-length": tooMuch }).write("a"),
      "network",
    ],
    [
      "too long a file",
      (_request, response) => response.writeHead(200).end(Buffer.alloc(tooMuch)),
      "network",
    ],
  ])("keeps nothing of %s", async (_name, answer, code) => {
    const { answers, downloadsFolder, store } = await setUp(resource("a", one));
    answers["GET /api/resources/a/file"] = answer;
    expect(await download("a")).toEqual({ ok: false, code });
    expect(store.cachedPath("a", hashOf(one))).toBeNull();
    expect(() => readdirSync(downloadsFolder)).toThrow("ENOENT");
  });

  test("of exactly the limit is taken", async () => {
    // The accepted side of the boundary: tooMuch above is one byte longer and is refused.
    const largest = new Uint8Array(RESOURCE_MAX_BYTES);
    const { answers } = await setUp(resource("a", largest));
    answers["GET /api/resources/a/file"] = { bytes: largest };
    expect(await download("a")).toMatchObject({ ok: true });
  });

  // The first hash is 64 characters long, 6 of path and 58 letters, so its length alone doesn't
  // give it away. The last two file names leave nothing usable once the folder is cut off.
  test.each([
    [{ hash: `../../${"a".repeat(58)}` }],
    [{ hash: hashOf(one).toUpperCase() }],
    [{ fileName: ".." }],
    [{ fileName: "guides/" }],
  ])("never leaves its folders: %j", async (changes) => {
    const { answers } = await setUp(resource("a", one, changes));
    answers["GET /api/resources/a/file"] = { bytes: one };
    // The code is write_failed and not network: the bytes arrive, and it is the saving that
    // refuses. A malformed hash is let through by the fetch for this very reason.
    expect(await download("a")).toEqual({ ok: false, code: "write_failed" });
  });
});

// The platform is an argument, so the Windows rules are tested on any system. Backslashes separate
// folders on Linux too, a colon is refused on Windows alone, and a reserved name counts as a
// whole: NUL.pdf is refused, nullable.pdf isn't.
test.each([
  ["..\\guides\\intro.pdf", "linux", "intro.pdf"],
  ["guide: one.pdf", "linux", "guide: one.pdf"],
  ["guide: one.pdf", "win32", null],
  ["NUL.pdf", "win32", null],
  ["nullable.pdf", "win32", "nullable.pdf"],
] as const)("%j is a file name on %s: %j", (fileName, platform, expected) => {
  if (expected === null) expect(() => bareFileName(fileName, platform)).toThrow("unusable");
  else expect(bareFileName(fileName, platform)).toBe(expected);
});
