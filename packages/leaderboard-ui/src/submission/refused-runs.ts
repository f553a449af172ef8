/*
 * Renders nothing, and shows a toast for each refused run: once when mounted, and again when the
 * API signals more. A toast stays until it is dismissed.
 */
import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import { useEffect } from "react";
import { submissionError } from "./submission-errors";

const day = new Intl.DateTimeFormat("en", { day: "numeric", month: "long" });

/** Tells of runs that were to be submitted by themselves, and that their competition refused. */
export function RefusedRuns(): null {
  useEffect(() => {
    // A failed read is passed over in silence; the next signal or mounting reads again.
    const tell = () => void tellRefused().catch(() => {});
    tell();
    return getApi().competition.onRefused(tell);
  }, []);
  return null;
}

async function tellRefused(): Promise<void> {
  for (const { endedAt, code } of await getApi().competition.takeRefused()) {
    toast.error(`Your competition run of ${day.format(endedAt)} doesn’t count.`, {
      description: submissionError(code),
      duration: Number.POSITIVE_INFINITY,
    });
  }
}
