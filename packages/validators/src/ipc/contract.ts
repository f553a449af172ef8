// Types only: the bridge script takes this table, and the schemas would come along.
import type {
  AcademyAttemptSummary,
  AcademyDashboardResult,
  AcademyLessonInput,
  AcademyProgressResult,
  AcademyRecordAttemptInput,
  AcademyRecordChapterInput,
  AcademyRecordResumeInput,
  AcademyRecordTheoryInput,
} from "../academy";
import type { LastKnownProfiles, MeResult, SetActiveOrganizationInput } from "../account";
import type { AdSnapshot } from "../ads";
import type {
  AnalyticsConsentState,
  AnalyticsConsentValue,
  DebugAnalyticsEntry,
  DebugAnalyticsRecord,
  Ga4EventPayload,
  SetAnalyticsConsentInput,
} from "../analytics";
import type { MyBadgesResponse } from "../badges";
import type {
  CompetitionCurrentResponse,
  CompetitionLeaderboardInput,
  CompetitionLeaderboardResponse,
  CompetitionOverallInput,
  CompetitionSubmitInput,
  CompetitionSubmitResult,
  CompetitionTextInput,
  CompetitionTextResponse,
  RefusedRun,
} from "../competitions";
import type { CustomTextIdInput, CustomTextRememberInput, SavedCustomText } from "../custom-texts";
import type { DashboardSummaryResult } from "../dashboard";
import type { DeepLinkRoute } from "../deep-links";
import type { RendererConfig } from "../environment";
import type { FeatureFlagValues } from "../feature-flags";
import type {
  GameDownloadInput,
  GameDownloadResult,
  GameIdInput,
  GameLeaderboardInput,
  GameListResult,
  GameSaveDataInput,
  GameSaveDataResult,
  GameSaveRunInput,
  GameSaveRunResult,
  GameSubmitScoreInput,
  GameSubmitScoreResult,
  InstalledGame,
} from "../game-calls";
import type { GameLeaderboardResponse, GameMyScoreResponse } from "../games";
import type { HelpRecentEntry, HelpRecentMarkInput, HelpVideoRendererSnapshot } from "../help";
import type { Language } from "../languages";
import type {
  LeagueCreateInput,
  LeagueDeleteInput,
  LeagueDetail,
  LeagueDetailInput,
  LeagueFeedInput,
  LeaguePatchInput,
  LeaguesFeedResponse,
} from "../leagues";
import type {
  LibraryRecentEntry,
  LibraryTextInput,
  LibraryTextResult,
  LibraryTextSummary,
} from "../library";
import type { NotificationMarkReadInput, NotificationRow } from "../notifications";
import type {
  NotificationsState,
  NotificationTestResult,
  OnboardingBootstrap,
  OnboardingGoal,
  OnboardingState,
  OnboardingStep,
  OsNotificationClick,
  SetOnboardingGoalInput,
  SetOnboardingStepInput,
} from "../onboarding";
import type { PartialPreferences, PreferencesPatch, PreferencesResult } from "../preferences";
import type { PresenceMessagePayload, PresenceSnapshotResult } from "../presence";
import type { ResourceDownloadResult, ResourceIdInput, ResourceSummary } from "../resources";
import type {
  AssessmentView,
  RoadmapBuildInput,
  RoadmapBuildResult,
  RoadmapCoachDelta,
  RoadmapCoachOpenInput,
  RoadmapCompleteDrillInput,
  RoadmapCompleteDrillResult,
  RoadmapDashboardResult,
  RoadmapHistoryEntry,
  RoadmapPlanResult,
  RoadmapStartInput,
  RoadmapStartResult,
  RoadmapSubmitInput,
  RoadmapSubmitResult,
  RoadmapView,
} from "../roadmap";
import type {
  ReplayListInput,
  ReplayListResult,
  SessionAiReviewInput,
  SessionAiReviewResult,
  SessionGetResult,
  SessionIdInput,
  SessionListInput,
  SessionListResult,
  SessionSaveInput,
  StatsDailyInput,
  StatsDailyResult,
  StatsKeysResult,
} from "../sessions";
import type {
  ThrowdownByCodeInput,
  ThrowdownConnectInput,
  ThrowdownCreateInput,
  ThrowdownCreateResult,
  ThrowdownDeleteInput,
  ThrowdownDetail,
  ThrowdownDetailInput,
  ThrowdownFeedInput,
  ThrowdownJoinInput,
  ThrowdownJoinResult,
  ThrowdownLiveInput,
  ThrowdownPatchInput,
  ThrowdownResultsInput,
  ThrowdownResultsResponse,
  ThrowdownSendInput,
  ThrowdownServerMessage,
  ThrowdownsFeedResponse,
  ThrowdownsLiveResponse,
} from "../throwdowns";
import type { ClipboardWriteInput, FullscreenChangedPayload, SetFullscreenInput } from "../window";
import { call, push, request, signal } from "./channels";
import { toIpcTable } from "./ipc-table";

