import { getApi, useAccount } from "@quillfield/app-state";
import type { ThrowdownClientMessage } from "@quillfield/validators/throwdowns";
import { useThrowdown } from "./use-throwdown";

const NAME_MAX = 64;

let stopListening: (() => void) | null = null;

function listen(): void {
  stopListening ??= getApi().throwdown.onMessage(useThrowdown.getState().applyMessage);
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

/** Follows the race of whoever is signed in. Answers how to stop, which also forgets the race. */
export function followRace(): () => void {
  listen();
  return () => {
    stopListening?.();
    stopListening = null;
    useThrowdown.getState().reset();
  };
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
