import { type Loaded, useLoaded } from "@quillfield/app-state";
import type { CompetitionTextResponse } from "@quillfield/validators/competitions";
import { useCallback } from "react";
import { useCompetitions } from "../competitions/use-competitions";

/** The passage of a competition in a language; null where there is none to be had. */
export function usePassage(
  competitionId: string,
  language: string | null,
): Loaded<CompetitionTextResponse | null> {
  const read = useCallback(
    async () =>
      language === null ? null : useCompetitions.getState().fetchText(competitionId, language),
    [competitionId, language],
  );
  return useLoaded(read, undefined);
}
