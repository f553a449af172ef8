import { createAnswerGuard } from "@quillfield/app-state";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { useEffect, useState } from "react";
import { useCompetitions } from "../competitions/use-competitions";

type Board = CompetitionLeaderboardResponse;

/**
 * The board of a language. While another one loads, the last one is still answered; one that is
 * read again, as it is with every refresh of the competitions, stays as it was until then.
 */
export function useBoard(
  fetchBoard: (language: string) => Promise<Board | null>,
  language: string | null,
): { board: Board | null; loading: boolean } {
  const version = useCompetitions((state) => state.boardsVersion);
  const [shown, setShown] = useState<{ language: string; board: Board | null } | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new version asks for a new board.
  useEffect(() => {
    if (language === null) return;
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    fetchBoard(language)
      .catch(() => null)
      .then((board) => {
        if (isCurrent()) setShown({ language, board });
      });
    return answers.drop;
  }, [fetchBoard, language, version]);
  return {
    board: shown?.board ?? null,
    loading: language !== null && shown?.language !== language,
  };
}
