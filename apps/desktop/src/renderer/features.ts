import { lazy } from "react";
import type { Feature } from "./feature";
import { OnboardingGate } from "./onboarding/onboarding-gate";
import { untilIdle } from "./until-idle";

/**
 * Every feature that adds to the window more than its screens, overlays and links.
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
    name: "competitions",
    Background: lazy(async () => {
      await untilIdle();
      return { default: (await import("@quillfield/leaderboard-ui/refused-runs")).RefusedRuns };
    }),
  },
  {
    name: "help",
    Background: lazy(async () => ({
      default: (await import("@quillfield/help/bridges")).HelpBridges,
    })),
  },
  {
    name: "throwdowns",
    Background: lazy(async () => ({
      default: (await import("./throwdowns/race-follower")).RaceFollower,
    })),
    notices: {
      throwdown_starting: {
        linkOf: ({ action }) =>
          action?.kind === "open_throwdown"
            ? { kind: "throwdown", throwdownId: action.throwdownId }
            : null,
        isInView: async ({ action }) =>
          action?.kind === "open_throwdown" &&
          (await import("./throwdowns/race-follower")).isRaceInView(action.throwdownId),
      },
    },
  },
  {
    name: "roadmap",
    Background: lazy(async () => {
      await untilIdle();
      return { default: (await import("@quillfield/roadmap-ui")).RoadmapBackground };
    }),
  },
  {
    name: "games",
    settings: {
      previewGameMusic: async (music) =>
        (await import("@quillfield/games/music")).previewGameMusic(music),
    },
  },
];
