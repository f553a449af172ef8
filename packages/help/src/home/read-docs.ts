import type { HelpRecentEntry } from "@quillfield/validators/help";
import { helpDocBySlug } from "../documents/find-docs";
import type { HelpDocRecord } from "../documents/help-doc";
import { PLATFORM_DOCS } from "../documents/platform-docs";

interface ReadDoc {
  doc: HelpDocRecord;
  /** It has another version than the one that was read. */
  isUpdated: boolean;
}

/** The documents behind the entries, without those that this app or computer doesn't have. */
export const readDocs = (recent: readonly HelpRecentEntry[]): ReadDoc[] =>
  recent.flatMap(({ slug, version }) => {
    const doc = helpDocBySlug(PLATFORM_DOCS, slug);
    return doc ? [{ doc, isUpdated: doc.version !== version }] : [];
  });
