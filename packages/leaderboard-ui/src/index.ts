export type { BoardBadge } from "./boards/standing-rail";
export { useCompetitions } from "./competitions/use-competitions";
export { CompetitionsScreen } from "./screen/competitions-screen";
export { GlobalLeaderboardScreen } from "./screen/global-leaderboard-screen";
export { submitCompetitionRun } from "./submission/submit-competition-run";
export { useCompetitionSubmit } from "./submission/use-competition-submit";
