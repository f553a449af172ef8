import { BADGE_CATALOG, badgeIdsInCategory } from "@quillfield/badges/catalog";
import {
  type BoardBadge,
  CompetitionsScreen,
  GlobalLeaderboardScreen,
} from "@quillfield/leaderboard-ui";

export { useCompetitions } from "@quillfield/leaderboard-ui";

/** The first steps, for somebody who has hardly competed yet. */
const BADGES: readonly BoardBadge[] = badgeIdsInCategory("competition")
  .slice(0, 5)
  .map((id) => ({ id, ...BADGE_CATALOG[id] }));

/** Hand the screens the badges that they hold out. */
export const Competitions = () => <CompetitionsScreen badges={BADGES} />;
export const GlobalLeaderboard = () => <GlobalLeaderboardScreen badges={BADGES} />;
