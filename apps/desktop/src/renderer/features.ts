import { lazy } from "react";
import type { Feature } from "./feature";
import { OnboardingGate } from "./onboarding/onboarding-gate";

const roadmap = () => import("@quillfield/roadmap-ui");

/** For what may come after the first screen has. */
const untilIdle = () =>
  new Promise<void>((resolve) => {
    requestIdleCallback(() => resolve());
  });

/**
 * Every feature that adds to the window more than its screens, in the order of their overlays.
 * Loaded before the first screen: name a feature's modules by `import()` alone, but for a gate,
 * which the first screen waits for.
 */
export const FEATURES: readonly Feature[] = [
  {
    name: "onboarding",
    Gate: OnboardingGate,
    settings: { osNotifications: true, developerTools: true },
  },
  {
    name: "badges",
    Background: lazy(async () => ({
      default: (await import("./notices/badge-notices")).BadgeNotices,
    })),
  },
  {
    name: "help",
    Background: lazy(async () => ({
      default: (await import("@quillfield/help/bridges")).HelpBridges,
    })),
  },
  {
    name: "library",
    linkTargets: {
      library: async () => {
        const { practiceLibraryText, useLibrary } = await import("@quillfield/library-ui");
        return {
          setNotice: useLibrary.getState().setNotice,
          practiceText: practiceLibraryText,
        };
      },
    },
  },
  {
    name: "competitions",
    linkTargets: {
      competition: async () => {
        const { useCompetitions } = await import("@quillfield/leaderboard-ui");
        return { ...useCompetitions.getState(), current: () => useCompetitions.getState().current };
      },
    },
  },
  {
    name: "throwdowns",
    Background: lazy(async () => ({
      default: (await import("./throwdowns/race-follower")).RaceFollower,
    })),
    linkTargets: {
      throwdown: async () => (await import("./throwdowns/race-follower")).raceTarget,
    },
    noticeLinks: {
      throwdown_starting: ({ action }) =>
        action?.kind === "open_throwdown"
          ? { kind: "throwdown", throwdownId: action.throwdownId }
          : null,
    },
    isInView: async ({ action }) =>
      action?.kind === "open_throwdown" &&
      (await import("./throwdowns/race-follower")).isRaceInView(action.throwdownId),
    overlays: [
      {
        id: "race",
        name: "The race",
        Content: lazy(async () => ({
          default: (await import("./throwdowns/race-overlay")).ThrowdownRaceOverlay,
        })),
        close: async () => (await import("./throwdowns/race-follower")).leaveTrack(),
      },
    ],
  },
  {
    name: "academy",
    overlays: [
      {
        id: "academy-practice",
        name: "Practice",
        Content: lazy(async () => ({
          default: (await import("@quillfield/academy")).AcademyPracticeOverlay,
        })),
        close: async () =>
          (await import("@quillfield/academy")).useAcademyPractice.getState().close(),
      },
    ],
  },
  {
    name: "roadmap",
    Background: lazy(async () => {
      await untilIdle();
      return { default: (await roadmap()).RoadmapBackground };
    }),
    overlays: [
      {
        id: "assessment",
        name: "Assessment",
        Content: lazy(async () => ({ default: (await roadmap()).RoadmapAssessmentOverlay })),
        close: async () => (await roadmap()).useRoadmap.getState().close(),
      },
      {
        id: "drill",
        name: "Practice",
        Content: lazy(async () => ({ default: (await roadmap()).DrillPracticeOverlay })),
        close: async () => (await roadmap()).closeDrillPractice(),
      },
    ],
    linkTargets: { roadmap: async () => (await roadmap()).roadmapLinks },
  },
  {
    name: "games",
    settings: {
      previewGameMusic: async (music) =>
        (await import("@quillfield/games/music")).previewGameMusic(music),
    },
  },
];
