/*
 * Draws the fields for the number of players, the attempts, the race type with its length, and
 * whether a code can be shared. It keeps no state: each control shows a value of the draft and
 * reports an edit as a one-field change, which the owner merges. Numbers stay strings as typed, so
 * an emptied field can be shown as such; toCreateInput and raceDurationOf convert them later. The
 * length is asked for in timed mode, and the minutes when the length is "custom".
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Input, Label, Reveal, Switch } from "@quillfield/design-system";
import type { ThrowdownMode } from "@quillfield/validators/throwdowns";
import { useId } from "react";
import { ChoiceCards, ChoiceField } from "./choice-field";
import { Field } from "./form-dialog";
import { type DraftProps, DURATION_PRESETS, type RaceDraft } from "./race-draft";

/**
 * The chosen value also decides whether a length counts. With "timed", raceDurationOf gives
 * 300,000 ms for the preset "300000", and 180,000 ms for "custom" with "3" minutes; with the other
 * two it gives null. Changing the type leaves duration and customMinutes in the draft, so going
 * back to timed shows the former choice, and a leftover length can't block the submit button.
 */
const MODES: readonly { value: ThrowdownMode; label: string; description: string }[] = [
  {
    value: "wait_for_all",
    label: "Everyone finishes",
    description:
      "Stays open until every racer is done — out of attempts, or they hit I'm done. You can end it early.",
  },
  {
    value: "timed",
    label: "Timed",
    description: "One shared clock for the whole race. Highest score when it hits zero wins.",
  },
  {
    value: "open_join",
    label: "Open join",
    description:
      "Racers can jump in any time and type from the beginning. Never ends on its own — you end it, or it closes after 24 hours.",
  },
];

/** Who takes part, how often, and until when. */
export function RaceEndFields({ draft, change }: DraftProps) {
  // The switch stands outside Field, which hands its child an id elsewhere in this form, so label
  // and switch are tied by an id made here. useId keeps it distinct if the component is mounted
  // twice.
  const publicId = useId();
  return (
    <>
      <div className="grid grid-cols-2 gap-4">
        <Field label="Players (max)">
          {(id) => (
            <Input
              id={id}
              type="number"
              min={2}
              max={64}
              value={draft.maxPlayers}
              onChange={(event) => change({ maxPlayers: event.target.value })}
            />
          )}
        </Field>
        <ChoiceField<RaceDraft["attempts"]>
          label="Attempts"
          value={draft.attempts}
          options={(["1", "2", "3"] as const).map((value) => ({ value, label: value }))}
          help="Each racer gets this many tries, taken whenever they like. Their best one counts."
          analyticsId={AnalyticsControl.NewThrowdownAttempts}
          onChange={(attempts) => change({ attempts })}
        />
      </div>
      <div className="flex flex-col">
        <ChoiceCards
          label="Race type"
          value={draft.mode}
          options={MODES}
          analyticsId={AnalyticsControl.NewThrowdownMode}
          onChange={(mode) => change({ mode })}
        />
        <Reveal show={draft.mode === "timed"} className="flex flex-col gap-3 pt-5">
          <ChoiceCards
            label="Race length"
            columns={2}
            value={draft.duration}
            options={DURATION_PRESETS}
            analyticsId={AnalyticsControl.NewThrowdownDurationPreset}
            onChange={(duration) => change({ duration })}
          />
          <Reveal show={draft.duration === "custom"}>
            <Field label="Custom minutes">
              {(id) => (
                <Input
                  id={id}
                  type="number"
                  min={1}
                  max={30}
                  step="any"
                  value={draft.customMinutes}
                  onChange={(event) => change({ customMinutes: event.target.value })}
                />
              )}
            </Field>
          </Reveal>
          <p className="text-muted-foreground text-xs">
            The clock does not restart between attempts — every try happens inside this window.
          </p>
        </Reveal>
      </div>
      <div className="flex items-start justify-between gap-6">
        <div className="flex flex-col gap-1.5">
          <Label htmlFor={publicId}>Shareable by code (public)</Label>
          <p className="text-muted-foreground text-xs leading-relaxed">
            Required so a friend can join by code. Off = invite-only (email invite via the web).
          </p>
        </div>
        <Switch
          id={publicId}
          checked={draft.isPublic}
          analyticsId={AnalyticsControl.NewThrowdownIsPublic}
          onCheckedChange={(isPublic) => change({ isPublic })}
        />
      </div>
    </>
  );
}
