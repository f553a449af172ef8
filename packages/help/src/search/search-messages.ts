import type { HelpPlatform } from "../documents/help-doc";
import type { HelpSearchHit, HelpSearchVideo } from "./help-search-hit";

/** What the page tells the search worker. An index takes the place of the one before. */
export type HelpWorkerMessage =
  | { kind: "index"; videos: readonly HelpSearchVideo[]; platform: HelpPlatform }
  | { kind: "query"; id: number; query: string };

/** The worker's answer to the query with this id. */
export interface HelpWorkerReply {
  id: number;
  hits: HelpSearchHit[];
}
