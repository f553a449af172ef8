/*
 * Shows a pill that counts down to a race's start. The time left is sorted into a phase, and the
 * phase picks both the colours and the wording.
 */
import { cn } from "@quillfield/design-system";
import { type CountdownPhase, countdownPhase, formatCountdown, SECOND_MS } from "../time/countdown";
import { formatInstant } from "../time/format-instant";
import { useServerNow } from "../time/use-server-now";

/**
 * A full Record, so a phase added to CountdownPhase doesn't compile until it has a tone here.
 */
const TONE: Readonly<Record<CountdownPhase, string>> = {
  started: "bg-red-600 text-white",
  imminent: "animate-pulse bg-red-600 text-white",
  soon: "bg-amber-100 text-amber-900",
  far: "bg-muted text-muted-foreground",
};

/** The time until a race starts, which grows louder as it comes. */
export function CountdownPill({ target }: { target: number }) {
  // In milliseconds, and below zero once the target has passed.
  const left = target - useServerNow(SECOND_MS);
  const phase = countdownPhase(left);
  return (
    <span
      title={formatInstant(target)}
      className={cn(
        "inline-flex h-6 items-center gap-1 whitespace-nowrap rounded-full px-2.5 font-medium text-xs tabular-nums",
        TONE[phase],
      )}
    >
      {phase === "started" ? (
        "Starting…"
      ) : (
        <>
          <span className="font-normal">starts in</span> {formatCountdown(left)}
        </>
      )}
    </span>
  );
}
