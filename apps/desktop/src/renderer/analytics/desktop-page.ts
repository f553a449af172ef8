import { AnalyticsPage } from "@quillfield/analytics";
import { type ScreenId, type SessionState, useSession, useUi } from "@quillfield/app-state";

const DESKTOP_PAGES: Readonly<Record<ScreenId, AnalyticsPage>> = {
  dashboard: AnalyticsPage.Dashboard,
  replays: AnalyticsPage.Replays,
  "replay-viewer": AnalyticsPage.ReplayDetail,
  games: AnalyticsPage.Games,
  library: AnalyticsPage.Library,
  academy: AnalyticsPage.Academy,
  roadmap: AnalyticsPage.Roadmap,
  "roadmap-history": AnalyticsPage.RoadmapHistory,
  competitions: AnalyticsPage.Competitions,
  throwdowns: AnalyticsPage.Throwdowns,
  badges: AnalyticsPage.Badges,
  leaderboard: AnalyticsPage.Leaderboard,
  help: AnalyticsPage.Help,
  "help-doc": AnalyticsPage.HelpDoc,
};

/** The page that the window shows; null until it is known whether anybody is signed in. */
export function desktopPageFor(
  phase: SessionState["phase"],
  screen: ScreenId,
): AnalyticsPage | null {
  if (phase === "loading") return null;
  return phase === "signed-in" ? DESKTOP_PAGES[screen] : AnalyticsPage.SignIn;
}

export const readDesktopPage = () =>
  desktopPageFor(useSession.getState().phase, useUi.getState().activeScreen);
