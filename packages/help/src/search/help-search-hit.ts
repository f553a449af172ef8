/*
 * Gives a result its kind, which tells a document with its snippet from a video that has none.
 */
import type { HelpVideoRendererRow } from "@quillfield/validators/help";
import type { HelpDocRecord } from "../documents/help-doc";

/** What is searched of a video. */
export type HelpSearchVideo = Pick<HelpVideoRendererRow, "id" | "title" | "description">;

export type HelpSearchHit =
  { kind: "doc"; doc: HelpDocRecord; snippet: string } | { kind: "video"; video: HelpSearchVideo };
