/*
 * Draws the banner that offers one text to practise. The text opened last wins over the fallback,
 * and the heading, the button's wording and the language follow from which of the two was used.
 * With neither, the banner shows a loading line or the note for an empty catalog, and no button.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Icon, PageHero } from "@quillfield/design-system";
import type { LibraryRecentEntry, LibraryTextSummary } from "@quillfield/validators/library";
import { memo } from "react";
import { LEVEL_HEX, levelTint } from "../browse/levels";
import { useEmptyCatalogNote } from "../browse/use-empty-catalog-note";
import type { LibraryCatalog } from "../browse/use-library-catalog";
import { describeText } from "./describe-text";

interface LibraryHeroProps {
  /** The text opened last. */
  latest: LibraryRecentEntry | undefined;
  /** Stands in for somebody who has opened none. */
  first: LibraryTextSummary | undefined;
  status: LibraryCatalog["status"];
  onPractice: (groupId: string, language: string) => void;
}

/** One text to go on with, or to begin with. */
export const LibraryHero = memo(function LibraryHero({
  latest,
  first,
  status,
  onPractice,
}: LibraryHeroProps) {
  // Called ahead of the early return, because hooks must run in the same order on every render.
  const emptyNote = useEmptyCatalogNote(status);
  const text = latest?.text ?? first;
  if (!text) {
    return (
      <PageHero
        eyebrow="Text library"
        title={status === "loading" ? "Fetching the shelf…" : "Practice passages"}
        tint={levelTint("easy")}
      >
        {status === "loading" ? "One moment." : emptyNote}
      </PageHero>
    );
  }
  // A recent entry keeps the language it was opened in. A fallback text takes the first it lists,
  // so ["de", "en"] gives "de", and an empty list gives "en".
  const language = latest?.language ?? text.languages[0] ?? "en";
  return (
    <PageHero
      eyebrow={latest ? "Pick up where you left off" : "Start here"}
      title={text.name}
      tint={levelTint(text.level)}
      markColor={LEVEL_HEX[text.level]}
      action={
        <Button
          size="lg"
          className="mt-2"
          analyticsId={AnalyticsControl.LibraryPracticeFeatured}
          onClick={() => onPractice(text.id, language)}
        >
          {latest ? "Practice again" : "Practice"}
          <Icon name="next" size="sm" />
        </Button>
      }
    >
      {describeText(text, language)}
    </PageHero>
  );
});
