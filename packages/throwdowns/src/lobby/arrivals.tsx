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
    const wereHere = before.filter(({ connected }) => connected);
    const areHere = players.filter(({ connected }) => connected);
    const names = areHere
      .filter(({ userId }) => userId !== myId && !wereHere.some((one) => one.userId === userId))
      .map(({ displayName }) => displayName);
    if (names.length > 0) setArrived(`${names.join(", ")} joined.`);
    // The same words are read out again only once they were gone.
    else if (areHere.length < wereHere.length) setArrived("");
  }
  return (
    <p role="status" className="sr-only">
      {arrived}
    </p>
  );
}
