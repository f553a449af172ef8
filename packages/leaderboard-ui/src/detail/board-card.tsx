import { AnalyticsControl } from "@quillfield/analytics";
import { Button, SectionCard, Skeleton, useReducedMotion } from "@quillfield/design-system";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { useState } from "react";
import { BoardFullModal } from "../boards/board-full-modal";
import { BoardTable } from "../boards/board-table";
import { LanguagePicker } from "../boards/language-picker";
import { Podium } from "../boards/podium";
import { useEmptyBoardText } from "../boards/use-empty-board-text";
import type { BoardLanguage } from "../boards/use-languages";
import { useCompetitions } from "../competitions/use-competitions";

export const INLINE_LIMIT = 10;

interface BoardCardProps {
  board: CompetitionLeaderboardResponse | null;
  loading: boolean;
  languageName: string | null;
  languages: readonly BoardLanguage[];
  language: string | null;
}

/** The top of a competition's board in one language, and the whole of it on request. */
export function BoardCard({ board, loading, languageName, languages, language }: BoardCardProps) {
  return (
    <SectionCard
      title="Leaderboard"
      action={
        <LanguagePicker
          languages={languages}
          current={language}
          onSelect={useCompetitions.getState().setLanguage}
        />
      }
    >
      {loading ? (
        <div aria-busy="true" className="flex flex-col gap-3">
          {["one", "two", "three", "four", "five"].map((row) => (
            <Skeleton key={row} className="h-9" />
          ))}
        </div>
      ) : (
        // Another board rises anew.
        <Board key={language} board={board} languageName={languageName} />
      )}
    </SectionCard>
  );
}

function Board({ board, languageName }: Pick<BoardCardProps, "board" | "languageName">) {
  const [isFullOpen, setFullOpen] = useState(false);
  const reducedMotion = useReducedMotion();
  const emptyText = useEmptyBoardText(languageName);
  const entries = board?.entries ?? [];
  const me = board?.me ?? null;
  return (
    <>
      <Podium entries={entries} me={me} reducedMotion={reducedMotion} />
      <BoardTable entries={entries.slice(0, INLINE_LIMIT)} me={me} emptyText={emptyText} />
      {entries.length > INLINE_LIMIT && (
        <Button
          variant="outline"
          size="sm"
          className="self-center"
          analyticsId={AnalyticsControl.CompetitionsViewFullBoard}
          onClick={() => setFullOpen(true)}
        >
          View full board
        </Button>
      )}
      <BoardFullModal
        open={isFullOpen}
        onClose={() => setFullOpen(false)}
        title={languageName ? `Leaderboard · ${languageName}` : "Leaderboard"}
        board={board}
      />
    </>
  );
}
