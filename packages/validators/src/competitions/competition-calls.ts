import { z } from "zod";
import { Id } from "../fields";
import { CompetitionLanguage, CompetitionScoreResult } from "./competition-records";

export const CompetitionLeaderboardInput = z.object({
  competitionId: Id,
  language: CompetitionLanguage,
});
export type CompetitionLeaderboardInput = z.infer<typeof CompetitionLeaderboardInput>;

export const CompetitionTextInput = CompetitionLeaderboardInput;
export type CompetitionTextInput = CompetitionLeaderboardInput;

export const CompetitionOverallInput = z.object({ language: CompetitionLanguage });
export type CompetitionOverallInput = z.infer<typeof CompetitionOverallInput>;

export const CompetitionSubmitInput = z.object({ competitionId: Id, sessionId: z.uuidv7() });
export type CompetitionSubmitInput = z.infer<typeof CompetitionSubmitInput>;

export const CompetitionSubmitResult = z.discriminatedUnion("ok", [
  z.object({ ok: z.literal(true), result: CompetitionScoreResult }),
  // Free text, since the service's own refusal codes pass through.
  z.object({ ok: z.literal(false), code: z.string() }),
]);
export type CompetitionSubmitResult = z.infer<typeof CompetitionSubmitResult>;

/** A run that was submitted later than its page waited for, and doesn't count. */
export interface RefusedRun {
  endedAt: number;
  code: string;
}
