/*
 * Shows the list of printable sheets in a dialog and saves the chosen one through the app's API.
 * The catalog hook supplies the list and its loading state, and emptyNote explains why there is
 * nothing to show. A click runs save, which marks the row as busy, waits for download and clears
 * the mark. download reports the outcome in a toast, so the dialog itself holds no error state.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import {
  Button,
  Dialog,
  DialogBody,
  DialogContent,
  DialogHeader,
  DialogTitle,
  formatBytes,
  toast,
} from "@quillfield/design-system";
import type { ResourceDownloadResult, ResourceSummary } from "@quillfield/validators/resources";
import { useId, useState } from "react";
import { useResourceCatalog } from "./use-resource-catalog";

/**
 * Taken from the failed variant of the result type, so a code added there makes the table below
 * incomplete and stops it compiling.
 */
type FailureCode = Extract<ResourceDownloadResult, { ok: false }>["code"];

export const FAILURE_MESSAGE: Readonly<Record<FailureCode, string>> = {
  not_found: "That resource is no longer available.",
  network: "Couldn't reach the server. Please try again.",
  write_failed: "Couldn't write to your Downloads folder.",
};

interface DownloadsDialogProps {
  open: boolean;
  /**
   * Called when the dialog asks to close; requests to open are ignored, since the parent owns the
   * open flag.
   */
  onClose: () => void;
}

/** Sheets to print and keep beside the keyboard. */
export function DownloadsDialog({ open, onClose }: DownloadsDialogProps) {
  // resources can be null, which is different from an empty list: emptyNote tells the two apart.
  const { resources, loading } = useResourceCatalog(open);
  // Prefixes the ids of the sheet titles. Each button points to its title through
  // aria-describedby, because the buttons all read "Download" and would sound alike.
  const titleId = useId();
  // Holds an id and not a plain flag, so that only the row being saved is disabled and reads
  // "Saving…".
  const [busyId, setBusyId] = useState<string | null>(null);
  const save = async (resource: ResourceSummary) => {
    setBusyId(resource.id);
    // Clearing the mark depends on this call not rejecting. download keeps to that by turning a
    // rejected request into a failed result.
    await download(resource);
    setBusyId(null);
  };
  return (
    <Dialog open={open} onOpenChange={(next) => !next && onClose()}>
      <DialogContent analyticsSheet={AnalyticsSheet.AcademyDownloads} className="max-w-xl">
        <DialogHeader>
          <DialogTitle>Downloads</DialogTitle>
        </DialogHeader>
        {!resources?.length ? (
          <p className="text-muted-foreground text-sm">{emptyNote(resources, loading)}</p>
        ) : (
          <DialogBody className="max-h-[60vh]">
            <ul>
              {resources.map((resource) => (
                <li
                  key={resource.id}
                  className="flex items-center gap-5 border-t py-4 first:border-t-0 first:pt-0 last:pb-0"
                >
                  <div className="min-w-0 flex-1">
                    <p id={`${titleId}-${resource.id}`} className="font-medium text-sm">
                      {resource.title}
                    </p>
                    {resource.description && (
                      <p className="mt-0.5 line-clamp-2 text-muted-foreground text-sm">
                        {resource.description}
                      </p>
                    )}
                    <p className="mt-1 truncate text-muted-foreground text-xs tabular-nums">
                      {resource.fileName} · {formatBytes(resource.sizeBytes)}
                    </p>
                  </div>
                  <Button
                    variant="outline"
                    size="sm"
                    disabled={busyId === resource.id}
                    aria-describedby={`${titleId}-${resource.id}`}
                    analyticsId={AnalyticsControl.AcademyDownloadResource}
                    analyticsValue={resource.id}
                    onClick={() => void save(resource)}
                  >
                    {busyId === resource.id ? "Saving…" : "Download"}
                  </Button>
                </li>
              ))}
            </ul>
          </DialogBody>
        )}
      </DialogContent>
    </Dialog>
  );
}

/**
 * Loading is tested first, because the list may still be null at that point and would be reported
 * as a failure. After that, null means the list could not be loaded and an empty array means there
 * is nothing in it.
 */
function emptyNote(resources: readonly ResourceSummary[] | null, loading: boolean): string {
  if (loading) return "Loading…";
  return resources
    ? "No resources yet. New handbooks and drill packs appear here automatically."
    : "Couldn’t load the downloads. They appear here once you are connected.";
}

/**
 * Resolves whether or not the sheet was saved; the outcome reaches the learner only as a toast.
 */
async function download({ id, fileName }: ResourceSummary): Promise<void> {
  // A rejected call is treated as a network failure, which leaves a single path for errors below.
  const result = await getApi()
    .resources.download({ id })
    .catch((): ResourceDownloadResult => ({ ok: false, code: "network" }));
  if (!result.ok) {
    // The fallback looks needless to the type checker, but a code outside the type can still
    // arrive at run time. Such a code, "later" for example, gets the network message instead of an
    // empty toast.
    toast.error(FAILURE_MESSAGE[result.code] ?? FAILURE_MESSAGE.network);
    return;
  }
  // Names the file as the catalog does. The button in the toast asks for the folder by id and does
  // not wait for the answer.
  toast.success(`Saved ${fileName} to Downloads`, {
    action: { label: "Show in folder", onClick: () => void getApi().resources.reveal({ id }) },
  });
}
