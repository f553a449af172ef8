import type { ScreenId } from "@quillfield/app-state";
import type { IconName } from "@quillfield/design-system";
import type { FeatureFlagSnapshot } from "@quillfield/feature-flags";

interface NavItem {
  id: ScreenId;
  label: string;
  icon: IconName;
  /** Screens without an item of their own, which light this one. */
  alsoActiveOn?: readonly ScreenId[];
}

export interface NavSection {
  label: string;
  items: readonly NavItem[];
}

export const NAV_SECTIONS: readonly NavSection[] = [
  {
    label: "Overview",
    items: [
      { id: "dashboard", label: "Dashboard", icon: "layoutDashboard" },
      { id: "replays", label: "Replays", icon: "play", alsoActiveOn: ["replay-viewer"] },
      { id: "badges", label: "Badges", icon: "award" },
    ],
  },
  {
    label: "Practice",
    items: [
      { id: "games", label: "Games", icon: "speed" },
      { id: "library", label: "Library", icon: "view" },
      { id: "academy", label: "Academy", icon: "academy" },
      { id: "roadmap", label: "Roadmap", icon: "roadmap", alsoActiveOn: ["roadmap-history"] },
    ],
  },
  {
    label: "Community",
    items: [
      { id: "competitions", label: "Compete", icon: "trophy" },
      { id: "leaderboard", label: "Global Leaderboard", icon: "globe" },
    ],
  },
  {
    label: "Challenges",
    items: [{ id: "throwdowns", label: "Leagues & Throwdowns", icon: "target" }],
  },
  {
    label: "Support",
    items: [{ id: "help", label: "Help", icon: "help", alsoActiveOn: ["help-doc"] }],
  },
];

const NAV_ITEMS = NAV_SECTIONS.flatMap(({ items }) => items);

/** The sections with what the flags and the built screens allow; none is left empty. */
export function visibleNavSections(
  sections: readonly NavSection[],
  flags: Pick<FeatureFlagSnapshot, "isGamesAvailable">,
  isBuilt: (screen: ScreenId) => boolean,
): readonly NavSection[] {
  const isOffered = ({ id }: NavItem) => isBuilt(id) && (id !== "games" || flags.isGamesAvailable);
  return sections
    .map((section) => ({ ...section, items: section.items.filter(isOffered) }))
    .filter(({ items }) => items.length > 0);
}

export const isItemActive = ({ id, alsoActiveOn }: NavItem, screen: ScreenId): boolean =>
  id === screen || (alsoActiveOn?.includes(screen) ?? false);

export const screenTitle = (screen: ScreenId): string =>
  NAV_ITEMS.find((item) => isItemActive(item, screen))?.label ?? "Dashboard";
