import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi, useUi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import { loadFailure } from "./load-failure";
import { startText } from "./start-text";
import { useLibrary } from "./use-library";

/** The text asked for last. Asked for twice, its first answer will do. */
let wanted = "";

/**
 * Loads a text and starts a run of it. Answers false when it started none: with a notice when the
 * text can't be had, without one when the user has gone on to something else meanwhile.
 */
export async function practiceLibraryText(groupId: string, language: string): Promise<boolean> {
  const { setNotice } = useLibrary.getState();
  setNotice(null);
  const asked = `${groupId} ${language}`;
  wanted = asked;
  const wasTyping = useUi.getState().typingOpen;
  const text = await getApi()
    .library.getText({ groupId, language })
    .catch(() => ({ ok: false, code: "network" }) as const);
  // A run begun while a slow service was asked would be lost to this one.
  const isTyping = !wasTyping && useUi.getState().typingOpen;
  if (asked !== wanted || isTyping) return false;
  if (!text.ok) {
    setNotice({ message: loadFailure(text.code) });
    return false;
  }
  analytics.track(AnalyticsEvent.LibraryTextOpened, { textId: groupId });
  if (text.specialCharacters.length > 0) {
    toast.info(
      `Uses accented characters: ${text.specialCharacters.join(" ")}. Type them with your keyboard's accent input — dead keys, AltGr, or a matching layout.`,
    );
  }
  startText({ groupId, language }, text.body);
  return true;
}
