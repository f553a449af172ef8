/*
 * Wraps a set of customText calls as a port and asks getCalls anew for each operation. As this
 * happens inside the try, a getter that throws is handled like a rejected call.
 */
import { SavedCustomText } from "@quillfield/validators/custom-texts";
import type { Api } from "@quillfield/validators/ipc";
import type { CustomTextPort } from "../ports/typing-ports";

/** The saved texts behind the bridge's calls. A failed call reads as nothing saved or removed. */
export function createCustomTextPort(getCalls: () => Api["customText"]): CustomTextPort {
  return {
    async list() {
      try {
        const rows: unknown = await getCalls().list();
        if (!Array.isArray(rows)) return [];
        // Rows are checked one by one, so a malformed one costs no other.
        return rows.flatMap((row) => SavedCustomText.safeParse(row).data ?? []);
      } catch {
        return [];
      }
    },
    async remember(text) {
      try {
        await getCalls().remember({ text });
      } catch {}
    },
    async remove(id) {
      try {
        // Any answer but a literal true counts as not removed.
        return (await getCalls().delete({ id })) === true;
      } catch {
        return false;
      }
    },
  };
}
