import { AnalyticsPage } from "@quillfield/analytics";
import type { ScreenId } from "@quillfield/app-state";
import type { IconName } from "@quillfield/design-system";
import type { FeatureFlagSnapshot, FlagKey } from "@quillfield/feature-flags";
import { type ComponentType, lazy } from "react";

/** What the shell tells the screen that it shows. */
export interface ScreenProps {
  /** Whether another screen is there to lead to. */
  isOffered: (screen: ScreenId) => boolean;
}

export interface ScreenRecord {
  /** Loaded when the screen is first shown. */
  Content: ComponentType<ScreenProps>;
  page: AnalyticsPage;
  /** The screen's row in the rail; its label is also the page's title. */
  rail?: { section: string; label: string; icon: IconName };
  /** The screen whose row and title a screen without its own takes. */
  parent?: ScreenId;
  /** Leads from a view within the screen back to its first one. */
  toStart?: () => Promise<void>;
  /** While this flag is off, the screen can't be reached. */
  flag?: FlagKey;
  /** "bleed" for a screen whose backdrop spans the pane. */
  width?: "bleed";
}

const replays = () => import("@quillfield/replay-ui");
const academy = () => import("@quillfield/academy");
const competitions = () => import("../competitions/competitions");
const roadmap = () => import("@quillfield/roadmap-ui");

/** Every screen of the shell, in the order of the rail. */
export const SCREENS: Readonly<Record<ScreenId, ScreenRecord>> = {
  dashboard: {
    Content: lazy(async () => ({ default: (await import("../dashboard/dashboard")).Dashboard })),
    page: AnalyticsPage.Dashboard,
    rail: { section: "Overview", label: "Dashboard", icon: "layoutDashboard" },
  },
  replays: {
    Content: lazy(async () => ({ default: (await replays()).ReplaysScreen })),
    page: AnalyticsPage.Replays,
    rail: { section: "Overview", label: "Replays", icon: "play" },
  },
  "replay-viewer": {
    Content: lazy(async () => ({ default: (await replays()).ReplayViewerScreen })),
    page: AnalyticsPage.ReplayDetail,
    parent: "replays",
  },
  badges: {
    Content: lazy(async () => ({ default: (await import("@quillfield/badges-ui")).BadgesScreen })),
    page: AnalyticsPage.Badges,
    rail: { section: "Overview", label: "Badges", icon: "award" },
  },
  games: {
    Content: lazy(async () => ({ default: (await import("@quillfield/games")).GamesScreen })),
    page: AnalyticsPage.Games,
    rail: { section: "Practice", label: "Games", icon: "speed" },
    flag: "isGamesAvailable",
    width: "bleed",
  },
  library: {
    Content: lazy(async () => ({
      default: (await import("@quillfield/library-ui")).LibraryScreen,
    })),
    page: AnalyticsPage.Library,
    rail: { section: "Practice", label: "Library", icon: "view" },
  },
  academy: {
    Content: lazy(async () => ({ default: (await academy()).AcademyScreen })),
    page: AnalyticsPage.Academy,
    rail: { section: "Practice", label: "Academy", icon: "academy" },
    toStart: async () => (await academy()).useAcademy.getState().openDashboard(),
  },
  roadmap: {
    Content: lazy(async () => ({ default: (await roadmap()).RoadmapScreen })),
    page: AnalyticsPage.Roadmap,
    rail: { section: "Practice", label: "Roadmap", icon: "roadmap" },
  },
  "roadmap-history": {
    Content: lazy(async () => ({ default: (await roadmap()).RoadmapHistoryScreen })),
    page: AnalyticsPage.RoadmapHistory,
    parent: "roadmap",
  },
  competitions: {
    Content: lazy(async () => ({ default: (await competitions()).Competitions })),
    page: AnalyticsPage.Competitions,
    rail: { section: "Community", label: "Compete", icon: "trophy" },
    toStart: async () => (await competitions()).useCompetitions.getState().closeDetail(),
  },
  leaderboard: {
    Content: lazy(async () => ({ default: (await competitions()).GlobalLeaderboard })),
    page: AnalyticsPage.Leaderboard,
    rail: { section: "Community", label: "Global Leaderboard", icon: "globe" },
  },
  throwdowns: {
    Content: lazy(async () => ({
      default: (await import("../throwdowns/throwdowns")).Throwdowns,
    })),
    page: AnalyticsPage.Throwdowns,
    rail: { section: "Challenges", label: "Leagues & Throwdowns", icon: "target" },
  },
  help: {
    Content: lazy(async () => ({ default: (await import("@quillfield/help")).HelpScreen })),
    page: AnalyticsPage.Help,
    rail: { section: "Support", label: "Help", icon: "help" },
  },
  "help-doc": {
    Content: lazy(async () => ({
      default: (await import("@quillfield/help/reader")).HelpDocScreen,
    })),
    page: AnalyticsPage.HelpDoc,
    parent: "help",
  },
};

/** Whether the flags allow a screen. */
export const isOffered = ({ flag }: ScreenRecord, flags: FeatureFlagSnapshot): boolean =>
  !flag || flags[flag];

/** The screen whose row in the rail is lit. */
export const railScreen = (screen: ScreenId): ScreenId => SCREENS[screen].parent ?? screen;

export const screenTitle = (screen: ScreenId): string =>
  SCREENS[railScreen(screen)].rail?.label ?? "Dashboard";
