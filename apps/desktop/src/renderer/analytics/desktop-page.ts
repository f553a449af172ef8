import { AnalyticsPage } from "@quillfield/analytics";
import { type ScreenId, type SessionState, useSession, useUi } from "@quillfield/app-state";
import { SCREENS } from "../shell/screens";

/** The page that the window shows; null until it is known whether anybody is signed in. */
export function desktopPageFor(
  phase: SessionState["phase"],
  screen: ScreenId,
): AnalyticsPage | null {
  if (phase === "loading") return null;
  return phase === "signed-in" ? SCREENS[screen].page : AnalyticsPage.SignIn;
}

export const readDesktopPage = () =>
  desktopPageFor(useSession.getState().phase, useUi.getState().activeScreen);
