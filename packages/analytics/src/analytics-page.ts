/**
 * Lists the page ids that events may name, and derives their type from the values so that both
 * stay in step.
 */
export const AnalyticsPage = {
  SignIn: "sign_in",
  Dashboard: "dashboard",
  Replays: "replays",
  ReplayDetail: "replay_detail",
  Competitions: "competitions",
  Throwdowns: "throwdowns",
  Badges: "badges",
  Leaderboard: "leaderboard",
  Library: "library",
  Roadmap: "roadmap",
  RoadmapHistory: "roadmap_history",
  Help: "help",
  HelpDoc: "help_doc",
  Games: "games",
  Academy: "academy",
} as const;

export type AnalyticsPage = (typeof AnalyticsPage)[keyof typeof AnalyticsPage];
