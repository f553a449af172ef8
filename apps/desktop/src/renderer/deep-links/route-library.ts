import { getApi, useUi } from "@quillfield/app-state";
import type { CancelSignal } from "./cancel-signal";

export const LIBRARY_UNAVAILABLE =
  "That passage isn't available — it may have been retired since the link was made.";

export const LIBRARY_UNREAD =
  "Couldn't load that passage. Check your connection and open the link again.";

/** Practises the text, in the link's language where it is offered. */
export async function routeLibrary(
  link: { groupId: string; language: string | null },
  signal: CancelSignal,
): Promise<void> {
  const { practiceLibraryText, useLibrary } = await import("@quillfield/library-ui");
  if (signal.cancelled) return;
  const { setNotice } = useLibrary.getState();
  setNotice(null);
  useUi.getState().setActiveScreen("library");
  const groups = await getApi()
    .library.list()
    .catch(() => null);
  if (signal.cancelled) return;
  const group = groups?.find(({ id }) => id === link.groupId);
  if (!group) {
    setNotice({ message: groups ? LIBRARY_UNAVAILABLE : LIBRARY_UNREAD });
    return;
  }
  const language =
    group.languages.find((code) => code === link.language) ?? group.languages[0] ?? "en";
  await practiceLibraryText(group.id, language);
}
