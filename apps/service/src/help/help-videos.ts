/*
 * Serves two GET routes for signed-in callers: a JSON list of the published help videos, and the
 * picture of one video, read from disk. The list carries an ETag made from its own body, so a
 * caller that sends the same tag back gets an empty 304.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { helpVideo } from "@quillfield/db";
import { type HelpVideoListResponse, HelpVideoPublic } from "@quillfield/validators/help";
import { and, asc, eq } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { hashOf } from "../hash-of";
import { route } from "../http/route";
import { ServiceError } from "../http/service-error";

/** The published help videos. There are none until somebody has made one. */
export function createHelpVideos({ database, dataFolder }: FeatureContext): Feature {
  const pictureFolder = join(dataFolder, "help-videos");

  return {
    routes: [
      route("GET", "/api/help-videos", ({ request }) => {
        const rows = database
          .select()
          .from(helpVideo)
          .where(eq(helpVideo.status, "published"))
          .orderBy(asc(helpVideo.sortOrder), asc(helpVideo.title))
          .all();
        // A video can't be shown without its picture.
        const videos = rows.flatMap((row) => HelpVideoPublic.safeParse(row).data ?? []);
        const body = JSON.stringify({ videos } satisfies HelpVideoListResponse);
        // The tag covers the exact text sent, so a change in a listed field or in the order gives
        // a new one. A match saves the transfer only: the query has already run.
        const etag = `"${hashOf(body)}"`;
        const headers = { etag, "content-type": "application/json" };
        return request.headers.get("if-none-match") === etag
          ? new Response(null, { status: 304, headers: { etag } })
          : new Response(body, { headers });
      }),

      route("GET", "/api/help-videos/:id/thumbnail/:hash", ({ params: { id = "", hash = "" } }) => {
        // Id and hash must both match, so a URL with an outdated hash gets a 404 and not the newer
        // picture.
        const video = database
          .select()
          .from(helpVideo)
          .where(and(eq(helpVideo.id, id), eq(helpVideo.thumbHash, hash)))
          .get();
        if (!video?.thumbObjectKey || !video.thumbMimeType)
          throw new ServiceError(404, "not_found");
        // The file name comes from the row, not from the URL.
        return new Response(readFileSync(join(pictureFolder, video.thumbObjectKey)), {
          headers: { "content-type": video.thumbMimeType },
        });
      }),
    ],
  };
}
