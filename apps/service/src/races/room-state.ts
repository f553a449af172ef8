import type { throwdown } from "@quillfield/db";
import type { ThrowdownStatus } from "@quillfield/validators/throwdowns";
import type { Racer } from "./racer";

export type Race = typeof throwdown.$inferSelect;

/** What has happened in a race: all that it needs to go on after the service was started again. */
export interface RoomState {
  status: ThrowdownStatus;
  racers: Racer[];
  startedAt: number | null;
  deadlineAt: number | null;
  /** While a scheduled race waits for players: when it decides again. */
  waitingRetryAt: number | null;
  /** The racers were told that the start is near. */
  isAnnounced: boolean;
  endedEarly: boolean;
  cancelReason: string | null;
}

export const newRoomState = (): RoomState => ({
  status: "waiting",
  racers: [],
  startedAt: null,
  deadlineAt: null,
  waitingRetryAt: null,
  isAnnounced: false,
  endedEarly: false,
  cancelReason: null,
});

export const isOver = ({ status }: Pick<RoomState, "status">) =>
  status !== "waiting" && status !== "racing";

export const isHere = ({ absentSince }: Racer) => absentSince === null;

/** Tables count the instants of races in seconds. */
export const toMs = (seconds: number | null) => (seconds === null ? null : seconds * 1000);
