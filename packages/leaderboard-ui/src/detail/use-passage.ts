import { createAnswerGuard, type Loaded } from "@quillfield/app-state";
import type { CompetitionTextResponse } from "@quillfield/validators/competitions";
import { useEffect, useState } from "react";
import { useCompetitions } from "../competitions/use-competitions";

type Passage = CompetitionTextResponse;

/**
 * The passage of a competition in a language; null without a language. It is read once, or else
 * with every refresh of the competitions until it could be.
 */
export function usePassage(competitionId: string, language: string | null): Loaded<Passage | null> {
  const version = useCompetitions((state) => state.boardsVersion);
  const [asked, setAsked] = useState<{ language: string; text: Passage | null } | null>(null);
  const shown = asked?.language === language ? asked : null;
  const isRead = shown !== null && shown.text !== null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new version is another try.
  useEffect(() => {
    if (language === null || isRead) return;
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    useCompetitions
      .getState()
      .fetchText(competitionId, language)
      .catch(() => null)
      .then((text) => {
        if (isCurrent()) setAsked({ language, text });
      });
    return answers.drop;
  }, [competitionId, language, isRead, version]);
  if (language === null) return { status: "ready", value: null };
  if (!shown) return { status: "loading" };
  return shown.text ? { status: "ready", value: shown.text } : { status: "error", error: null };
}
