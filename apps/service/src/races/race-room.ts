import type {
  ThrowdownClientMessage,
  ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import { openAttempt } from "./attempt-clock";
import { beginAttempt, createRacer, type Racer } from "./racer";
import { type Appointment, roomAgenda } from "./room-agenda";
import { lastFrame, lobbyFrame, onlooker, stateFrame } from "./room-frames";
import { isHere, isOver, type Race, type RoomState, toMs } from "./room-state";
import { finishAttempt, moveRacer } from "./track";

const MIN_PLAYERS = 2;
/** Between the start and the first key, for everybody to get ready. */
const LEAD_IN_MS = 5_000;
/** How long a scheduled race waits for a second player. */
const GRACE_MS = 5 * 60_000;
/** Racers report twice a second: of one who floods the room, the others hear no more. */
const RELAY_MS = 100;

export interface RoomOutlet {
  /** To everybody in the room, or to those of them who are named. */
  tell(frame: ThrowdownServerMessage, only?: ReadonlySet<string>): void;
  /** Tells users wherever they are that the race starts, now or soon. */
  announce(userIds: string[], startsInMs: number): void;
  /** The state has to be kept. */
  onChanged(): void;
}

export type RaceRoom = ReturnType<typeof createRaceRoom>;

/**
 * The rules of one race. The room has no clock and no timer of its own: it is told the time, and
 * tells when it wants to be woken. `resumedAt` is set when the service went away in the middle.
 */
export function createRaceRoom(
  race: Race,
  state: RoomState,
  out: RoomOutlet,
  resumedAt = Number.NEGATIVE_INFINITY,
) {
  const { creatorId: hostId, maxPlayers, mode, startBehaviour, startPolicy } = race;
  const relayedAt = new Map<string, number>();
  let lastReturnAt = resumedAt;

  const findRacer = (userId: string) => state.racers.find((racer) => racer.userId === userId);
  const countHere = () => state.racers.filter(isHere).length;

  function changed(now: number) {
    out.onChanged();
    if (!isOver(state)) out.tell(lobbyFrame(race, state, now));
  }

  function end(status: "complete" | "cancelled" | "expired", cancelReason: string | null = null) {
    Object.assign(state, { status, cancelReason, waitingRetryAt: null });
    out.onChanged();
    out.tell(lastFrame(race, state));
  }

  const cancel = (reason: string) => end("cancelled", reason);

  /** Also to those in the room, whose window may be in the background. */
  function announce(startsInMs: number) {
    const users = new Set([hostId, ...state.racers.map(({ userId }) => userId)]);
    out.announce([...users], startsInMs);
  }

  function start(now: number) {
    if (state.racers.length === 0) return cancel("not_enough_players");
    const startedAt = now + LEAD_IN_MS;
    const deadlineAt = race.roundDurationMs === null ? null : startedAt + race.roundDurationMs;
    Object.assign(state, { status: "racing", startedAt, deadlineAt, waitingRetryAt: null });
    for (const racer of state.racers) {
      beginAttempt(racer, openAttempt(startedAt));
      // Who joined days ago and isn't here yet is only late from now on.
      if (!isHere(racer)) racer.absentSince = now;
    }
    out.tell(
      {
        type: "race_start",
        totalAttempts: race.attempts,
        startedAt,
        serverNow: now,
        raceDeadlineAt: deadlineAt,
      },
      new Set(state.racers.map(({ userId }) => userId)),
    );
    announce(0);
    changed(now);
  }

  /** A scheduled race's time has come, or its grace is over. */
  function applyStartPolicy(now: number) {
    const isLastChance = state.waitingRetryAt !== null;
    const startsAnyway =
      startPolicy === "exact" || (isLastChance && startPolicy !== "require_players");
    if (startsAnyway || countHere() >= MIN_PLAYERS) return start(now);
    if (isLastChance) return cancel("not_enough_players");
    state.waitingRetryAt = now + GRACE_MS;
    out.tell({ type: "waiting_for_players", retryAt: state.waitingRetryAt });
    changed(now);
  }

  function endIfSettled() {
    if (state.status !== "racing") return;
    if (state.racers.length === 0) return cancel("not_enough_players");
    const hasOpenSeats = mode === "open_join" && state.racers.length < maxPlayers;
    const isSettled = state.racers.every(({ done, givenUp }) => done || givenUp);
    if (isSettled && !hasOpenSeats) end("complete");
  }

  function finishForGood(racer: Racer) {
    racer.done = true;
    out.onChanged();
    out.tell({ type: "player_done", userId: racer.userId });
    endIfSettled();
  }

  /** A seat for a newcomer, if there is one. */
  function seat(userId: string, displayName: string, now: number): Racer | undefined {
    const isOpen =
      state.status === "waiting" || (state.status === "racing" && mode === "open_join");
    // Without the host nobody could start it.
    const isKept = startBehaviour === "manual" && userId !== hostId && !findRacer(hostId);
    const free = maxPlayers - state.racers.length - Number(isKept && state.status === "waiting");
    if (!isOpen || free <= 0) return undefined;
    const racer = createRacer(userId, displayName, now);
    if (state.startedAt !== null) beginAttempt(racer, openAttempt(Math.max(now, state.startedAt)));
    state.racers.push(racer);
    return racer;
  }

  function leave(racer: Racer, now: number) {
    if (state.status === "racing" && racer.firstKeyAt !== null) {
      if (!racer.done) finishForGood(racer);
      return;
    }
    state.racers = state.racers.filter((other) => other !== racer);
    const isStranded = state.status === "waiting" && startBehaviour === "manual" && countHere() > 0;
    if (isStranded && racer.userId === hostId) return cancel("host_left");
    changed(now);
    endIfSettled();
  }

  function report(racer: Racer, ...frames: ThrowdownServerMessage[]) {
    racer.told = frames;
    for (const frame of frames) out.tell(frame);
  }

  function move(racer: Racer, frame: ThrowdownClientMessage & { type: "progress" }, now: number) {
    const { userId, charIndex: former, wpm: formerWpm, firstKeyAt } = racer;
    if (!moveRacer(racer, frame, { ...state, textLength: race.textBody.length }, now)) return;
    if (racer.firstKeyAt !== firstKeyAt) out.onChanged();
    const { charIndex, wpm } = racer;
    if (charIndex === former && wpm === formerWpm) return;
    if (now - (relayedAt.get(userId) ?? 0) < RELAY_MS) return;
    relayedAt.set(userId, now);
    report(racer, { type: "progress", userId, charIndex, wpm });
  }

  function finish(racer: Racer, frame: ThrowdownClientMessage & { type: "finish" }, now: number) {
    const wpm = finishAttempt(racer, frame, { ...state, textLength: race.textBody.length }, now);
    if (wpm === null) return;
    const { userId, attemptsUsed, best } = racer;
    out.onChanged();
    // The last position that was reported lies up to half a second back.
    const charIndex = Math.min(frame.charIndex ?? race.textBody.length, race.textBody.length);
    report(
      racer,
      { type: "progress", userId, charIndex, wpm },
      {
        type: "player_attempt",
        userId,
        attemptsUsed,
        wpm,
        accuracy: frame.accuracy,
        bestWpm: best?.wpm ?? 0,
      },
    );
    if (attemptsUsed >= race.attempts) finishForGood(racer);
  }

  function receiveFromHost(frame: ThrowdownClientMessage, now: number) {
    if (
      frame.type === "start" &&
      state.status === "waiting" &&
      startBehaviour !== "auto_when_full"
    ) {
      start(now);
    }
    if (frame.type === "end_race" && state.status === "racing") {
      state.endedEarly = true;
      end("complete");
    }
  }

  function receiveFromRacer(racer: Racer, frame: ThrowdownClientMessage, now: number) {
    if (frame.type === "leave") return leave(racer, now);
    if (frame.type === "ready" && state.status === "waiting") {
      if (racer.ready === frame.ready) return;
      racer.ready = frame.ready;
      return changed(now);
    }
    if (state.status !== "racing" || racer.done) return;
    if (frame.type === "progress") move(racer, frame, now);
    if (frame.type === "finish") finish(racer, frame, now);
    if (frame.type === "done") finishForGood(racer);
  }

  function keep(appointment: Appointment, now: number) {
    switch (appointment.what) {
      case "announce": {
        state.isAnnounced = true;
        out.onChanged();
        const startsInMs = (toMs(race.scheduledStartAt) ?? now) - now;
        return startsInMs > 0 && announce(startsInMs);
      }
      case "apply_start_policy":
        return applyStartPolicy(now);
      case "expire":
        return end("expired", "expired");
      case "complete":
        return end("complete");
      case "miss":
        if (state.status === "waiting") return leave(appointment.racer, now);
        appointment.racer.givenUp = true;
        return endIfSettled();
    }
  }

  const agenda = () => roomAgenda(race, state, { resumedAt, lastReturnAt });

  return {
    race,
    state,

    /** Gives somebody a seat before they come in, if there is one for them. */
    reserve(userId: string, displayName: string, now: number): void {
      if (!findRacer(userId) && seat(userId, displayName, now)) changed(now);
    },

    /** Somebody has come in, for the first time or again. `reply` reaches the new socket alone. */
    enter(
      { userId, displayName }: { userId: string; displayName: string },
      reply: (frame: ThrowdownServerMessage) => void,
      now: number,
    ) {
      const racer = findRacer(userId) ?? seat(userId, displayName, now);
      if (racer) {
        Object.assign(racer, { displayName, absentSince: null, givenUp: false });
        // Clients notice a dead connection before the service does, so nobody may have missed them.
        racer.clock.isBroken = true;
        lastReturnAt = now;
      }
      reply(stateFrame(race, state, racer ?? onlooker(userId, displayName), now));
      if (isOver(state)) return reply(lastFrame(race, state));
      for (const frame of state.racers.flatMap(({ told }) => told ?? [])) reply(frame);
      if (racer) changed(now);
      const isFull = startBehaviour === "auto_when_full" && countHere() === maxPlayers;
      if (isFull && state.status === "waiting") start(now);
    },

    /** The last of a user's sockets has closed. */
    lose(userId: string, now: number): void {
      const racer = findRacer(userId);
      if (!racer || isOver(state)) return;
      racer.absentSince = now;
      changed(now);
    },

    receive(userId: string, frame: ThrowdownClientMessage, now: number): void {
      if (isOver(state)) return;
      if (userId === hostId) receiveFromHost(frame, now);
      const racer = findRacer(userId);
      if (racer) receiveFromRacer(racer, frame, now);
    },

    /** The creator has deleted the race. */
    close(): void {
      if (!isOver(state)) cancel("deleted");
    },

    wake(now: number): void {
      const next = () => agenda().find(({ at }) => at <= now);
      // Whatever is kept is off the agenda.
      for (let due = next(); due; due = next()) keep(due, now);
    },

    /** When `wake` has something to do; null when it never will. */
    nextWakeAt(): number | null {
      const times = agenda().map(({ at }) => at);
      return times.length > 0 ? Math.min(...times) : null;
    },
  };
}
