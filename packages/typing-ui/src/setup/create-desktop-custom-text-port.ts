/*
 * Lists, saves and deletes custom texts through the app's API without letting an error reach the
 * caller. Listing gives null on failure, which keeps it apart from an empty list, while a failed
 * save passes silently.
 */
import { getApi } from "@quillfield/app-state";
import { SavedCustomText } from "@quillfield/validators/custom-texts";
import type { CustomTextPort } from "../ports/typing-ports";

/** The texts saved on this machine. */
export function createDesktopCustomTextPort(): CustomTextPort {
  return {
    async list() {
      try {
        const rows: unknown = await getApi().customText.list();
        if (!Array.isArray(rows)) return null;
        // A row that doesn't fit the schema is dropped and the others stay.
        return rows.flatMap((row) => SavedCustomText.safeParse(row).data ?? []);
      } catch {
        return null;
      }
    },
    async remember(text) {
      try {
        await getApi().customText.remember({ text });
      } catch {}
    },
    async remove(id) {
      try {
        return (await getApi().customText.delete({ id })) === true;
      } catch {
        return false;
      }
    },
  };
}
