/*
 * Gives the calls about throwdowns their input shapes, and creating and joining their results too.
 * The rules for a new race, a title, a join code and a client message come from the neighbouring
 * modules, so a bound changed there changes here as well. After a race is created or joined, the
 * id from the result is what the later calls take as `throwdownId`.
 */
import { z } from "zod";
import { boundedText, Id } from "../fields";
import { ThrowdownClientMessage } from "./race-frames";
import { RaceTitle, ThrowdownCreate } from "./race-requests";
import { ThrowdownJoinCode } from "./race-rules";

export const ThrowdownCreateInput = ThrowdownCreate;
/**
 * The type before parsing: fields with a default may be left out by the caller, while the
 * ThrowdownCreate type has them filled in.
 */
export type ThrowdownCreateInput = z.input<typeof ThrowdownCreate>;

export const ThrowdownCreateResult = z.object({ id: z.string(), joinCode: z.string() });
export type ThrowdownCreateResult = z.infer<typeof ThrowdownCreateResult>;

export const ThrowdownByCodeInput = z.object({ code: ThrowdownJoinCode });
export type ThrowdownByCodeInput = z.infer<typeof ThrowdownByCodeInput>;

/**
 * The same schema object as the lookup by code, so a field added to one is demanded by both.
 */
export const ThrowdownJoinInput = ThrowdownByCodeInput;
export type ThrowdownJoinInput = ThrowdownByCodeInput;

export const ThrowdownJoinResult = z.object({ throwdownId: z.string() });
export type ThrowdownJoinResult = z.infer<typeof ThrowdownJoinResult>;

export const ThrowdownDetailInput = z.object({ throwdownId: Id });
export type ThrowdownDetailInput = z.infer<typeof ThrowdownDetailInput>;

export const ThrowdownConnectInput = z.object({
  throwdownId: Id,
  displayName: boundedText(1, 64),
});
export type ThrowdownConnectInput = z.infer<typeof ThrowdownConnectInput>;

export const ThrowdownSendInput = z.object({ throwdownId: Id, message: ThrowdownClientMessage });
export type ThrowdownSendInput = z.infer<typeof ThrowdownSendInput>;

/**
 * No default for `limit`: when absent it stays undefined for the receiver to settle. 0 and 51 are
 * refused.
 */
export const ThrowdownFeedInput = z.object({
  q: z.string().optional(),
  cursor: z.string().optional(),
  includeExpired: z.boolean().optional(),
  limit: z.int().min(1).max(50).optional(),
});
export type ThrowdownFeedInput = z.infer<typeof ThrowdownFeedInput>;

export const ThrowdownResultsInput = z.object({ throwdownId: Id });
export type ThrowdownResultsInput = z.infer<typeof ThrowdownResultsInput>;

/**
 * An empty list passes, and so do repeated ids, which count towards the 50.
 */
export const ThrowdownLiveInput = z.object({ ids: z.array(Id).max(50) });
export type ThrowdownLiveInput = z.infer<typeof ThrowdownLiveInput>;

/**
 * Narrower than ThrowdownPatch: Zod drops keys not named here, so a `maxPlayers` sent along is
 * lost without an error.
 */
export const ThrowdownPatchInput = z.object({
  throwdownId: Id,
  title: RaceTitle.optional(),
});
export type ThrowdownPatchInput = z.infer<typeof ThrowdownPatchInput>;

export const ThrowdownDeleteInput = z.object({ throwdownId: Id });
export type ThrowdownDeleteInput = z.infer<typeof ThrowdownDeleteInput>;
