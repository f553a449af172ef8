import { getApi, useAccount } from "@quillfield/app-state";
import type { ThrowdownClientMessage } from "@quillfield/validators/throwdowns";
import { createRacePlace } from "./race-place";
import type { RaceState } from "./race-state";
import { useThrowdown } from "./use-throwdown";

const NAME_MAX = 64;

let stopListening: (() => void) | null = null;

function listen(): void {
  stopListening ??= getApi().throwdown.onMessage((frame) => {
    const { activeId, applyMessage } = useThrowdown.getState();
    // The socket may outlive the window that opened it, or have sent this before the user left.
    if (activeId !== null) applyMessage(frame);
  });
}

/** Goes into the room of a race. Its frames then show the lobby or the track. */
export async function enterRace(throwdownId: string, displayName: string): Promise<void> {
  const { activeId, reset, setActiveId } = useThrowdown.getState();
  const { connect, disconnect } = getApi().throwdown;
  if (activeId !== null && activeId !== throwdownId) await disconnect({ throwdownId: activeId });
  reset();
  setActiveId(throwdownId);
  // A link can lead here before anybody follows the race.
  listen();
  // A longer name would be refused, and its owner could enter no race at all.
  await connect({ throwdownId, displayName: displayName.trim().slice(0, NAME_MAX) || "Player" });
}

/** The same under the name of whoever is signed in. */
export const enterRaceAsUser = (throwdownId: string): void =>
  void enterRace(throwdownId, useAccount.getState().me?.user.name || "Player");

/** Leaves the race for good, also while the service is away. */
export async function leaveRace(): Promise<void> {
  const { activeId: throwdownId, reset } = useThrowdown.getState();
  if (throwdownId !== null) {
    const { send, disconnect } = getApi().throwdown;
    await send({ throwdownId, message: { type: "leave" } }).catch(() => {});
    await disconnect({ throwdownId }).catch(() => {});
  }
  reset();
}

/**
 * Follows the race of whoever is signed in, also the one that they were in before the page was
 * loaded again. Answers how to stop, which also forgets the race.
 */
export function followRace(): () => void {
  listen();
  const place = createRacePlace();
  const former = place.read();
  if (former !== null && useThrowdown.getState().activeId === null) returnToRace(former);
  const keepPlace = ({ activeId, phase }: RaceState) =>
    place.keep(phase === "results" || phase === "cancelled" ? null : activeId);
  keepPlace(useThrowdown.getState());
  const stopKeeping = useThrowdown.subscribe((next, { phase }) => {
    if (next.phase !== phase) keepPlace(next);
  });
  return () => {
    stopListening?.();
    stopListening = null;
    stopKeeping();
    place.keep(null);
    useThrowdown.getState().reset();
  };
}

/** Into the lobby, or onto the track for whoever still has something to type. */
function returnToRace(throwdownId: string): void {
  enterRaceAsUser(throwdownId);
  const stop = useThrowdown.subscribe(({ activeId, status, you, enterTrack }) => {
    const isStillComing = activeId === throwdownId && !you;
    if (isStillComing) return;
    stop();
    if (activeId === throwdownId && status === "racing" && !you?.done) enterTrack();
  });
}

/** Tells the room something. What can't be sent now is lost, but for a finished attempt. */
export function tellRoom(message: ThrowdownClientMessage): void {
  const { activeId: throwdownId } = useThrowdown.getState();
  if (throwdownId === null) return;
  getApi()
    .throwdown.send({ throwdownId, message })
    .then((isSent) => {
      const { activeId } = useThrowdown.getState();
      if (activeId === throwdownId) useThrowdown.setState({ isCutOff: isSent === false });
    })
    .catch(() => {});
}
