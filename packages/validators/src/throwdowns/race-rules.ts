/*
 * Holds the rules that a race must keep however it is sent: the form of its join code, when it may
 * start and how long it may last. The two refine functions work on a whole record, since what one
 * field may hold depends on another, and they report issues through the given context instead of
 * throwing. They serve new races, whose defaults are already filled in, and partial changes, where
 * a field may be undefined.
 */
import { z } from "zod";

/** Without the characters that are easily taken for another: I, L, O, 0 and 1. */
export const JOIN_CODE_ALPHABET = "ABCDEFGHJKMNPQRSTUVWXYZ23456789";

/**
 * Three characters, a hyphen and three more, as in "ABC-234". Lower case is refused, not
 * converted. The alphabet goes into a character class unescaped, so it must stay free of signs
 * such as "]" or "-".
 */
export const ThrowdownJoinCode = z
  .string()
  .regex(new RegExp(`^[${JOIN_CODE_ALPHABET}]{3}-[${JOIN_CODE_ALPHABET}]{3}$`));

/**
 * How far a start time may lie behind the clock and still count as not past. The limit itself
 * passes: exactly 60,000 ms ago is accepted, 60,001 is not.
 */
export const SCHEDULE_TOLERANCE_MS = 60_000;
export const MAX_SCHEDULE_AHEAD_MS = 365 * 24 * 60 * 60 * 1000;
export const MIN_RACE_DURATION_MS = 15_000;
export const MAX_RACE_DURATION_MS = 30 * 60 * 1000;

export const StartBehaviour = z.enum(["manual", "auto_when_full", "scheduled"]);
export type StartBehaviour = z.infer<typeof StartBehaviour>;

/** What a scheduled race does when its time comes and too few players are there. */
export const StartPolicy = z.enum(["exact", "grace_then_start", "require_players"]);
export type StartPolicy = z.infer<typeof StartPolicy>;

export const ThrowdownMode = z.enum(["wait_for_all", "timed", "open_join"]);
export type ThrowdownMode = z.infer<typeof ThrowdownMode>;

/**
 * Undefined and null differ in these fields: undefined means that the request doesn't mention the
 * field, null that it holds no value.
 */
interface StartFields {
  startBehaviour?: StartBehaviour | undefined;
  scheduledStartAt?: number | null | undefined;
  startPolicy?: StartPolicy | null | undefined;
}

interface ModeFields {
  mode?: ThrowdownMode | undefined;
  raceDurationMs?: number | null | undefined;
}

/**
 * Ties each issue to one field, so that a caller can show the message beside it.
 */
const reportTo = (context: Pick<z.RefinementCtx, "addIssue">) => (path: string, message: string) =>
  context.addIssue({ code: "custom", path: [path], message });

/**
 * Holds for a new race and for a change alone: a change that touches the start restates all of
 * it, with nulls for what no longer applies.
 */
export function refineStartMode(
  { startBehaviour, scheduledStartAt, startPolicy }: StartFields,
  context: Pick<z.RefinementCtx, "addIssue">,
): void {
  const report = reportTo(context);
  if (startBehaviour === undefined) {
    if (scheduledStartAt !== undefined || startPolicy !== undefined) {
      const message = "startBehaviour is required when changing scheduledStartAt or startPolicy";
      report("startBehaviour", message);
    }
  } else if (startBehaviour === "scheduled") {
    // The loose comparison catches both null and undefined. At most one issue is reported for the
    // time, but the policy is checked on its own, so both can be reported.
    if (scheduledStartAt == null) {
      report("scheduledStartAt", "A scheduled race requires a start time");
    } else if (scheduledStartAt < Date.now() - SCHEDULE_TOLERANCE_MS) {
      report("scheduledStartAt", "The start time is in the past");
    } else if (scheduledStartAt > Date.now() + MAX_SCHEDULE_AHEAD_MS) {
      report("scheduledStartAt", "The start time is too far in the future");
    }
    if (startPolicy == null) report("startPolicy", "A scheduled race requires a start policy");
  } else {
    // A new race has null here by default, so only a change can arrive with undefined. It must
    // send null outright, or a stored start time could outlive the switch to another behaviour.
    if (scheduledStartAt === undefined) {
      report("scheduledStartAt", "Leaving scheduled requires scheduledStartAt: null");
    } else if (scheduledStartAt !== null) {
      report("scheduledStartAt", "Only a scheduled race can carry a start time");
    }
    if (startPolicy === undefined) {
      report("startPolicy", "Leaving scheduled requires startPolicy: null");
    } else if (startPolicy !== null) {
      report("startPolicy", "Only a scheduled race can carry a start policy");
    }
  }
}

/**
 * Follows the pattern of refineStartMode with a single dependent field: "timed" needs a duration
 * from 15,000 to 1,800,000 ms, both included, and the other modes need an explicit null.
 */
export function refineMode(
  { mode, raceDurationMs }: ModeFields,
  context: Pick<z.RefinementCtx, "addIssue">,
): void {
  const report = reportTo(context);
  if (mode === undefined) {
    if (raceDurationMs !== undefined) {
      report("mode", "mode is required when changing raceDurationMs");
    }
  } else if (mode === "timed") {
    if (raceDurationMs == null) {
      report("raceDurationMs", "A timed race requires a duration");
    } else if (raceDurationMs < MIN_RACE_DURATION_MS) {
      report("raceDurationMs", "The race is too short");
    } else if (raceDurationMs > MAX_RACE_DURATION_MS) {
      report("raceDurationMs", "The race is too long");
    }
  } else if (raceDurationMs === undefined) {
    report("raceDurationMs", "Leaving timed requires raceDurationMs: null");
  } else if (raceDurationMs !== null) {
    report("raceDurationMs", "Only a timed race can carry a duration");
  }
}
