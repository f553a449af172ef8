/*
 * Heads an article with its category, title, summary and a small line of facts. The reading time
 * comes from the word count, and the look is the one that the hero of the help screen has.
 */
import { PageHero } from "@quillfield/design-system";
import { categoryLabel } from "../documents/categories";
import { formatUpdated, readingMinutes } from "../documents/describe-doc";
import type { HelpDocRecord } from "../documents/help-doc";
import { HELP_LOOK } from "../state/help-look";

export function HelpDocHeader({ doc }: { doc: HelpDocRecord }) {
  const minutes = readingMinutes(doc.wordCount);
  return (
    <PageHero eyebrow={categoryLabel(doc.category)} title={doc.title} {...HELP_LOOK}>
      <p>{doc.summary}</p>
      <p className="mt-3 text-xs">
        {minutes && (
          <>
            {minutes} <span aria-hidden="true">·</span>{" "}
          </>
        )}
        Updated {formatUpdated(doc.updatedAt)}
      </p>
    </PageHero>
  );
}
