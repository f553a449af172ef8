import {
  ThrowdownClientMessage,
  type ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import type { WebSocket } from "ws";
import type { FeatureContext } from "../feature";
import { readFrame } from "../http/read-frame";
import { createRaceRoom, type RaceRoom } from "./race-room";
import type { RaceStore } from "./race-store";
import { isOver, type Race } from "./room-state";
import { startingNotice } from "./starting-notice";

/** What ends together is kept together. An attempt that a crash swallows is reported again. */
const SAVE_AFTER_MS = 50;
/** Racers send two a second. Each may be told to a full room, so a flood would stop everybody. */
const MOST_FRAMES_A_SECOND = 50;
/** The longest wait that a timer takes. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

interface OpenRoom {
  room: RaceRoom;
  sockets: Map<WebSocket, string>;
  waking?: NodeJS.Timeout;
  saving?: NodeJS.Timeout | undefined;
}

/** Runs the rooms: gives them sockets, the time and a place to keep their state. */
export function createRaceRooms(
  store: RaceStore,
  { presence, now }: Pick<FeatureContext, "presence" | "now">,
) {
  const open = new Map<string, OpenRoom>();
  const isTooMuch = createLimit();
  let isClosed = false;

  function openRoom(race: Race, resumedAt?: number): OpenRoom {
    const known = open.get(race.id);
    if (known) return known;
    const sockets = new Map<WebSocket, string>();
    const opened: OpenRoom = {
      sockets,
      room: createRaceRoom(
        race,
        store.readState(race.id),
        {
          tell: (frame, only) => tell(sockets, frame, only),
          announce(userIds, startsInMs) {
            // It may have been renamed since.
            const notice = startingNotice(store.find(race.id) ?? race, startsInMs, now());
            presence.notify(userIds, notice);
          },
          onChanged() {
            opened.saving ??= setTimeout(save, SAVE_AFTER_MS, opened);
          },
        },
        resumedAt,
      ),
    };
    open.set(race.id, opened);
    return opened;
  }

  function save(opened: OpenRoom): void {
    if (!opened.saving) return;
    clearTimeout(opened.saving);
    opened.saving = undefined;
    try {
      store.save(opened.room.race, opened.room.state, now());
    } catch (error) {
      // The race goes on, and is kept when something changes next.
      console.error("[races] a race could not be kept", error);
    }
  }

  /** Lets something happen in a room, behind all that was due before it. */
  function visit<Answer>(opened: OpenRoom, work: (room: RaceRoom) => Answer): Answer {
    const { room, sockets } = opened;
    room.wake(now());
    const answer = work(room);
    clearTimeout(opened.waking);
    const wakeAt = room.nextWakeAt();
    if (wakeAt !== null) {
      const wait = Math.min(Math.max(0, wakeAt - now()), LONGEST_WAIT_MS);
      opened.waking = setTimeout(() => visit(opened, () => {}), wait);
    }
    if (isOver(room.state)) {
      // Leagues read the outcome from the tables.
      save(opened);
      if (sockets.size === 0) open.delete(room.race.id);
    }
    return answer;
  }

  return {
    /** Goes on with the races that were under way when the service went. */
    resume(): void {
      for (const race of store.listUnderWay()) {
        const opened = openRoom(race, now());
        for (const { userId } of opened.room.state.racers) opened.room.lose(userId, now());
        visit(opened, () => {});
      }
    },

    connect(socket: WebSocket, race: Race, user: { userId: string; displayName: string }): void {
      const { userId } = user;
      const opened = openRoom(race);
      opened.sockets.set(socket, userId);
      visit(opened, (room) => room.enter(user, (frame) => tell([[socket]], frame), now()));

      socket.on("message", (message) => {
        if (isTooMuch(userId, now())) return;
        const frame = readFrame(message, ThrowdownClientMessage);
        if (frame && !isClosed) visit(opened, (room) => room.receive(userId, frame, now()));
      });
      socket.on("close", () => {
        opened.sockets.delete(socket);
        if (isClosed) return;
        const isElsewhere = [...opened.sockets.values()].includes(userId);
        visit(opened, (room) => isElsewhere || room.lose(userId, now()));
      });
    },

    /** Keeps a seat for somebody who is on the way, if there is one. */
    reserve: (race: Race, userId: string, displayName: string): void =>
      visit(openRoom(race), (room) => room.reserve(userId, displayName, now())),

    /** Who is where in a race. */
    look: (race: Race) => visit(openRoom(race), (room) => room.state),

    /** Ends a race that is about to be removed. */
    dismiss(race: Race): void {
      const opened = openRoom(race);
      visit(opened, (room) => room.close());
      clearTimeout(opened.saving);
      opened.saving = undefined;
      open.delete(race.id);
    },

    /** Brings what is stored up to this moment. */
    catchUp(): void {
      for (const opened of open.values()) {
        visit(opened, () => {});
        save(opened);
      }
    },

    close(): void {
      isClosed = true;
      for (const opened of open.values()) {
        clearTimeout(opened.waking);
        save(opened);
      }
    },
  };
}

/** Counts by user: whoever opens a hundred sockets gets no more by it. */
function createLimit() {
  let second = 0;
  const counts = new Map<string, number>();
  return (userId: string, now: number): boolean => {
    const current = Math.floor(now / 1000);
    if (current !== second) counts.clear();
    second = current;
    const count = (counts.get(userId) ?? 0) + 1;
    counts.set(userId, count);
    return count > MOST_FRAMES_A_SECOND;
  };
}

function tell(
  sockets: Iterable<[WebSocket, string?]>,
  frame: ThrowdownServerMessage,
  only?: ReadonlySet<string>,
): void {
  const text = Buffer.from(JSON.stringify(frame));
  for (const [socket, userId] of sockets) {
    if (!only || (userId && only.has(userId))) socket.send(text, { binary: false });
  }
}
