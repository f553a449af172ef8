import { getApi } from "@quillfield/app-state";
import { NOISE_FLOOR_MS, useServerClock } from "./use-server-clock";

const CHECK_MS = 500;

/** Changes only when this machine's clock is set, or the machine has slept. */
const readLead = () => Date.now() - performance.now();

/**
 * Asks the service for its time whenever this machine's clock jumps. In the middle of a race the
 * room may say nothing for minutes, and all the while the keys would be held back. Answers how to
 * stop.
 */
export function watchClock(): () => void {
  let lead = readLead();
  const timer = setInterval(() => {
    if (Math.abs(readLead() - lead) < NOISE_FLOOR_MS) return;
    lead = readLead();
    readServerNow().catch(() => {});
  }, CHECK_MS);
  return () => clearInterval(timer);
}

async function readServerNow(): Promise<void> {
  // The time comes with every list of races.
  const answer = await getApi().throwdown.feed({ limit: 1 });
  if (answer) useServerClock.getState().setFromServerNow(answer.serverNow);
}
