import { useTheme } from "@quillfield/design-system";
import { PartialPreferences } from "@quillfield/validators/preferences";
import { useCallback, useEffect, useRef } from "react";
import { getApi } from "./bridge";
import { createAnswerGuard } from "./create-answer-guard";
import { usePreferences } from "./use-preferences";
import { useSession } from "./use-session";

/** Brings the account's preferences in: all of them when somebody signs in, then every change. */
export function PreferenceSync() {
  const theme = useTheme();
  const latestTheme = useRef(theme);
  latestTheme.current = theme;
  const userId = useSession(({ user }) => user?.id);

  const applyPatch = useCallback((raw: unknown) => {
    const parsed = PartialPreferences.safeParse(raw);
    if (!parsed.success) return;
    const { theme, mode, ...others } = parsed.data;
    latestTheme.current.adopt({ theme, mode });
    usePreferences.getState().applyServer(others);
  }, []);

  useEffect(() => getApi().app.onPreferencesUpdated(applyPatch), [applyPatch]);

  useEffect(() => {
    if (userId === undefined) return;
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    getApi()
      .app.preferences()
      .then((preferences) => {
        if (isCurrent() && preferences) applyPatch(preferences);
      })
      .catch(() => {});
    // One user's preferences must not end up in the next one's account.
    return answers.drop;
  }, [userId, applyPatch]);

  return null;
}
