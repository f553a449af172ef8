import {
  MAX_RACE_DURATION_MS,
  MIN_RACE_DURATION_MS,
  RaceTitle,
  type StartBehaviour,
  type StartPolicy,
  type ThrowdownCreateInput,
  type ThrowdownMode,
  type ThrowdownTextSource,
} from "@quillfield/validators/throwdowns";
import { MINUTE_MS } from "../time/countdown";
import { isScheduleAccepted, localInputToEpochMs } from "./schedule";

/** A text that the user has picked from the library. */
export interface LibrarySelection {
  groupId: string;
  language: string;
  body: string;
}

/** The dialog that such a text is picked in. */
export interface LibraryPickerProps {
  open: boolean;
  /** Told null when the dialog was closed. */
  onResolve: (selection: LibrarySelection | null) => void;
}

/** What the fields of a new race hold. */
export interface RaceDraft {
  title: string;
  textSource: ThrowdownTextSource;
  selection: LibrarySelection | null;
  textBody: string;
  prompt: string;
  language: string;
  maxPlayers: string;
  attempts: "1" | "2" | "3";
  mode: ThrowdownMode;
  /** In milliseconds, or "custom" for the minutes below. */
  duration: string;
  customMinutes: string;
  isPublic: boolean;
  startBehaviour: StartBehaviour;
  startTime: string;
  startPolicy: StartPolicy;
  leagueId: string | null;
}

/** What each part of the form draws itself from. */
export interface DraftProps {
  draft: RaceDraft;
  change: (part: Partial<RaceDraft>) => void;
}

export const DURATION_PRESETS = [
  { value: "60000", label: "1 minute" },
  { value: "300000", label: "5 minutes" },
  { value: "600000", label: "10 minutes" },
  { value: "custom", label: "Custom" },
] as const;

export const newRaceDraft = (textSource: ThrowdownTextSource): RaceDraft => ({
  title: "",
  textSource,
  selection: null,
  textBody: "",
  prompt: "",
  language: "en",
  maxPlayers: "4",
  attempts: "1",
  mode: "wait_for_all",
  duration: "300000",
  customMinutes: "3",
  isPublic: true,
  startBehaviour: "manual",
  startTime: "",
  startPolicy: "require_players",
  leagueId: null,
});

/** The race's length in milliseconds: null for one without a clock. */
export function raceDurationOf({ mode, duration, customMinutes }: RaceDraft): number | null {
  if (mode !== "timed") return null;
  return duration === "custom" ? Math.round(Number(customMinutes) * MINUTE_MS) : Number(duration);
}

const hasText = ({ textSource, textBody, selection }: RaceDraft) =>
  textSource === "ai" || (textSource === "custom" ? textBody.trim() !== "" : selection !== null);

function hasStart({ startBehaviour, startTime }: RaceDraft, now: number): boolean {
  if (startBehaviour !== "scheduled") return true;
  const start = localInputToEpochMs(startTime);
  return start !== null && isScheduleAccepted(start, now);
}

/** Whether the service may take it. What is refused there could not be explained here. */
export function isComplete(draft: RaceDraft, now: number): boolean {
  const duration = raceDurationOf(draft);
  const isInBounds = (ms: number) => ms >= MIN_RACE_DURATION_MS && ms <= MAX_RACE_DURATION_MS;
  return (
    RaceTitle.safeParse(draft.title).success &&
    hasText(draft) &&
    hasStart(draft, now) &&
    (duration === null || isInBounds(duration))
  );
}

export function toCreateInput(draft: RaceDraft): ThrowdownCreateInput {
  const { textSource, selection, mode, startBehaviour } = draft;
  const isScheduled = startBehaviour === "scheduled";
  return {
    title: draft.title.trim(),
    textSource,
    language: draft.language,
    maxPlayers: Number(draft.maxPlayers),
    attempts: Number(draft.attempts),
    isPublic: draft.isPublic,
    startBehaviour,
    scheduledStartAt: isScheduled ? localInputToEpochMs(draft.startTime) : null,
    startPolicy: isScheduled ? draft.startPolicy : null,
    mode,
    raceDurationMs: raceDurationOf(draft),
    leagueId: draft.leagueId,
    ...(textSource === "custom" && { textBody: draft.textBody }),
    ...(textSource === "ai" && { prompt: draft.prompt }),
    ...(textSource === "library" &&
      selection && {
        language: selection.language,
        textBody: selection.body,
        libraryTextGroupId: selection.groupId,
      }),
  };
}
