import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import { loadFailure } from "./load-failure";
import { startText } from "./start-text";
import { useLibrary } from "./use-library";

/** Loads a text and starts a run of it. Answers false, with a notice, when it can't be had. */
export async function practiceLibraryText(groupId: string, language: string): Promise<boolean> {
  const { setNotice } = useLibrary.getState();
  setNotice(null);
  const text = await getApi()
    .library.getText({ groupId, language })
    .catch(() => ({ ok: false, code: "network" }) as const);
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
