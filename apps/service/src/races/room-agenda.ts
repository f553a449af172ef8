import type { Racer } from "./racer";
import { isHere, type Race, type RoomState, toMs } from "./room-state";
import { ARRIVAL_MS } from "./track";

const MINUTE = 60_000;

/** A scheduled race tells of itself this long before its start. */
const ANNOUNCED_BEFORE_MS = 5 * MINUTE;
/** After this long nobody waits any more for a racer who went without a word. */
const ABSENCE_MS = 5 * MINUTE;
const LIFETIME_MS = 24 * 60 * MINUTE;
/** Clients that lost the service come back within half a minute. */
const RETURN_MS = 35_000;

type Step =
  | { what: "announce" | "apply_start_policy" | "expire" | "complete" }
  | { what: "miss"; racer: Racer };

export type Appointment = Step & { at: number };

/** A client that lost its connection unnoticed finds back within this. */
const ANSWER_MS = 15_000;

interface Interruption {
  /** When the service was started again in the middle of the race. */
  resumedAt: number;
  lastReturnAt: number;
}

/** Everybody at an attempt reports it when time is up; who doesn't has lost the connection. */
const owesReport = ({ done, givenUp, clock }: Racer) => !done && !givenUp && clock.seen.length > 0;

/** What a room will do by itself, and when. */
export function roomAgenda(race: Race, state: RoomState, pause: Interruption): Appointment[] {
  const missed = state.racers
    .filter((racer) => !isHere(racer) && !racer.givenUp && !racer.done)
    .map((racer) => ({
      what: "miss" as const,
      racer,
      at: (racer.absentSince ?? 0) + ABSENCE_MS,
    }));

  if (state.status === "racing") {
    const agenda: Appointment[] = [
      ...missed,
      { what: "complete", at: (state.startedAt ?? 0) + LIFETIME_MS },
    ];
    if (state.deadlineAt !== null) {
      const allBackAt = missed.length > 0 ? Number.POSITIVE_INFINITY : pause.lastReturnAt;
      const patience = Math.min(allBackAt + ARRIVAL_MS, pause.resumedAt + RETURN_MS);
      const grace = state.racers.some(owesReport) ? ANSWER_MS : ARRIVAL_MS;
      agenda.push({ what: "complete", at: Math.max(state.deadlineAt + grace, patience) });
    }
    return agenda;
  }

  if (state.status !== "waiting") return [];
  const startAt = toMs(race.scheduledStartAt);
  if (startAt === null) {
    return [...missed, { what: "expire", at: race.createdAt * 1000 + LIFETIME_MS }];
  }
  // Seats are kept until then: people join a scheduled race days ahead.
  const decidesAt = Math.max(state.waitingRetryAt ?? startAt, pause.resumedAt + RETURN_MS);
  const decision: Appointment = { what: "apply_start_policy", at: decidesAt };
  if (state.isAnnounced) return [decision];
  return [{ what: "announce", at: startAt - ANNOUNCED_BEFORE_MS }, decision];
}