/** Every channel between the pages and the main process. Adding one is adding an entry here. */
export const contract = {
  config: {
    get: request<RendererConfig>("config:get"),
  },
  app: {
    me: request<MeResult | null>("app:me"),
    /** For the time that the service is away; null when there are none. */
    lastKnownProfiles: request<LastKnownProfiles | null>("app:last-known-profiles"),
    preferences: request<PreferencesResult | null>("app:preferences"),
    preferencesSet: call<PreferencesPatch, boolean>("app:preferences-set"),
    signOut: request<boolean>("app:sign-out"),
    setActiveOrganization: call<
      SetActiveOrganizationInput,
      boolean,
      [organizationId: string | null]
    >("app:set-active-organization", (organizationId) => ({ organizationId })),
    /** The paths of damaged files that were moved out of the way. */
    filesSetAside: request<string[]>("app:files-set-aside"),
    pendingDeepLink: request<DeepLinkRoute | null>("app:pending-deep-link"),
    onPreferencesUpdated: push<PartialPreferences>("app:preferences-updated"),
    onAccountUpdated: signal("app:account-updated"),
    onRoadmapUpdated: signal("app:roadmap-updated"),
    onDeepLink: push<DeepLinkRoute>("app:deep-link"),
  },
  window: {
    setFullscreen: call<SetFullscreenInput, boolean, [fullscreen: boolean]>(
      "window:set-fullscreen",
      (fullscreen) => ({ fullscreen }),
    ),
    isFullscreen: request<boolean>("window:is-fullscreen"),
    onFullscreenChange: push<FullscreenChangedPayload>("app:fullscreen-changed"),
  },
  clipboard: {
    writeText: call<ClipboardWriteInput, boolean, [text: string]>(
      "clipboard:write-text",
      (text) => ({ text }),
    ),
  },
  session: {
    save: call<SessionSaveInput, boolean>("session:save"),
    list: call<SessionListInput, SessionListResult | null, [options?: SessionListInput]>(
      "session:list",
      (options = {}) => options,
    ),
    get: call<SessionIdInput, SessionGetResult | null, [sessionId: string]>(
      "session:get",
      (sessionId) => ({ sessionId }),
    ),
    getLog: call<SessionIdInput, Uint8Array | null, [sessionId: string]>(
      "session:get-log",
      (sessionId) => ({ sessionId }),
    ),
    aiReview: call<SessionAiReviewInput, SessionAiReviewResult>("session:ai-review"),
    requestAiReview: call<SessionAiReviewInput, SessionAiReviewResult>("session:request-ai-review"),
    /** Runs were filed: typed here, or come from the service. */
    onArrived: signal("app:sessions-arrived"),
  },
  replay: {
    list: call<ReplayListInput, ReplayListResult | null>("replay:list"),
  },
  stats: {
    daily: call<StatsDailyInput, StatsDailyResult | null, [input?: StatsDailyInput]>(
      "stats:daily",
      (input = {}) => input,
    ),
    keys: request<StatsKeysResult | null>("stats:keys"),
  },
  game: {
    list: request<GameListResult | null>("game:list"),
    download: call<GameDownloadInput, GameDownloadResult>("game:download"),
    installed: request<InstalledGame[]>("game:installed"),
    closed: call<GameIdInput, void, [gameId: string]>("game:closed", (gameId) => ({ gameId })),
    saveRun: call<GameSaveRunInput, GameSaveRunResult>("game:save-run"),
    leaderboard: call<
      GameLeaderboardInput,
      GameLeaderboardResponse,
      [gameId: string, limit?: number]
    >("game:leaderboard", (gameId, limit) =>
      limit === undefined ? { gameId } : { gameId, limit },
    ),
    submitScore: call<GameSubmitScoreInput, GameSubmitScoreResult>("game:submit-score"),
    myScore: call<GameIdInput, GameMyScoreResponse, [gameId: string]>(
      "game:my-score",
      (gameId) => ({ gameId }),
    ),
    clearScore: call<GameIdInput, { ok: boolean }, [gameId: string]>(
      "game:clear-score",
      (gameId) => ({ gameId }),
    ),
    loadData: call<GameIdInput, GameSaveDataResult, [gameId: string]>(
      "game:load-data",
      (gameId) => ({ gameId }),
    ),
    saveData: call<GameSaveDataInput, GameSaveDataResult, [gameId: string, data: string]>(
      "game:save-data",
      (gameId, data) => ({ gameId, data }),
    ),
  },
  competition: {
    current: request<CompetitionCurrentResponse | null>("competition:current"),
    leaderboard: call<CompetitionLeaderboardInput, CompetitionLeaderboardResponse | null>(
      "competition:leaderboard",
    ),
    overall: call<CompetitionOverallInput, CompetitionLeaderboardResponse | null>(
      "competition:overall",
    ),
    text: call<CompetitionTextInput, CompetitionTextResponse | null>("competition:text"),
    submitScore: call<CompetitionSubmitInput, CompetitionSubmitResult>("competition:submit-score"),
    /** Answers each refused run once. */
    takeRefused: request<RefusedRun[]>("competition:take-refused"),
    onRefused: signal("app:competition-refused"),
  },
  league: {
    feed: call<LeagueFeedInput, LeaguesFeedResponse | null, [input?: LeagueFeedInput]>(
      "league:feed",
      (input = {}) => input,
    ),
    detail: call<LeagueDetailInput, LeagueDetail | null>("league:detail"),
    create: call<LeagueCreateInput, { id: string } | null>("league:create"),
    patch: call<LeaguePatchInput, boolean>("league:patch"),
    delete: call<LeagueDeleteInput, boolean>("league:delete"),
  },
  dashboard: {
    summary: request<DashboardSummaryResult | null>("dashboard:summary"),
  },
  badges: {
    list: request<MyBadgesResponse | null>("badges:list"),
  },
  library: {
    list: request<LibraryTextSummary[] | null>("library:list"),
    getText: call<LibraryTextInput, LibraryTextResult>("library:get-text"),
    recent: request<LibraryRecentEntry[] | null>("library:recent"),
    recordOpened: call<LibraryTextInput, boolean>("library:record-opened"),
  },
  customText: {
    list: request<SavedCustomText[]>("custom-text:list"),
    remember: call<CustomTextRememberInput, SavedCustomText | null>("custom-text:remember"),
    delete: call<CustomTextIdInput, boolean>("custom-text:delete"),
  },
  academy: {
    progress: request<AcademyProgressResult>("academy:progress"),
    recordAttempt: call<AcademyRecordAttemptInput, boolean>("academy:record-attempt"),
    recordTheory: call<AcademyRecordTheoryInput, boolean>("academy:record-theory"),
    recordChapter: call<AcademyRecordChapterInput, boolean>("academy:record-chapter"),
    recordResume: call<AcademyRecordResumeInput, boolean>("academy:record-resume"),
    dashboard: request<AcademyDashboardResult>("academy:dashboard"),
    lessonAttempts: call<AcademyLessonInput, AcademyAttemptSummary[]>("academy:lesson-attempts"),
  },
  resources: {
    list: request<ResourceSummary[] | null>("resources:list"),
    download: call<ResourceIdInput, ResourceDownloadResult>("resources:download"),
    reveal: call<ResourceIdInput, boolean>("resources:reveal"),
  },
  help: {
    recentList: request<HelpRecentEntry[]>("help:recent-list"),
    recentMark: call<HelpRecentMarkInput, boolean>("help:recent-mark"),
    recentClear: request<boolean>("help:recent-clear"),
    videosGet: request<HelpVideoRendererSnapshot>("help:videos-get"),
    videosRefresh: request<boolean>("help:videos-refresh"),
    onVideosUpdated: signal("app:help-videos-updated"),
  },
  roadmap: {
    start: call<RoadmapStartInput, RoadmapStartResult>("roadmap:start"),
    assessment: request<AssessmentView | null>("roadmap:assessment"),
    submit: call<RoadmapSubmitInput, RoadmapSubmitResult>("roadmap:submit"),
    build: call<RoadmapBuildInput, RoadmapBuildResult>("roadmap:build"),
    current: request<RoadmapView | null>("roadmap:current"),
    plan: request<RoadmapPlanResult>("roadmap:plan"),
    completeDrill: call<RoadmapCompleteDrillInput, RoadmapCompleteDrillResult>(
      "roadmap:complete-drill",
    ),
    history: request<RoadmapHistoryEntry[] | null>("roadmap:history"),
    dashboard: request<RoadmapDashboardResult>("roadmap:dashboard"),
    openCoach: call<RoadmapCoachOpenInput, boolean>("roadmap:open-coach"),
    closeCoach: request<boolean>("roadmap:close-coach"),
    onCoachDelta: push<RoadmapCoachDelta>("app:roadmap-coach-delta"),
  },
  languages: {
    list: request<Language[]>("languages:list"),
  },
  featureFlags: {
    get: request<FeatureFlagValues>("feature-flags:get"),
    onUpdated: push<FeatureFlagValues>("app:feature-flags-updated"),
  },
  ads: {
    get: request<AdSnapshot>("ads:get"),
    onUpdated: push<AdSnapshot>("app:ads-updated"),
  },
  throwdown: {
    create: call<ThrowdownCreateInput, ThrowdownCreateResult | null>("throwdown:create"),
    /** The service's answer as it came: whoever reads it checks it. */
    byCode: call<ThrowdownByCodeInput, unknown>("throwdown:by-code"),
    join: call<ThrowdownJoinInput, ThrowdownJoinResult | null>("throwdown:join"),
    detail: call<ThrowdownDetailInput, ThrowdownDetail | null>("throwdown:detail"),
    connect: call<ThrowdownConnectInput, boolean>("throwdown:connect"),
    disconnect: call<ThrowdownDetailInput, boolean>("throwdown:disconnect"),
    send: call<ThrowdownSendInput, boolean>("throwdown:send"),
    onMessage: push<ThrowdownServerMessage>("app:throwdown-message"),
    feed: call<ThrowdownFeedInput, ThrowdownsFeedResponse | null, [input?: ThrowdownFeedInput]>(
      "throwdown:feed",
      (input = {}) => input,
    ),
    results: call<ThrowdownResultsInput, ThrowdownResultsResponse | null>("throwdown:results"),
    live: call<ThrowdownLiveInput, ThrowdownsLiveResponse | null>("throwdown:live"),
    patch: call<ThrowdownPatchInput, boolean>("throwdown:patch"),
    delete: call<ThrowdownDeleteInput, boolean>("throwdown:delete"),
  },
  presence: {
    onMessage: push<PresenceMessagePayload>("app:presence-message"),
    snapshot: request<PresenceSnapshotResult>("presence:snapshot"),
  },
  notifications: {
    list: request<NotificationRow[] | null>("notifications:list"),
    markRead: call<NotificationMarkReadInput, boolean>("notifications:mark-read"),
    markAllRead: request<boolean>("notifications:mark-all-read"),
    attention: request<void>("notifications:attention"),
  },
  analytics: {
    ga4: call<Ga4EventPayload, void>("analytics:ga4"),
    consent: request<AnalyticsConsentState>("analytics:consent"),
    setConsent: call<
      SetAnalyticsConsentInput,
      AnalyticsConsentState,
      [value: AnalyticsConsentValue]
    >("analytics:set-consent", (value) => ({ value })),
    openTrackingSettings: request<void>("analytics:open-tracking-settings"),
  },
  onboarding: {
    get: request<OnboardingBootstrap>("onboarding:get"),
    setStep: call<SetOnboardingStepInput, OnboardingState, [step: OnboardingStep]>(
      "onboarding:set-step",
      (step) => ({ step }),
    ),
    setGoal: call<SetOnboardingGoalInput, OnboardingState, [goal: OnboardingGoal]>(
      "onboarding:set-goal",
      (goal) => ({ goal }),
    ),
    complete: request<OnboardingState>("onboarding:complete"),
    restart: request<OnboardingState>("onboarding:restart"),
    reset: request<OnboardingState>("onboarding:reset"),
    notifications: request<NotificationsState>("onboarding:notifications"),
    requestNotificationPermission: request<NotificationsState>(
      "onboarding:request-notification-permission",
    ),
    confirmNotifications: request<NotificationsState>("onboarding:confirm-notifications"),
    testNotification: request<NotificationTestResult>("onboarding:test-notification"),
    openOsNotificationSettings: request<void>("onboarding:open-os-notification-settings"),
    onOsNotificationClicked: push<OsNotificationClick>("app:os-notification-clicked"),
  },
  debug: {
    openWindow: request<void>("debug:open-window"),
    analyticsRecord: call<DebugAnalyticsRecord, void>("debug:analytics-record"),
    analyticsHistory: request<DebugAnalyticsEntry[]>("debug:analytics-history"),
    analyticsClear: request<void>("debug:analytics-clear"),
    onAnalyticsAppended: push<DebugAnalyticsEntry>("app:debug-analytics-appended"),
  },
};

export const IPC = toIpcTable(contract);
