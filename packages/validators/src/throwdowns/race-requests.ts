/*
 * Checks what is asked of the service: a new race, a change to one, joining by code, and
 * invitations. A new race passes through stages whose order matters: field bounds and defaults,
 * then rules across fields, then sanitising of the text, then a length check on the result. A
 * change uses the same field bounds and the same start and mode rules, but has no defaults, so
 * what is absent stays absent.
 */
import { z } from "zod";
import { boundedText, Id } from "../fields";
import { LanguageCode } from "../languages";
import { publicName } from "../names";
import { addTypingTextIssues, checkSanitizedLength, sanitizedTypingText } from "../text";
import {
  refineMode,
  refineStartMode,
  StartBehaviour,
  StartPolicy,
  ThrowdownJoinCode,
  ThrowdownMode,
} from "./race-rules";

export const ThrowdownTextSource = z.enum(["library", "custom", "ai"]);
export type ThrowdownTextSource = z.infer<typeof ThrowdownTextSource>;

export const RaceTitle = publicName(120);
const TextBody = boundedText(1, 20_000);
const MaxPlayers = z.int().min(2).max(64);
const Attempts = z.int().min(1).max(3);

/** A new race. The checked record carries the sanitised text, with every default filled in. */
export const ThrowdownCreate = z
  .object({
    title: RaceTitle,
    textSource: ThrowdownTextSource,
    textBody: TextBody.optional(),
    prompt: boundedText(0, 2000).optional(),
    language: LanguageCode.default("en"),
    maxPlayers: MaxPlayers.default(4),
    attempts: Attempts.default(1),
    isPublic: z.boolean().default(false),
    startBehaviour: StartBehaviour.default("manual"),
    scheduledStartAt: z.int().nullable().default(null),
    startPolicy: StartPolicy.nullable().default(null),
    mode: ThrowdownMode.default("wait_for_all"),
    raceDurationMs: z.int().nullable().default(null),
    leagueId: Id.nullable().default(null),
    libraryTextGroupId: Id.optional(),
  })
  .superRefine((race, context) => {
    // Only an "ai" race may come without a text. The issue carries no path, so it belongs to the
    // race as a whole and not to a field.
    if (race.textSource !== "ai" && !race.textBody) {
      const message = "textBody is required for library/custom sources";
      context.addIssue({ code: "custom", message });
    }
    // Which characters can be typed depends on the language, so this needs the whole record and
    // can't be part of the bounds of TextBody.
    if (race.textBody !== undefined) {
      addTypingTextIssues(context, race.textBody, { language: race.language, path: ["textBody"] });
    }
    // Both add their issues without throwing, so one answer can name a missing start time and a
    // missing duration together.
    refineStartMode(race, context);
    refineMode(race, context);
  })
  .transform((race) =>
    race.textBody === undefined
      ? race
      : { ...race, textBody: sanitizedTypingText(race.textBody, race.language) },
  )
  .superRefine(({ textBody }, context) => {
    // Sanitising can change the length, so the bounds of TextBody no longer prove anything: a
    // single "…" becomes three dots, and a lone zero-width space leaves nothing.
    if (textBody !== undefined) checkSanitizedLength(context, textBody, ["textBody"]);
  });
export type ThrowdownCreate = z.infer<typeof ThrowdownCreate>;

/**
 * No field may gain a default here: the rules below tell an absent field (not touched) from null
 * (cleared). A change of the title alone passes, while one of `raceDurationMs` alone is refused
 * for want of a mode.
 */
export const ThrowdownPatch = z
  .object({
    title: RaceTitle,
    textBody: TextBody,
    maxPlayers: MaxPlayers,
    startBehaviour: StartBehaviour,
    scheduledStartAt: z.int().nullable(),
    startPolicy: StartPolicy.nullable(),
    isPublic: z.boolean(),
    attempts: Attempts,
    mode: ThrowdownMode,
    raceDurationMs: z.int().nullable(),
  })
  .partial()
  .superRefine((change, context) => {
    refineStartMode(change, context);
    refineMode(change, context);
  });
export type ThrowdownPatch = z.infer<typeof ThrowdownPatch>;

export const ThrowdownJoin = z.object({ code: ThrowdownJoinCode });
export type ThrowdownJoin = z.infer<typeof ThrowdownJoin>;

// Only the web service invites by email: nothing in this project uses the rest.

export const ThrowdownInvite = z.object({ emails: z.array(z.email()).min(1).max(50) });
export type ThrowdownInvite = z.infer<typeof ThrowdownInvite>;

export const ThrowdownInviteReply = z.object({ token: Id });
export type ThrowdownInviteReply = z.infer<typeof ThrowdownInviteReply>;
