/*
 * Words the notification that a race starts soon or is starting now, with an action that opens it.
 */
import { randomUUID } from "node:crypto";
import type { Notification } from "@quillfield/validators/notifications";
import type { Race } from "./room-state";

const MINUTE = 60_000;

export function startingNotice({ id, title }: Race, startsInMs: number, now: number): Notification {
  // Never below 1: 290,000 ms rounds to 5 minutes, and 20,000 ms would round to 0 but gives "in a
  // minute".
  const minutes = Math.max(1, Math.round(startsInMs / MINUTE));
  const when = minutes === 1 ? "in a minute" : `in ${minutes} minutes`;
  return {
    id: randomUUID(),
    kind: "throwdown_starting",
    level: "info",
    title: startsInMs > 0 ? `${title} starts ${when}` : `${title} is starting`,
    body: startsInMs > 0 ? "Wait in the lobby to start with the others." : "Open it to take part.",
    createdAt: now,
    action: { kind: "open_throwdown", throwdownId: id },
  };
}
