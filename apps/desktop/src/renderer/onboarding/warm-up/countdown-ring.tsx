/*
 * Shows the time left twice, as a number and as a ring, both worked out from the same elapsed time
 * on each render.
 */
import { countOf } from "@quillfield/validators/text";

/** The circumference of the ring, whose radius is 25. */
const RING = 157.08;

/** Empties as the time is used up. */
export function CountdownRing({ seconds, elapsedMs }: { seconds: number; elapsedMs: number }) {
  // Rounded up, so 0 appears only when the time is over: 7,500 ms of 30 seconds leave 23.
  const left = Math.max(0, Math.ceil(seconds - elapsedMs / 1_000));
  // The same 7,500 ms make 0.25, an offset of 39.3. Capped at 1 for time overrun; seconds must be
  // above zero.
  const spent = Math.min(1, elapsedMs / (seconds * 1_000));
  return (
    <div role="timer" aria-label={`${countOf(left, "second")} left`} className="relative size-15">
      <svg
        aria-hidden="true"
        viewBox="0 0 60 60"
        fill="none"
        strokeWidth={5}
        className="-rotate-90"
      >
        <circle cx={30} cy={30} r={25} className="stroke-foreground/12" />
        <circle
          cx={30}
          cy={30}
          r={25}
          strokeLinecap="round"
          strokeDasharray={RING}
          strokeDashoffset={(RING * spent).toFixed(1)}
          className="stroke-primary"
        />
      </svg>
      <span
        aria-hidden="true"
        className="absolute inset-0 grid place-items-center font-semibold text-lg tabular-nums"
      >
        {left}
      </span>
    </div>
  );
}
