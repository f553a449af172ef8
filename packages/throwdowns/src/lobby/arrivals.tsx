import { useState } from "react";
import { useOwnId } from "../race/use-own-id";
import { useThrowdown } from "../race/use-throwdown";

/** Reads out who comes into the room; everybody else sees them walk. */
export function Arrivals() {
  const players = useThrowdown((state) => state.players);
  const myId = useOwnId();
  const [before, setBefore] = useState(players);
  const [arrived, setArrived] = useState("");
  if (players !== before) {
    setBefore(players);
    const wereHere = new Set(before.flatMap((one) => (one.connected ? [one.userId] : [])));
    const names = players
      .filter(({ userId, connected }) => connected && userId !== myId && !wereHere.has(userId))
      .map(({ displayName }) => displayName);
    if (names.length > 0) setArrived(`${names.join(", ")} joined.`);
  }
  return (
    <p role="status" className="sr-only">
      {arrived}
    </p>
  );
}
