import { PageHero, takeFreeFocus } from "@quillfield/design-system";
import { categoryLabel } from "../documents/categories";
import { formatUpdated, readingMinutes } from "../documents/describe-doc";
import type { HelpDocRecord } from "../documents/help-doc";
import { HELP_LOOK } from "../state/help-look";

export function HelpDocHeader({ doc }: { doc: HelpDocRecord }) {
  const minutes = readingMinutes(doc.wordCount);
  return (
    <PageHero
      eyebrow={categoryLabel(doc.category)}
      title={
        // The control that led here has gone, and a screen reader is to begin with the title.
        <span ref={takeFreeFocus} tabIndex={-1} className="outline-none">
          {doc.title}
        </span>
      }
      {...HELP_LOOK}
    >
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
