import { AnalyticsControl } from "@quillfield/analytics";
import { useIsOffline } from "@quillfield/app-state";
import { Button, Icon, PageHero } from "@quillfield/design-system";
import type { LibraryRecentEntry, LibraryTextSummary } from "@quillfield/validators/library";
import { memo } from "react";
import { emptyCatalogNote } from "../browse/empty-catalog-note";
import { LEVEL_HEX, levelTint } from "../browse/levels";
import { describeText } from "./describe-text";

interface LibraryHeroProps {
  /** The text opened last. */
  latest: LibraryRecentEntry | undefined;
  /** Stands in for somebody who has opened none. */
  first: LibraryTextSummary | undefined;
  loading: boolean;
  onPractice: (groupId: string, language: string) => void;
}

/** One text to go on with, or to begin with. */
export const LibraryHero = memo(function LibraryHero({
  latest,
  first,
  loading,
  onPractice,
}: LibraryHeroProps) {
  const isOffline = useIsOffline();
  const text = latest?.text ?? first;
  if (!text) {
    return (
      <PageHero
        eyebrow="Text library"
        title={loading ? "Fetching the shelf…" : "Practice passages"}
        tint={levelTint("easy")}
      >
        {loading ? "One moment." : emptyCatalogNote(isOffline)}
      </PageHero>
    );
  }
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
