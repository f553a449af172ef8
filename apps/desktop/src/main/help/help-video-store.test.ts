/*
 * Tests of the video store against a started service, with its files in a temporary folder.
 * openStore publishes a list and the pictures of its videos. Each call of the returned open builds
 * a new store on the same storage and pictures, so a second call acts as a restart of the app.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { HELP_VIDEO_THUMB_MAX_BYTES, type HelpVideoPublic } from "@quillfield/validators/help";
import { expect, test, vi } from "vitest";
import { type Answer, startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createDataUrlCache } from "../core/data-url-cache";
import { createFileStorage } from "../core/key-file";
import { createHelpVideoStore } from "./help-video-store";

const video = (id: string, changes: Partial<HelpVideoPublic> = {}): HelpVideoPublic => ({
  id,
  title: "First steps",
  description: "",
  url: "https://example.com/1",
  provider: "other",
  durationSeconds: 65,
  category: null,
  relatedDocSlug: null,
  thumbHash: id.repeat(64),
  thumbMimeType: "image/png",
  ...changes,
});

const LIST = "GET /api/help-videos";
const pictureOf = ({ id, thumbHash }: HelpVideoPublic) => `${LIST}/${id}/thumbnail/${thumbHash}`;

async function openStore(...videos: HelpVideoPublic[]) {
  const service = await startService();
  const publish = (...published: unknown[]) => {
    const body = JSON.stringify({ videos: published });
    // The length of the body serves as the tag, so two lists count as different only when their
    // lengths differ; the empty list has 13 characters and the tag "13".
    const etag = `"${body.length}"`;
    service.answers[LIST] = (request, response) =>
      request.headers["if-none-match"] === etag
        ? response.writeHead(304).end()
        : response.writeHead(200, { etag }).end(body);
  };
  publish(...videos);
  for (const one of videos) service.answers[pictureOf(one)] = { bytes: new Uint8Array([1, 2]) };
  const folder = temporaryFolder();
  const storage = createFileStorage(folder, "help-videos.json");
  const onChange = vi.fn();
  const open = () =>
    createHelpVideoStore({
      signedFetch: service.signedFetch,
      storage,
      thumbCache: createDataUrlCache(join(folder, "thumbs")),
      onChange,
      // Whole seconds are kept: 5,999 ms becomes a fetchedAt of 5.
      now: () => 5_999,
    });
  return { ...service, folder, storage, publish, open, onChange };
}

test("the videos and their pictures are fetched once and outlast a restart", async () => {
  const [one, two] = [video("a"), video("b")];
  const { open, publish, onChange, routes, folder } = await openStore(one, two);
  const store = open();
  // Both calls share one check, so each gets true though the list is asked for once.
  expect(await Promise.all([store.refresh(), store.refresh()])).toEqual([true, true]);
  expect(routes()).toEqual([LIST, pictureOf(one), pictureOf(two)]);
  const { thumbHash, thumbMimeType, ...shown } = one;
  const row = { ...shown, thumbnailDataUrl: "data:image/png;base64,AQI=" };
  expect(store.get()).toEqual({ fetchedAt: 5, videos: [row, { ...row, id: "b" }] });

  const reopened = open();
  expect(reopened.get()).toEqual(store.get());
  expect(await reopened.refresh()).toBe(false);
  publish(two);
  expect(await reopened.refresh()).toBe(true);
  expect(readdirSync(join(folder, "thumbs"))).toEqual([`${two.thumbHash}.txt`]);
  // The first store made three requests. The reopened one asked for the list twice, first for a
  // 304 and then for the new list, and took the picture of b from the folder.
  expect(routes()).toHaveLength(5);
  expect(onChange).toHaveBeenCalledTimes(2);
});

test("an empty list is news only the first time", async () => {
  const { open, onChange } = await openStore();
  const store = open();
  // The first answer counts as a change because nothing was fetched before, although the list
  // equals the empty start. The second is a 304.
  expect([await store.refresh(), await store.refresh()]).toEqual([true, false]);
  expect(onChange).toHaveBeenCalledOnce();
});

test("a list whose stored copy is damaged is fetched again", async () => {
  const { open, storage } = await openStore(video("a"));
  await open().refresh();
  // The tag stays in the storage. Sent without a usable snapshot it would bring a 304 and no
  // videos, so the store has to leave it out.
  storage.setItem("snapshot", "{}");
  const store = open();
  expect(await store.refresh()).toBe(true);
  expect(store.get().videos).toHaveLength(1);
});

test("a video that can't be shown is left out, and a broken list changes nothing", async () => {
  const { open, publish } = await openStore();
  const store = open();
  publish(video("a", { url: "http://example.com" }), video(""), video("b"));
  await store.refresh();
  const ids = () => store.get().videos.map(({ id }) => id);
  expect(ids()).toEqual(["b"]);
  // A title of null fails the check of the whole answer, so the refresh gives false and the
  // earlier videos stay.
  publish({ ...video("c"), title: null });
  expect(await store.refresh()).toBe(false);
  expect(ids()).toEqual(["b"]);
});

// In the third case the service does have the picture: the capitals in the hash alone keep it out.
test.each<[string, Answer, Partial<HelpVideoPublic>]>([
  ["missing", { status: 404 }, {}],
  ["too large", { bytes: new Uint8Array(HELP_VIDEO_THUMB_MAX_BYTES + 1) }, {}],
  ["without a hash", { bytes: new Uint8Array(1) }, { thumbHash: "A".repeat(64) }],
])("a video is listed without a picture that is %s", async (_name, answer, changes) => {
  const one = video("a", changes);
  const { open, answers } = await openStore(one);
  answers[pictureOf(one)] = answer;
  const store = open();
  await store.refresh();
  expect(store.get().videos).toMatchObject([{ id: "a", thumbnailDataUrl: null }]);
});
