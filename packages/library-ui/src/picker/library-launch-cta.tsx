import { AnalyticsControl } from "@quillfield/analytics";
import { TypingLaunchCta } from "@quillfield/typing-ui";
import { useEffect, useState } from "react";
import { startText } from "../practise/start-text";
import { LibraryPicker, type LibrarySelection } from "./library-picker";

/** Starts a run of a text that the user picks from the library. */
export function LibraryLaunchCta() {
  const [open, setOpen] = useState(false);
  const [selection, setSelection] = useState<LibrarySelection | null>(null);
  // One update later than the dialog closes, which would take the focus back from the run.
  useEffect(() => {
    if (!selection) return;
    const { groupId, language, body } = selection;
    setSelection(null);
    startText({ groupId, language }, body);
  }, [selection]);
  return (
    <>
      <TypingLaunchCta
        label="From library"
        size="default"
        variant="outline"
        analyticsId={AnalyticsControl.DashboardLibraryLaunch}
        onLaunch={() => setOpen(true)}
      />
      <LibraryPicker
        open={open}
        onResolve={(chosen) => {
          setOpen(false);
          setSelection(chosen);
        }}
      />
    </>
  );
}
