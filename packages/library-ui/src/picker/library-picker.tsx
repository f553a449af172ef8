/*
 * Lets the user pick one library text in a dialog and hands its loaded body to the caller. The
 * browse list reports a choice, the text is fetched from the service, and one answer goes out
 * through onResolve; a failed fetch leaves the dialog open with a message, so that another text
 * can be tried. Closing can overtake a running fetch, so both consult one record for each opening,
 * and the first to settle it wins.
 */
import { AnalyticsSheet } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import {
  Dialog,
  DialogBody,
  DialogContent,
  DialogHeader,
  DialogTitle,
  useResetOn,
} from "@quillfield/design-system";
import { useState } from "react";
import { LibraryBrowse } from "../browse/library-browse";
import { useLibraryCatalog } from "../browse/use-library-catalog";
import { useLibraryFilters } from "../browse/use-library-filters";
import { loadFailure } from "../practise/load-failure";

export interface LibrarySelection {
  groupId: string;
  language: string;
  body: string;
}

/** What one opening of the dialog has come to. Nothing drawn depends on it. */
const newOpening = () => ({ busy: false, settled: false });

interface LibraryPickerProps {
  open: boolean;
  /** Told once for each opening: the chosen text, or null when the dialog was closed. */
  onResolve: (selection: LibrarySelection | null) => void;
}

/** A dialog to choose a text of the library in. Keep it mounted while it is closed. */
export function LibraryPicker({ open, onResolve }: LibraryPickerProps) {
  const { texts, status } = useLibraryCatalog();
  const state = useLibraryFilters(texts);
  const [error, setError] = useState<string | null>(null);
  // Changed in place, not through setOpening, so that a running choose sees a close at once. Each
  // opening gets a new object, and a fetch left over from an earlier one still holds its own.
  const [opening, setOpening] = useState(newOpening);
  useResetOn(open, () => {
    if (!open) return;
    setOpening(newOpening);
    setError(null);
    state.clear();
  });

  function resolve(selection: LibrarySelection | null) {
    if (opening.settled) return;
    opening.settled = true;
    onResolve(selection);
  }

  async function choose(groupId: string, language: string) {
    if (opening.busy || opening.settled) return;
    opening.busy = true;
    setError(null);
    const text = await getApi()
      .library.getText({ groupId, language })
      .catch(() => ({ ok: false, code: "network" }) as const);
    opening.busy = false;
    // The dialog was closed during the fetch, so neither the text nor its failure may reach a
    // later opening.
    if (opening.settled) return;
    if (text.ok) resolve({ groupId, language, body: text.body });
    else setError(loadFailure(text.code));
  }

  return (
    <Dialog open={open} onOpenChange={(next) => !next && resolve(null)}>
      <DialogContent
        analyticsSheet={AnalyticsSheet.LibraryPicker}
        className="flex max-h-[85dvh] max-w-3xl flex-col overflow-hidden"
      >
        <DialogHeader>
          <DialogTitle>Choose a library text</DialogTitle>
          {error && (
            <p role="alert" className="text-destructive text-sm">
              {error}
            </p>
          )}
        </DialogHeader>
        <DialogBody>
          <LibraryBrowse
            state={state}
            status={status}
            selectLabel="Use this text"
            onSelect={choose}
          />
        </DialogBody>
      </DialogContent>
    </Dialog>
  );
}
