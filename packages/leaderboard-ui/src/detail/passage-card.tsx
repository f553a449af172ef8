/*
 * Shows the beginning of the passage with its length and difficulty, placeholders while it loads,
 * or a sentence saying why there is none.
 */
import { type Loaded, useIsOffline } from "@quillfield/app-state";
import { SectionCard, Skeleton } from "@quillfield/design-system";
import type { CompetitionTextResponse } from "@quillfield/validators/competitions";

/**
 * A body of exactly 300 characters is shown whole, without the ellipsis; from 301 on it is cut.
 */
export const TEXT_PREVIEW_CHARS = 300;
export const EST_READING_WPM = 40;

interface PassageCardProps {
  languageName: string | null;
  passage: Loaded<CompetitionTextResponse | null>;
}

/** How the passage begins, and what to expect of it. */
export const PassageCard = ({ languageName, passage }: PassageCardProps) => (
  <SectionCard title={languageName ? `Passage · ${languageName}` : "Passage"}>
    {passage.status === "loading" ? (
      <div aria-busy="true" className="flex flex-col gap-2 py-1">
        <Skeleton className="h-4" />
        <Skeleton className="h-4" />
        <Skeleton className="h-4 w-2/3" />
      </div>
    ) : passage.status === "ready" && passage.value ? (
      <Preview text={passage.value} />
    ) : (
      <NoPassage isRead={passage.status === "ready"} />
    )}
  </SectionCard>
);

/**
 * `isRead` tells two cases apart: the service answered without a text, or no answer was read. Only
 * the second depends on being offline.
 */
function NoPassage({ isRead }: { isRead: boolean }) {
  const unreadText = useIsOffline()
    ? "You are offline. The passage appears once you are connected."
    : "Couldn’t load the passage. Return to this window to try again.";
  return (
    <p className="text-muted-foreground text-sm">{isRead ? "No text available." : unreadText}</p>
  );
}

function Preview({ text }: { text: CompetitionTextResponse }) {
  const { body, language, wordCount, difficultyMultiplier } = text;
  // 300 words give 7.5 and show as 8 minutes; 10 words would round to 0, so the result is held at
  // 1 or more.
  const minutes = Math.max(1, Math.round(wordCount / EST_READING_WPM));
  return (
    <>
      <p lang={language} className="max-w-[75ch] font-typing text-sm leading-relaxed">
        {body.slice(0, TEXT_PREVIEW_CHARS)}
        {body.length > TEXT_PREVIEW_CHARS && "…"}
      </p>
      <ul className="flex flex-wrap gap-x-6 gap-y-1 text-muted-foreground text-sm tabular-nums">
        <li>{wordCount} words</li>
        <li>~{minutes} min</li>
        <li>×{difficultyMultiplier.toFixed(2)} difficulty</li>
      </ul>
    </>
  );
}
