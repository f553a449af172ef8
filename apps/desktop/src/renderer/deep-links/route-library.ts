import { getApi, useUi } from "@quillfield/app-state";
import type { CancelSignal } from "./cancel-signal";

export const LIBRARY_UNAVAILABLE =
  "That passage isn't available — it may have been retired since the link was made.";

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
    .catch(() => []);
  if (signal.cancelled) return;
  const group = groups.find(({ id }) => id === link.groupId);
  if (!group) {
    setNotice({ message: LIBRARY_UNAVAILABLE });
    return;
  }
  const language =
    group.languages.find((code) => code === link.language) ?? group.languages[0] ?? "en";
  await practiceLibraryText(group.id, language);
}
