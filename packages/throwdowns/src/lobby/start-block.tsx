/*
 * Tells the people in the lobby when a race will start without the host. A race that starts when
 * full shows how many are connected; a scheduled one shows a countdown with a heading and an
 * explanation. Once the room has set a retry time, the countdown runs to that instead of the
 * planned start, and the texts depend on whether enough players are connected.
 */
import { useThrowdown } from "../race/use-throwdown";
import { formatCountdown, SECOND_MS } from "../time/countdown";
import { useServerNow } from "../time/use-server-now";
import { MIN_PLAYERS } from "./player";
import {
  gracePolicyExplainer,
  gracePolicyLabel,
  QUORUM_RESTORED_EXPLAINER,
  startPolicyExplainer,
} from "./start-policy-texts";

/** When the race starts by itself; nothing for one that the host starts. */
export function StartBlock({ connected }: { connected: number }) {
  const startBehaviour = useThrowdown((state) => state.startBehaviour);
  const startPolicy = useThrowdown((state) => state.startPolicy);
  const scheduledStartAt = useThrowdown((state) => state.scheduledStartAt);
  const waitingRetryAt = useThrowdown((state) => state.waitingRetryAt);
  const maxPlayers = useThrowdown((state) => state.maxPlayers);

  if (startBehaviour === "auto_when_full") {
    return (
      <p className="text-center font-medium text-sm">
        {connected}/{maxPlayers} players — starts automatically when full
      </p>
    );
  }
  // A scheduled race without a start time has nothing to count down to, so it shows nothing
  // either.
  if (startBehaviour !== "scheduled" || scheduledStartAt === null) return null;
  // Both are needed: with a retry time and 1 player the heading is the policy's, such as "Cancels
  // in"; once 2 are connected it is "Starts in" again, above the same countdown.
  const isShort = waitingRetryAt !== null && connected < MIN_PLAYERS;
  // Used only when there is a retry time; before that the start policy's own sentence is shown
  // below.
  const explainer = isShort ? gracePolicyExplainer(startPolicy) : QUORUM_RESTORED_EXPLAINER;
  return (
    <div className="flex flex-col items-center gap-1 text-center">
      <p className="font-bold text-muted-foreground text-xs uppercase tracking-[0.14em]">
        {isShort ? gracePolicyLabel(startPolicy) : "Starts in"}
      </p>
      <LobbyCountdown target={waitingRetryAt ?? scheduledStartAt} />
      <p className="text-muted-foreground text-sm">
        {waitingRetryAt === null ? startPolicyExplainer(startPolicy) : explainer}
      </p>
    </div>
  );
}

function LobbyCountdown({ target }: { target: number }) {
  // Measured against the service's time, not the device's. At 0 or below a word replaces the
  // digits, so no negative time is shown.
  const left = target - useServerNow(SECOND_MS);
  return (
    <p className="font-display font-extrabold text-5xl tabular-nums leading-tight tracking-tight">
      {left <= 0 ? "Starting…" : formatCountdown(left)}
    </p>
  );
}
