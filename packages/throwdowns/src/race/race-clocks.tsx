import { cn } from "@quillfield/design-system";
import { pad, SECOND_MS } from "../time/countdown";
import { useServerNow } from "../time/use-server-now";
import { useThrowdown } from "./use-throwdown";

/** How long "GO" stays. */
const GO_MS = 600;
const LAST_SECONDS = 10;
/** So long after the end everybody who can has sent their result. */
const REPORTS_MS = 2_000;

/** Counts down to the first key, over what there is to type. */
export function StartOverlay({ startedAt }: { startedAt: number }) {
  const left = startedAt - useServerNow(100, startedAt + GO_MS);
  if (left < -GO_MS) return null;
  const label = left > 0 ? Math.ceil(left / SECOND_MS) : "GO";
  return (
    // The buttons under it can still be pressed.
    <div
      role="alert"
      className="pointer-events-none absolute inset-0 z-20 grid place-items-center bg-background/70"
    >
      <span
        key={label}
        className="starting:scale-150 font-display font-extrabold text-[12rem] text-primary tabular-nums leading-none starting:opacity-0 transition duration-200 ease-entrance"
      >
        {label}
      </span>
    </div>
  );
}

/** The time left for everybody, whatever attempt they are at. */
export function RaceCountdown({ deadlineAt }: { deadlineAt: number }) {
  const now = useServerNow(SECOND_MS);
  // Then the user is the one that the others wait for.
  const isCutOff = useThrowdown((state) => state.isCutOff);
  const seconds = Math.ceil(Math.max(0, deadlineAt - now) / SECOND_MS);
  return (
    <>
      <p role="status" className="text-muted-foreground text-sm empty:absolute">
        {now > deadlineAt + REPORTS_MS && !isCutOff && "Waiting for racers who lost the connection"}
      </p>
      <span
        role="timer"
        aria-live="off"
        className={cn(
          "whitespace-nowrap text-sm tabular-nums",
          seconds <= LAST_SECONDS ? "font-semibold text-destructive" : "text-muted-foreground",
        )}
      >
        Time left · {Math.floor(seconds / 60)}:{pad(seconds % 60)}
      </span>
    </>
  );
}
