/*
 * Checks the list of help videos and their pictures over HTTP, against a service with a data
 * folder of its own. The list is read while empty, then rows and a picture are put straight into
 * that folder, and the same routes are asked again.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { HelpVideoListResponse } from "@quillfield/validators/help";
import SQLite from "better-sqlite3";
import { expect, onTestFinished, test } from "vitest";
import { signIn, startTestService } from "../testing";

test("published videos are listed with their pictures, and not sent twice", async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), "quillfield-videos-"));
  const service = await startTestService({ dataFolder });
  // Closes the service before its folder is removed from under it.
  onTestFinished(async () => {
    await service.close();
    rmSync(dataFolder, { recursive: true, force: true });
  });
  const headers = { cookie: await signIn(service, "ada") };
  const get = (path = "", more = {}) =>
    fetch(`${service.url}/api/help-videos${path}`, { headers: { ...headers, ...more } });
  const empty = await get();
  expect(await empty.json()).toEqual({ videos: [] });

  const database = new SQLite(join(dataFolder, "service.db"));
  const insert = database.prepare(`INSERT INTO help_video
    (id, status, title, url, thumb_hash, thumb_mime_type, thumb_object_key)
    VALUES (?, ?, 'First steps', 'https://example.com/1', 'a1', 'image/png', 'one.png')`);
  insert.run("one", "published");
  // The draft is there to prove that the list leaves it out.
  insert.run("two", "draft");
  database.close();
  mkdirSync(join(dataFolder, "help-videos"));
  writeFileSync(join(dataFolder, "help-videos", "one.png"), "picture");

  const etag = empty.headers.get("etag") ?? "";
  // The tag of the empty list must no longer match, or there would be no list to parse.
  const changed = await get("", { "if-none-match": etag });
  const { videos } = HelpVideoListResponse.parse(await changed.json());
  expect(videos.map(({ id }) => id)).toEqual(["one"]);
  const unchanged = await get("", { "if-none-match": changed.headers.get("etag") });
  expect(unchanged.status).toBe(304);
  expect(await (await get("/one/thumbnail/a1")).text()).toBe("picture");
  // The same video under another hash must not be found.
  expect((await get("/one/thumbnail/b2")).status).toBe(404);
});
