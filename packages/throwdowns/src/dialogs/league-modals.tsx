/*
 * Creates a league or edits one through a shared form. Both dialogs wrap LeagueForm and differ in
 * the save callback, which calls the leagues store. The form trims both texts, sends them through
 * useRequest and closes on a truthy answer; otherwise it stays open with the typed values and the
 * error line.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { Input } from "@quillfield/design-system";
import { type LeagueFeedEntry, LeagueName } from "@quillfield/validators/leagues";
import { useState } from "react";
import { useLeagues } from "../hub/use-leagues";
import {
  DialogForm,
  type DialogProps,
  ErrorLine,
  Field,
  FormDialog,
  TextArea,
} from "./form-dialog";
import { useRequest } from "./use-request";

/**
 * An empty description is falsy, so the spread adds nothing and create gets the name alone.
 */
export const NewLeagueModal = (props: DialogProps) => (
  <FormDialog
    title="New League"
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsNewLeagueDialog}
    {...props}
  >
    <LeagueForm
      onClose={props.onClose}
      submitLabel="Create"
      analyticsId={AnalyticsControl.LeaguesThrowdownsCreateLeague}
      failure="Could not create the league. Check your connection and try again."
      save={({ name, description }) =>
        useLeagues.getState().create({ name, ...(description && { description }) })
      }
    />
  </FormDialog>
);

interface EditLeagueModalProps extends DialogProps {
  league: Pick<LeagueFeedEntry, "id" | "name" | "description">;
}

/**
 * Here an emptied description goes out as null rather than being left out, so the patch states
 * that there is none. With "Tide" and a few spaces typed, the form passes an empty description and
 * patch receives null.
 */
export const EditLeagueModal = ({ league, ...props }: EditLeagueModalProps) => (
  <FormDialog
    title="Edit League"
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsEditLeagueDialog}
    {...props}
  >
    <LeagueForm
      league={league}
      onClose={props.onClose}
      submitLabel="Save"
      analyticsId={AnalyticsControl.LeaguesThrowdownsSaveLeague}
      failure="Could not save the league. Check your connection and retry."
      save={({ name, description }) =>
        useLeagues.getState().patch({ leagueId: league.id, name, description: description || null })
      }
    />
  </FormDialog>
);

interface LeagueFormProps {
  league?: EditLeagueModalProps["league"];
  submitLabel: string;
  analyticsId: AnalyticsControl;
  failure: string;
  /**
   * False, null and an empty string count as failure in send; true or a non-empty string closes
   * the dialog.
   */
  save: (league: { name: string; description: string }) => Promise<string | boolean | null>;
  onClose: () => void;
}

/**
 * The league seeds the fields at mount; a later change of the prop doesn't overwrite what is
 * typed. The rest, submitLabel and analyticsId, goes to DialogForm as it is.
 */
function LeagueForm({ league, failure, save, onClose, ...button }: LeagueFormProps) {
  const [name, setName] = useState(league?.name ?? "");
  const [description, setDescription] = useState(league?.description ?? "");
  const { busy, error, send } = useRequest();
  return (
    <DialogForm
      busy={busy}
      canSubmit={LeagueName.safeParse(name).success}
      onClose={onClose}
      onSubmit={() =>
        void send(() => save({ name: name.trim(), description: description.trim() }), {
          failure,
          onDone: onClose,
        })
      }
      {...button}
    >
      <ErrorLine>{error}</ErrorLine>
      <Field label="Name">
        {(id) => (
          <Input
            id={id}
            maxLength={80}
            value={name}
            onChange={(event) => setName(event.target.value)}
          />
        )}
      </Field>
      <Field label="Description (optional)">
        {(id) => (
          <TextArea
            id={id}
            maxLength={2000}
            rows={3}
            value={description}
            onChange={(event) => setDescription(event.target.value)}
          />
        )}
      </Field>
    </DialogForm>
  );
}
