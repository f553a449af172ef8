import type { ScreenId } from "@quillfield/app-state";
import type { IconName } from "@quillfield/design-system";
import type { DashboardSummaryResult } from "@quillfield/validators/dashboard";
import { countOf } from "@quillfield/validators/text";
import type { Surface } from "../cards/surfaces";

interface Tile {
  title: string;
  surface: Surface;
  icon: IconName;
  screen: ScreenId;
  caption: (summary: DashboardSummaryResult) => string;
}

const openCount = (events: readonly unknown[] | null, unknown: string): string => {
  if (!events) return unknown;
  return events.length === 0 ? "None right now" : `${events.length} open`;
};

export const EXPLORE_TILES: readonly Tile[] = [
  {
    title: "Library",
    surface: "library",
    icon: "view",
    screen: "library",
    caption: ({ libraryCount }) =>
      libraryCount === null ? "Browse passages" : countOf(libraryCount, "passage"),
  },
  {
    title: "Games",
    surface: "games",
    icon: "speed",
    screen: "games",
    caption: ({ gameCount }) => (gameCount === null ? "Typing games" : `${gameCount} to play`),
  },
  {
    title: "Badges",
    surface: "badges",
    icon: "award",
    screen: "badges",
    caption: ({ badgeCount }) => (badgeCount === null ? "Your collection" : `${badgeCount} earned`),
  },
  {
    title: "Compete",
    surface: "compete",
    icon: "trophy",
    screen: "competitions",
    caption: ({ competitions }) => openCount(competitions, "Open competitions"),
  },
  {
    title: "Throwdowns",
    surface: "throwdowns",
    icon: "target",
    screen: "throwdowns",
    caption: ({ throwdowns }) => openCount(throwdowns, "Head-to-head races"),
  },
];
