/*
 * Shows the leaderboard section of a competition in one of three ways: placeholders while loading,
 * a sentence when it could not be read, or the board itself. The language picker stays in the
 * header throughout and writes the choice to the competitions store, from where it comes back as
 * `language`.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, SectionCard, Skeleton, useReducedMotion } from "@quillfield/design-system";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { useState } from "react";
import { BoardFullModal } from "../boards/board-full-modal";
import { BoardTable } from "../boards/board-table";
import { emptyBoardText, useUnreadBoardText } from "../boards/board-texts";
import { LanguagePicker } from "../boards/language-picker";
import { Podium } from "../boards/podium";
import type { ShownBoard } from "../boards/use-board";
import type { BoardLanguage } from "../boards/use-languages";
import { useCompetitions } from "../competitions/use-competitions";

/**
 * Rows in the inline table. The button for the full board appears from the 11th entry on.
 */
export const INLINE_LIMIT = 10;

interface BoardCardProps {
  shown: ShownBoard;
  languageName: string | null;
  languages: readonly BoardLanguage[];
  language: string | null;
}

/** The top of a competition's board in one language, and the whole of it on request. */
export function BoardCard({ shown, languageName, languages, language }: BoardCardProps) {
  // Called before the status is looked at, since a hook has to run on every render, though the
  // text is shown only for "unread".
  const unreadText = useUnreadBoardText();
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
      {shown.status === "loading" ? (
        <div aria-busy="true" className="flex flex-col gap-3">
          {["one", "two", "three", "four", "five"].map((row) => (
            <Skeleton key={row} className="h-9" />
          ))}
        </div>
      ) : shown.status === "unread" ? (
        <p className="text-muted-foreground text-sm">{unreadText}</p>
      ) : (
        // Another board rises anew.
        <Board key={language} board={shown.board} languageName={languageName} />
      )}
    </SectionCard>
  );
}

interface BoardProps {
  board: CompetitionLeaderboardResponse;
  languageName: string | null;
}

/**
 * Whether the full board is open lives here and not in `BoardCard`: the key there is the language,
 * so a change of language mounts a new `Board` with the modal closed again.
 */
function Board({ board, languageName }: BoardProps) {
  const [isFullOpen, setFullOpen] = useState(false);
  const reducedMotion = useReducedMotion();
  const { entries, me } = board;
  // The podium and the modal get the whole board and only the table is cut, so the full view needs
  // no request from here.
  return (
    <>
      <Podium entries={entries} me={me} reducedMotion={reducedMotion} />
      <BoardTable
        entries={entries.slice(0, INLINE_LIMIT)}
        me={me}
        emptyText={emptyBoardText(languageName)}
      />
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
