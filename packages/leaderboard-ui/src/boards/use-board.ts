import { createAnswerGuard } from "@quillfield/app-state";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { useEffect, useState } from "react";
import { useCompetitions } from "../competitions/use-competitions";

type Board = CompetitionLeaderboardResponse;

/** While a board loads, the one before it is still there. */
export type ShownBoard =
  | { status: "loading"; board: Board | null }
  | { status: "ready"; board: Board }
  | { status: "unread"; board: null };

const NO_LANGUAGE: ShownBoard = {
  status: "ready",
  board: { language: "", entries: [], me: null },
};

/**
 * The board of a language. One that is read again, as it is with every refresh of the competitions,
 * stays as it was until then, and also when it can't be read any more.
 */
export function useBoard(
  fetchBoard: (language: string) => Promise<Board | null>,
  language: string | null,
): ShownBoard {
  const version = useCompetitions((state) => state.boardsVersion);
  const [read, setRead] = useState<{ language: string; board: Board | null } | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new version asks for a new board.
  useEffect(() => {
    if (language === null) return;
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    fetchBoard(language)
      .catch(() => null)
      .then((board) => {
        if (!isCurrent()) return;
        setRead((last) => (!board && last?.language === language ? last : { language, board }));
      });
    return answers.drop;
  }, [fetchBoard, language, version]);
  if (language === null) return NO_LANGUAGE;
  const board = read?.board ?? null;
  if (read?.language !== language) return { status: "loading", board };
  return board ? { status: "ready", board } : { status: "unread", board: null };
}
