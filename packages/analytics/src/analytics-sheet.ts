/** The stable ids of dialogs, popovers and whole-window surfaces that are shown over a page. */
export const AnalyticsSheet = {
  AcademyDownloads: "academy_downloads",
  AcademyPractice: "academy_practice",
  CompetitionsBoardFull: "competitions_board_full",
  GamesPlay: "games_play",
  LeaguesThrowdownsConfirmDeleteLeague: "leagues_throwdowns_confirm_delete_league",
  LeaguesThrowdownsConfirmDeleteThrowdown: "leagues_throwdowns_confirm_delete_throwdown",
  LeaguesThrowdownsEditLeagueDialog: "leagues_throwdowns_edit_league_dialog",
  LeaguesThrowdownsEditThrowdownDialog: "leagues_throwdowns_edit_throwdown_dialog",
  LeaguesThrowdownsJoinThrowdown: "leagues_throwdowns_join_throwdown",
  LeaguesThrowdownsLeaderboardFull: "leagues_throwdowns_leaderboard_full",
  LeaguesThrowdownsLeagueFull: "leagues_throwdowns_league_full",
  LeaguesThrowdownsNewLeagueDialog: "leagues_throwdowns_new_league_dialog",
  LeaguesThrowdownsNewThrowdownDialog: "leagues_throwdowns_new_throwdown_dialog",
  LibraryPicker: "library_picker",
  Notifications: "notifications",
  RankReveal: "rank_reveal",
  ReplayComparePicker: "replay_compare_picker",
  RoadmapAssessment: "roadmap_assessment",
  RoadmapDrill: "roadmap_drill",
  Settings: "settings",
  ThrowdownConfirmLeaveRaceDialog: "throwdown_confirm_leave_race_dialog",
  ThrowdownConfirmEndRaceDialog: "throwdown_confirm_end_race_dialog",
  ThrowdownRace: "throwdown_race",
  TypingSession: "typing_session",
  AnalyticsConsent: "analytics_consent",
  OnboardingWelcome: "onboarding_welcome",
  OnboardingKeyboardGoal: "onboarding_keyboard_goal",
  OnboardingNotifications: "onboarding_notifications",
  OnboardingWarmUp: "onboarding_warm_up",
  SidebarMobile: "sidebar_mobile",
  ProfileMismatch: "profile_mismatch",
  DesktopLaunch: "desktop_launch",
  FeatureFlagDialog: "feature_flag_dialog",
  LibraryAdminCategories: "library_admin_categories",
  LibraryAdminTextEdit: "library_admin_text_edit",
  OrgMembersInvite: "org_members_invite",
  SettingsAccountDeleteAccount: "settings_account_delete_account",
} as const;

/**
 * Derived from the values, so a new entry is accepted by the type and by the check below without
 * another edit. Renaming a key changes nothing in the reported events, but renaming a value
 * changes the id that they carry.
 */
export type AnalyticsSheet = (typeof AnalyticsSheet)[keyof typeof AnalyticsSheet];

/**
 * Holds the values and not the keys: "rank_reveal" is in it, "RankReveal" is not. It is typed as a
 * set of plain strings because `has` on a set of the ids would refuse an arbitrary text.
 */
const SHEET_IDS: ReadonlySet<string> = new Set(Object.values(AnalyticsSheet));

/**
 * Narrows an id of unknown origin to the type, so that it can be passed to `sheet`. Null,
 * undefined and unlisted texts give false, and the match is exact: "settings" passes, "Settings"
 * does not.
 */
export const isKnownSheet = (id: string | null | undefined): id is AnalyticsSheet =>
  id != null && SHEET_IDS.has(id);
