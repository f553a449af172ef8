/*
 * Lets the host choose how a race begins and, for a set time, when and what to do if too few have
 * come. The draft keeps the start time as the field's local-time string; it is parsed on each
 * render for the hint below the field, and again by isComplete and toCreateInput. The time and
 * policy stay in the draft when another start is chosen, but toCreateInput then sends null for
 * both.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Input, Reveal } from "@quillfield/design-system";
import type { StartBehaviour, StartPolicy } from "@quillfield/validators/throwdowns";
import { ChoiceCards } from "./choice-field";
import { Field } from "./form-dialog";
import type { DraftProps } from "./race-draft";
import { epochMsToLocalInput, formatScheduleEcho, localInputToEpochMs } from "./schedule";

/**
 * The policy reaches the service with scheduled races alone; a new draft starts with
 * require_players.
 */
const POLICIES: readonly { value: StartPolicy; label: string; description: string }[] = [
  {
    value: "require_players",
    label: "Wait 5 min, then cancel",
    description: "Hold the lobby open for five more minutes, then call it off.",
  },
  {
    value: "exact",
    label: "Start exactly on time",
    description: "The race begins at the set time no matter who turned up.",
  },
  {
    value: "grace_then_start",
    label: "Wait 5 min, then start anyway",
    description: "Give latecomers five minutes, then race regardless.",
  },
];

interface RaceStartFieldsProps extends DraftProps {
  /** By the service's clock. */
  now: number;
}

/** When the race starts, and what happens when too few have come by then. */
export function RaceStartFields({ draft, change, now }: RaceStartFieldsProps) {
  // maxPlayers is the raw text of the players field, so the "Auto when full" card follows the
  // typing: "4" reads as 4/4.
  const { maxPlayers, startBehaviour, startTime, startPolicy } = draft;
  // Null while the field is empty or can't be parsed, which leaves the hint out. A start 24 hours
  // after now gives a hint ending in "in 1 day".
  const startsAt = localInputToEpochMs(startTime);
  return (
    <div className="flex flex-col">
      <ChoiceCards<StartBehaviour>
        label="Start"
        value={startBehaviour}
        options={[
          {
            value: "manual",
            label: "Host starts",
            description: "You press Start when everyone's ready.",
          },
          {
            value: "auto_when_full",
            label: "Auto when full",
            description: `Begins the moment ${maxPlayers}/${maxPlayers} players are in the lobby.`,
          },
          {
            value: "scheduled",
            label: "At a set time",
            description: "Choose a date and time. You can still start early.",
          },
        ]}
        analyticsId={AnalyticsControl.NewThrowdownStartBehaviour}
        onChange={(behaviour) => change({ startBehaviour: behaviour })}
      />
      <Reveal show={startBehaviour === "scheduled"} className="flex flex-col gap-5 pt-5">
        <Field
          label="Start time"
          help={startsAt === null ? undefined : formatScheduleEcho(startsAt, now)}
        >
          {(id) => (
            <Input
              id={id}
              type="datetime-local"
              min={epochMsToLocalInput(now)}
              value={startTime}
              onChange={(event) => change({ startTime: event.target.value })}
            />
          )}
        </Field>
        <ChoiceCards
          label="If fewer than 2 players are there"
          value={startPolicy}
          options={POLICIES}
          analyticsId={AnalyticsControl.NewThrowdownStartPolicy}
          onChange={(policy) => change({ startPolicy: policy })}
        />
      </Reveal>
    </div>
  );
}
