import { getApi, useUi } from "@quillfield/app-state";
import type { LibraryTextInput } from "@quillfield/validators/library";
import { useLibrary } from "./use-library";

/** Starts a run of the text at once. The library hears of it meanwhile. */
export function startText(text: LibraryTextInput, body: string): void {
  getApi()
    .library.recordOpened(text)
    .catch(() => false)
    .then(useLibrary.getState().refreshRecent);
  useUi
    .getState()
    .openTyping({ mode: "custom", customText: body }, { autoStart: true, locked: true });
}
