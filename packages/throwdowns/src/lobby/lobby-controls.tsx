/*
 * Shows the buttons that fit the race's status, its mode and the user's part in it. Getting ready,
 * starting and ending only send a message to the room; the buttons change when the store does, not
 * on the press itself. Onlookers and players who are finished get a note in place of the main
 * button. Ending a race goes through a dialog first.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { useRef, useState } from "react";
import { ConfirmEndRaceModal } from "../race/confirm-race-action";
import { leaveRace, tellRoom } from "../race/race-room";
import { useIsHost } from "../race/use-is-host";
import { useOwnId } from "../race/use-own-id";
import { useThrowdown } from "../race/use-throwdown";
import { countAttempts } from "./lobby-room";

/** What the user can do from the lobby. The room decides what comes of it. */
export function LobbyControls() {
  // A race can be running while this user is still in the lobby, so the status, and not the phase,
  // decides between entering and getting ready.
  const isRacing = useThrowdown((state) => state.status === "racing");
  const isHost = useIsHost();
  const startBehaviour = useThrowdown((state) => state.startBehaviour);
  const mode = useThrowdown((state) => state.mode);
  // Moves the emphasis: until the user is ready the Ready button is the filled one, and afterwards
  // Start is.
  const isReady = useIsReady();
  return (
    <div className="flex flex-wrap items-center gap-3">
      {isRacing ? <EnterRace /> : <ReadyToggle />}
      {!isRacing && isHost && startBehaviour !== "auto_when_full" && (
        <Button
          variant={isReady ? "default" : "outline"}
          analyticsId={AnalyticsControl.ThrowdownLobbyStart}
          onClick={() => tellRoom({ type: "start" })}
        >
          {startBehaviour === "scheduled" ? "Start now" : "Start"}
        </Button>
      )}
      {isRacing && isHost && mode === "open_join" && <EndRace />}
      <Button
        variant="ghost"
        className="ms-auto"
        analyticsId={AnalyticsControl.ThrowdownLobbyLeave}
        onClick={() => void leaveRace()}
      >
        Leave
      </Button>
    </div>
  );
}

/** Who came too late for a seat is in the room without being one of its players. */
const isOnlooker = ({ you, players }: ReturnType<typeof useThrowdown.getState>) =>
  you !== null && players.every(({ userId }) => userId !== you.userId);

function EnterRace() {
  const you = useThrowdown((state) => state.you);
  const isWatching = useThrowdown(isOnlooker);
  const enterTrack = useThrowdown((state) => state.enterTrack);
  // Comes before the check for being done, since an onlooker's own record can say done as well and
  // would then be shown a result.
  if (isWatching) return <Note>You’re watching. This race takes nobody else now.</Note>;
  // Whoever is done gets no button back to the track. The speed is rounded, so 61.5 is shown as
  // 62.
  if (you?.done) {
    return (
      <Note>
        You’re finished — {Math.round(you.bestWpm)} wpm from {countAttempts(you.attemptsUsed)}.
      </Note>
    );
  }
  return (
    <Button analyticsId={AnalyticsControl.ThrowdownLobbyEnterRace} onClick={enterTrack}>
      Enter the race
    </Button>
  );
}

function useIsReady(): boolean {
  const myId = useOwnId();
  // False as well while the user is not among the players, as with an onlooker.
  return useThrowdown(
    ({ players }) => players.find(({ userId }) => userId === myId)?.ready ?? false,
  );
}

function ReadyToggle() {
  const isReady = useIsReady();
  const isWatching = useThrowdown(isOnlooker);
  // Only players have a ready state to switch, so an onlooker gets a note.
  if (isWatching) return <Note>Every seat is taken. You can watch from here.</Note>;
  return (
    <Button
      variant={isReady ? "outline" : "default"}
      analyticsId={AnalyticsControl.ThrowdownLobbyReadyToggle}
      onClick={() => tellRoom({ type: "ready", ready: !isReady })}
    >
      {isReady ? "Not ready" : "Ready"}
    </Button>
  );
}

/**
 * The dialog's open state lives here and not in the store. Cancelling just closes it; the message
 * goes out from the confirm handler alone.
 */
function EndRace() {
  const [asks, setAsks] = useState(false);
  // Read when the dialog asks where focus goes, which brings keyboard users back to the button
  // that they opened it with.
  const button = useRef<HTMLButtonElement>(null);
  return (
    <>
      <Button
        ref={button}
        variant="ghost"
        analyticsId={AnalyticsControl.ThrowdownLobbyOpenEndConfirm}
        onClick={() => setAsks(true)}
      >
        End throwdown
      </Button>
      <ConfirmEndRaceModal
        open={asks}
        focusAfter={() => button.current}
        onCancel={() => setAsks(false)}
        onConfirm={() => {
          // Closes at once, without waiting for the room to answer.
          setAsks(false);
          tellRoom({ type: "end_race" });
        }}
      />
    </>
  );
}

const Note = ({ children }: { children: React.ReactNode }) => <p className="text-sm">{children}</p>;
