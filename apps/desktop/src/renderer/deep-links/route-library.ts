import { getApi, useUi } from "@quillfield/app-state";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";
import type { LibraryTarget } from "./deep-link-targets";

export const LIBRARY_UNAVAILABLE =
  "That passage isn't available — it may have been retired since the link was made.";

/** Practises the text, in the link's language where it is offered. */
export async function routeLibrary(
  target: LibraryTarget,
  link: { groupId: string; language: string | null },
  signal: CancelSignal = NEVER_CANCELLED,
): Promise<void> {
  target.setNotice(null);
  useUi.getState().setActiveScreen("library");
  const groups = await getApi()
    .library.list()
    .catch(() => []);
  if (signal.cancelled) return;
  const group = groups.find(({ id }) => id === link.groupId);
  if (!group) {
    target.setNotice({ message: LIBRARY_UNAVAILABLE });
    return;
  }
  const language =
    group.languages.find((code) => code === link.language) ?? group.languages[0] ?? "en";
  await target.practiceText(group.id, language);
}
