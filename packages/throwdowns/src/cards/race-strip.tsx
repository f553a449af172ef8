/*
 * Draws the participants of a running race as a row of keycap figures with a tally below. The
 * state of each one sets how its figure looks: it walks while typing, is pressed once finished and
 * dimmed before the start.
 */
import type { ThrowdownLiveEntry } from "@quillfield/validators/throwdowns";
import { KeycapActor } from "../lobby/keycap-actor";

/**
 * The words screen readers get for a state. The keys also type the argument of count, so a
 * misspelt state there doesn't compile.
 */
const SPOKEN = { finished: "finished", typing: "typing", not_started: "not started" } as const;

/** Who is typing in a race that runs. */
export function RaceStrip({ participants }: Pick<ThrowdownLiveEntry, "participants">) {
  // Without this an empty race would show a bare dashed line and "0 finished · 0 typing".
  if (participants.length === 0) return null;
  // Those who haven't started are in neither figure: five players with two finished and one typing
  // give "2 finished · 1 typing".
  const count = (state: keyof typeof SPOKEN) =>
    participants.filter((participant) => participant.state === state).length;
  return (
    <div className="flex flex-col gap-2">
      <ul className="flex gap-2 overflow-x-auto border-b-2 border-dashed pt-1">
        {participants.map(({ userId, displayName, state }) => (
          <li key={userId} className="flex w-16 shrink-0 justify-center">
            <KeycapActor
              size="sm"
              userId={userId}
              displayName={displayName}
              motion={state === "typing" ? "walk" : "still"}
              pressed={state === "finished"}
              dimmed={state === "not_started"}
              tag={
                <span className="flex max-w-16 gap-0.5 text-xs">
                  <span className="truncate">{displayName}</span>
                  {state === "finished" && <span aria-hidden="true">✓</span>}
                  <span className="sr-only"> — {SPOKEN[state]}</span>
                </span>
              }
            />
          </li>
        ))}
      </ul>
      <p className="text-muted-foreground text-xs">
        {count("finished")} finished · {count("typing")} typing
      </p>
    </div>
  );
}
