/*
 * Turns a competition and an instant into one of four states, then gives the button label, the
 * dimming and the status line for that state. Callers work out the state once and pass it on.
 */
import {
  type CompetitionSummary,
  effectiveCompetitionStatus,
} from "@quillfield/validators/competitions";
import { formatCountdown } from "./countdown";

export type CompetitionCardState =
  | { kind: "closed" }
  | { kind: "scheduled"; startsAt: number }
  | { kind: "attempts-exhausted" }
  | { kind: "open"; attemptsRemaining: number };

/** How a competition stands at an instant. */
export function competitionCardState(
  competition: Pick<CompetitionSummary, "status" | "startsAt" | "endsAt" | "attemptsRemaining">,
  now: number,
): CompetitionCardState {
  // The stored status alone doesn't decide: at instant 50, one stored as "scheduled" with
  // `startsAt` 50 counts as open, and an "active" one with `endsAt` 50 as closed.
  const status = effectiveCompetitionStatus(competition, now);
  const { startsAt, attemptsRemaining } = competition;
  if (status === "closed") return { kind: "closed" };
  if (status === "scheduled") return { kind: "scheduled", startsAt };
  // Comes after the status checks, so a closed or scheduled competition with 0 attempts left is
  // still reported as closed or scheduled.
  if (attemptsRemaining <= 0) return { kind: "attempts-exhausted" };
  return { kind: "open", attemptsRemaining };
}

const ACTION_LABEL: Readonly<Record<CompetitionCardState["kind"], string>> = {
  open: "Start attempt",
  "attempts-exhausted": "No attempts remaining",
  scheduled: "Not open yet",
  closed: "Competition closed",
};

export function competitionActionLabel(state: CompetitionCardState): string {
  const label = ACTION_LABEL[state.kind];
  // The type covers each kind, so this is reached only by a value that got past the compiler.
  if (!label) throw new Error(`Unhandled competition card state: ${JSON.stringify(state)}`);
  return label;
}

/** Whether a competition can't be entered by anybody now. */
export const isCompetitionDimmed = ({ kind }: CompetitionCardState): boolean =>
  kind === "closed" || kind === "scheduled";

export function stateLine(state: CompetitionCardState, endsAt: number, now: number): string {
  if (state.kind === "scheduled") return `Opens ${new Date(state.startsAt).toLocaleDateString()}`;
  if (state.kind === "closed") return "Closed";
  return `Ends in ${formatCountdown(endsAt - now)}`;
}

/** From `attemptsMax` and `attemptsUsed`, as everything that shows a number of them counts. */
export const attemptsLeft = ({
  attemptsMax,
  attemptsUsed,
}: Pick<CompetitionSummary, "attemptsMax" | "attemptsUsed">): number =>
  Math.max(0, attemptsMax - attemptsUsed);
