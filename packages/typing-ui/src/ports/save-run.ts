/*
 * Sends a run to the desktop API and turns the outcome into a notice. A refused save answers
 * false, a failed one shows its notice and rejects, and a run that lost nothing but its keystrokes
 * still counts as saved.
 */
import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import { FILED_WITHOUT_LOG, type SessionSaveInput } from "@quillfield/validators/sessions";

/** As the file system and the database say it. */
const DISK_FULL = /ENOSPC|disk is full/;

/** Files a run, and tells the user what of it couldn't be kept. */
export async function saveRun(input: SessionSaveInput): Promise<boolean> {
  try {
    const isSaved = await getApi().session.save(input);
    if (!isSaved) tellUnsaved();
    return isSaved;
  } catch (error) {
    const reason = String(error);
    const isDiskFull = DISK_FULL.test(reason);
    // The marker in the message is the sole sign that the run itself was stored; without it the
    // error goes on to the caller.
    if (!reason.includes(FILED_WITHOUT_LOG)) {
      tellUnsaved(isDiskFull);
      throw error;
    }
    console.error("[typing] keystrokes not saved", error);
    toast.error(
      `This run is saved without its keystrokes${isDiskFull ? ": the disk is full" : ""}.`,
      {
        description: "It counts like any other, but it can't be replayed.",
      },
    );
    return true;
  }
}

function tellUnsaved(isDiskFull = false): void {
  toast.error(`This run couldn't be saved${isDiskFull ? ": the disk is full" : ""}.`, {
    description:
      "Its results stay on screen until you leave them, but it won't be in your replays.",
  });
}
