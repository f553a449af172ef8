/*
 * Lets a race be renamed in a dialog. The title is edited in local state, checked against
 * RaceTitle, and sent trimmed through the patch of the feed store. The dialog closes by way of
 * onDone.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { Input } from "@quillfield/design-system";
import { RaceTitle } from "@quillfield/validators/throwdowns";
import { useState } from "react";
import { useThrowdownsFeed } from "../hub/use-throwdowns-feed";
import { DialogForm, type DialogProps, ErrorLine, Field, FormDialog } from "./form-dialog";
import { useRequest } from "./use-request";

interface EditThrowdownModalProps extends DialogProps {
  /**
   * The title here is only the starting text of the field.
   */
  throwdown: { id: string; title: string };
}

/**
 * The state lives in TitleForm, inside the dialog, so that an edit given up on is gone at the next
 * opening.
 */
export const EditThrowdownModal = ({ throwdown, ...props }: EditThrowdownModalProps) => (
  <FormDialog
    title="Edit Throwdown"
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsEditThrowdownDialog}
    {...props}
  >
    <TitleForm throwdown={throwdown} onClose={props.onClose} />
  </FormDialog>
);

function TitleForm({
  throwdown: { id, title: former },
  onClose,
}: Omit<EditThrowdownModalProps, "open">) {
  // The former title is read on the first render only, so a feed update while the dialog is open
  // doesn't overwrite what is being typed.
  const [title, setTitle] = useState(former);
  // While busy both buttons are disabled and Enter sends nothing, as DialogForm checks it too.
  const { busy, error, send } = useRequest();
  return (
    <DialogForm
      busy={busy}
      canSubmit={RaceTitle.safeParse(title).success}
      submitLabel="Save"
      analyticsId={AnalyticsControl.LeaguesThrowdownsSaveThrowdown}
      onClose={onClose}
      onSubmit={() =>
        void send(
          () => useThrowdownsFeed.getState().patch({ throwdownId: id, title: title.trim() }),
          { failure: "Only scheduled throwdowns can be renamed.", onDone: onClose },
        )
      }
    >
      <ErrorLine>{error}</ErrorLine>
      <Field label="Title">
        {(field) => (
          <Input
            id={field}
            maxLength={120}
            value={title}
            onChange={(event) => setTitle(event.target.value)}
          />
        )}
      </Field>
    </DialogForm>
  );
}
