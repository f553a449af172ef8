/*
 * Builds a new race from one draft object and sends it to the service. RaceForm owns the draft and
 * hands it, with change, to the field groups, which report edits as partial drafts. isComplete
 * decides on each render whether the form can be submitted; create then turns the draft into the
 * service's input, and a success refreshes the throwdown and league lists and closes the dialog.
 */
import { AnalyticsControl, AnalyticsEvent, AnalyticsSheet, analytics } from "@quillfield/analytics";
import { getApi, useFlag } from "@quillfield/app-state";
import { Input } from "@quillfield/design-system";
import { type ComponentType, useState } from "react";
import { useLeagues } from "../hub/use-leagues";
import { useThrowdownsFeed } from "../hub/use-throwdowns-feed";
import { MINUTE_MS } from "../time/countdown";
import { useServerNow } from "../time/use-server-now";
import { ChoiceField } from "./choice-field";
import { DialogForm, type DialogProps, ErrorLine, Field, FormDialog } from "./form-dialog";
import {
  isComplete,
  type LibraryPickerProps,
  newRaceDraft,
  type RaceDraft,
  toCreateInput,
} from "./race-draft";
import { RaceEndFields } from "./race-end-fields";
import { RaceStartFields } from "./race-start-fields";
import { RaceTextFields } from "./race-text-fields";
import { useRequest } from "./use-request";

interface NewThrowdownModalProps extends DialogProps {
  /** The dialog that a library text is chosen in. */
  LibraryPicker: ComponentType<LibraryPickerProps>;
}

/**
 * LibraryPicker is taken out of props here, so the spread gives FormDialog the dialog props alone.
 */
export const NewThrowdownModal = ({ LibraryPicker, ...props }: NewThrowdownModalProps) => (
  <FormDialog
    title="Create a Throwdown"
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsNewThrowdownDialog}
    className="max-h-[85dvh] max-w-2xl"
    {...props}
  >
    <RaceForm LibraryPicker={LibraryPicker} onClose={props.onClose} />
  </FormDialog>
);

/**
 * False makes send show the failure text and keep the draft on screen.
 */
async function create(draft: RaceDraft): Promise<boolean> {
  if (!(await getApi().throwdown.create(toCreateInput(draft)))) return false;
  analytics.track(AnalyticsEvent.ThrowdownCreated);
  // Not awaited, so the dialog can close before the lists are read again. The leagues follow once
  // the throwdowns' refresh has fulfilled.
  void useThrowdownsFeed.getState().refresh().then(useLeagues.getState().refresh);
  return true;
}

function RaceForm({ LibraryPicker, onClose }: Omit<NewThrowdownModalProps, "open">) {
  const offersCustomText = useFlag("isThrowdownCustomTextAvailable");
  // The initialiser runs at mount; a flag that is turned on later doesn't move the draft to custom
  // text.
  const [draft, setDraft] = useState(() => newRaceDraft(offersCustomText ? "custom" : "library"));
  // Merging into the former state, not into the draft of this render, keeps both edits when two
  // changes come before the next render.
  const change = (part: Partial<RaceDraft>) => setDraft((former) => ({ ...former, ...part }));
  const leagues = useLeagues((state) => state.entries);
  // One reading serves both isComplete and the start fields, so the button and the hint under the
  // start time go by the same instant.
  const now = useServerNow(MINUTE_MS / 2);
  const { busy, error, send } = useRequest();
  // The offer can be withdrawn while the dialog is open.
  if (!offersCustomText && draft.textSource === "custom") change({ textSource: "library" });

  return (
    <DialogForm
      busy={busy}
      canSubmit={isComplete(draft, now)}
      submitLabel="Create"
      analyticsId={AnalyticsControl.NewThrowdownCreate}
      onClose={onClose}
      onSubmit={() =>
        void send(() => create(draft), {
          failure: "Could not create the race. Check your connection and try again.",
          onDone: onClose,
        })
      }
    >
      <Field label="Title">
        {(id) => (
          <Input
            id={id}
            maxLength={120}
            placeholder="Friday afternoon sprint"
            value={draft.title}
            onChange={(event) => change({ title: event.target.value })}
          />
        )}
      </Field>
      <RaceTextFields
        draft={draft}
        change={change}
        offersCustomText={offersCustomText}
        LibraryPicker={LibraryPicker}
      />
      <RaceEndFields draft={draft} change={change} />
      <RaceStartFields draft={draft} change={change} now={now} />
      <ChoiceField
        label="League (optional)"
        name="Attach to league"
        value={draft.leagueId ?? NO_LEAGUE}
        options={[
          { value: NO_LEAGUE, label: "No league" },
          ...leagues.map(({ id, name }) => ({ value: id, label: name })),
        ]}
        analyticsId={AnalyticsControl.NewThrowdownLeague}
        onChange={(value) => change({ leagueId: value === NO_LEAGUE ? null : value })}
      />
      <ErrorLine>{error}</ErrorLine>
    </DialogForm>
  );
}

/** No league has this id. */
const NO_LEAGUE = "__none__";
