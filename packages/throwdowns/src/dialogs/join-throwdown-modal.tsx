/*
 * Lets a user enter a race by typing its code. JoinForm holds the code in capitals and passes a
 * trimmed copy to join through the send of useRequest, which shows the failure line or calls
 * onDone. Success closes the dialog and then opens the race by the id that the service returned,
 * not by the code.
 */
import { AnalyticsControl, AnalyticsEvent, AnalyticsSheet, analytics } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import { Input } from "@quillfield/design-system";
import { useState } from "react";
import { enterRaceAsUser } from "../race/race-room";
import { DialogForm, type DialogProps, ErrorLine, Field, FormDialog } from "./form-dialog";
import { useRequest } from "./use-request";

export const JoinThrowdownModal = (props: DialogProps) => (
  <FormDialog
    title={
      <span className="flex items-center gap-3">
        <span
          aria-hidden="true"
          className="grid size-10 place-items-center rounded-lg bg-muted text-xl"
        >
          🔑
        </span>
        Join a Throwdown
      </span>
    }
    description="Enter the throwdown code to join the competition."
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsJoinThrowdown}
    {...props}
  >
    <JoinForm onClose={props.onClose} />
  </FormDialog>
);

/**
 * Null stands for a refusal and makes send show the failure text; a rejected call passes through
 * to send, which turns it into null as well. The event is tracked after the answer, so refused
 * codes aren't counted as joins.
 */
async function join(code: string): Promise<string | null> {
  const joined = await getApi().throwdown.join({ code });
  if (!joined) return null;
  analytics.track(AnalyticsEvent.ThrowdownJoined, { via: "code" });
  return joined.throwdownId;
}

function JoinForm({ onClose }: Pick<DialogProps, "onClose">) {
  const [code, setCode] = useState("");
  const { busy, error, send } = useRequest();
  return (
    <DialogForm
      busy={busy}
      canSubmit={code.trim() !== ""}
      submitLabel="Join"
      analyticsId={AnalyticsControl.LeaguesThrowdownsConfirmJoin}
      onClose={onClose}
      onSubmit={() =>
        void send(() => join(code.trim()), {
          failure:
            "Couldn't join — check the code, and that you and the host are in the same profile (only public races are joinable by code).",
          // Not reached once the form is unmounted, so closing the dialog during the request keeps
          // the user out of the race screen even if the join went through.
          onDone(throwdownId) {
            onClose();
            enterRaceAsUser(throwdownId);
          },
        })
      }
    >
      <Field label="Throwdown Code">
        {(id) => (
          <Input
            id={id}
            size="lg"
            placeholder="e.g. AB3-X9K"
            autoComplete="off"
            spellCheck={false}
            className="text-center font-typing text-lg tracking-widest md:text-lg"
            value={code}
            onChange={(event) => setCode(event.target.value.toUpperCase())}
          />
        )}
      </Field>
      <ErrorLine>{error}</ErrorLine>
    </DialogForm>
  );
}
