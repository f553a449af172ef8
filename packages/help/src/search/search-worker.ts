import { docsForPlatform } from "../documents/find-docs";
import { HELP_DOCS } from "../documents/help-docs";
import { createHelpSearch, type HelpSearch } from "./create-help-search";
import type { HelpWorkerMessage, HelpWorkerReply } from "./search-messages";

/** What many words begin with takes the longest to find. */
const WARM_UP = "satspc";

let index: HelpSearch | null = null;

self.onmessage = ({ data }: MessageEvent<HelpWorkerMessage>) => {
  if (data.kind === "index") {
    index = createHelpSearch({
      docs: docsForPlatform(HELP_DOCS, data.platform),
      videos: data.videos,
    });
    // A first search takes many times as long as the next ones: nobody has to wait for it here.
    for (const letter of WARM_UP) index.search(letter);
  } else {
    const reply: HelpWorkerReply = { id: data.id, hits: index?.search(data.query) ?? [] };
    self.postMessage(reply);
  }
};
