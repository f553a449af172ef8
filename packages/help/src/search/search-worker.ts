import { docsForPlatform } from "../documents/find-docs";
import { HELP_DOCS } from "../documents/help-docs";
import { createHelpSearch, type HelpSearch } from "./create-help-search";
import type { HelpWorkerMessage, HelpWorkerReply } from "./search-messages";

let index: HelpSearch | null = null;

self.onmessage = ({ data }: MessageEvent<HelpWorkerMessage>) => {
  if (data.kind === "index") {
    index = createHelpSearch({
      docs: docsForPlatform(HELP_DOCS, data.platform),
      videos: data.videos,
    });
  } else {
    const reply: HelpWorkerReply = { id: data.id, hits: index?.search(data.query) ?? [] };
    self.postMessage(reply);
  }
};
