import { useTheme } from "@quillfield/design-system";
import { PartialPreferences } from "@quillfield/validators/preferences";
import { useCallback, useEffect, useRef } from "react";
import { getApi } from "./bridge";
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
    const current = latestTheme.current;
    // An equal value must not reach the setter, which sends what it gets to the account.
    if (theme !== undefined && theme !== current.theme) current.setTheme(theme);
    if (mode !== undefined && mode !== current.mode) current.setMode(mode);
    usePreferences.getState().applyServer(others);
  }, []);

  useEffect(() => getApi().app.onPreferencesUpdated(applyPatch), [applyPatch]);

  useEffect(() => {
    if (userId === undefined) return;
    let current = true;
    getApi()
      .app.preferences()
      .then((preferences) => {
        if (current && preferences) applyPatch(preferences);
      })
      .catch(() => {});
    return () => {
      // One user's preferences must not end up in the next one's account.
      current = false;
    };
  }, [userId, applyPatch]);

  return null;
}
