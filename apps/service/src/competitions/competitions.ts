/*
 * Serves the competition routes: what is open now, the leaderboards, a competition's text and the
 * scoring of a run. A handler resolves the id and the language first and throws a ServiceError for
 * what it can't answer; both leaderboards end in one shared function. The scoring gets the same
 * store as the routes. A competition's startsAt is in seconds here, while context.now() counts
 * milliseconds.
 */
import { competitionAttempt } from "@quillfield/db";
import {
  type CompetitionCurrentResponse,
  type CompetitionLeaderboardResponse,
  CompetitionOverallInput,
  CompetitionScoreBody,
  type CompetitionTextResponse,
} from "@quillfield/validators/competitions";
import { specialCharacters } from "@quillfield/validators/text";
import { eq, type SQL } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { type Identity, readJson, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { ofBoard, readBoard } from "./board";
import { type Competition, createCompetitionStore } from "./competition-store";
import { listOpenCompetitions } from "./open-competitions";
import { createScoring } from "./score-run";

const SHOWN = 100;

/**
 * The query is checked as one object, in which a name given twice keeps its last value.
 */
function languageOf(url: URL): string {
  const query = CompetitionOverallInput.safeParse(Object.fromEntries(url.searchParams));
  if (!query.success) throw new ServiceError(400, "bad_request");
  return query.data.language;
}

export function createCompetitions(context: FeatureContext): Feature {
  const { database } = context;
  const store = createCompetitionStore(context);
  const score = createScoring(context, store);

  function find(id = ""): Competition {
    const found = store.find(id);
    if (!found) throw new ServiceError(404, "not_found");
    return found;
  }

  // The whole board is read before it is cut to SHOWN, so a user at index 250 is missing from
  // entries but still gets entries[250] as me. Without a place, findIndex gives -1, entries[-1] is
  // undefined and me becomes null.
  function answerBoard({ userId }: Identity, language: string, where: SQL | undefined): Response {
    const board = readBoard(database, where);
    // User ids stay in the service. The order doesn't change, so an index found in board also fits
    // entries.
    const entries = board.map(({ userId: _, ...entry }) => entry);
    const place = board.findIndex((entry) => entry.userId === userId);
    return Response.json({
      language,
      entries: entries.slice(0, SHOWN),
      me: entries[place] ?? null,
    } satisfies CompetitionLeaderboardResponse);
  }

  return {
    routes: [
      route("GET", "/api/competitions/current", ({ identity }) => {
        return Response.json({
          competitions: listOpenCompetitions(store, identity.userId),
          nextStartsAt: store.nextStartsAt(),
        } satisfies CompetitionCurrentResponse);
      }),

      route("GET", "/api/competitions/overall", ({ identity, url }) => {
        const language = languageOf(url);
        return answerBoard(identity, language, eq(competitionAttempt.language, language));
      }),

      route("GET", "/api/competitions/:id/leaderboard", ({ identity, params, url }) => {
        const language = languageOf(url);
        return answerBoard(identity, language, ofBoard(find(params.id).id, language));
      }),

      route("GET", "/api/competitions/:id/text", ({ params, url }) => {
        const shown = find(params.id);
        const language = languageOf(url);
        const text = store.textsOf(shown).find((variant) => variant.language === language);
        // Nobody gets to practise a text before its competition.
        const isOpen = shown.startsAt * 1000 <= context.now();
        // A language without a text and a competition that hasn't begun get the same 404 as an
        // unknown id. The end isn't checked, so the text can still be read after the competition.
        if (!text || !isOpen) throw new ServiceError(404, "not_found");
        const { id: textId, body, wordCount, difficultyMultiplier } = text;
        return Response.json({
          competitionId: shown.id,
          language,
          textId,
          body,
          wordCount,
          difficultyMultiplier,
          specialCharacters: specialCharacters(body),
        } satisfies CompetitionTextResponse);
      }),

      route("POST", "/api/competitions/:id/score", ({ identity, params, body }) => {
        const { sessionId } = readJson(body, CompetitionScoreBody);
        return Response.json(score(identity, find(params.id), sessionId));
      }),
    ],
  };
}
