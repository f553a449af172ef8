// Types only: the bridge script takes this table, and the schemas would come along.
import type { MeResult, SetActiveOrganizationInput } from "../account";
import type { AdSnapshot } from "../ads";
import type { CustomTextIdInput, CustomTextRememberInput, SavedCustomText } from "../custom-texts";
import type { DeepLinkRoute } from "../deep-links";
import type { RendererConfig } from "../environment";
import type { FeatureFlagValues } from "../feature-flags";
import type { Language } from "../languages";
import type { NotificationMarkReadInput, NotificationRow } from "../notifications";
import type { PartialPreferences, PreferencesPatch, PreferencesResult } from "../preferences";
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
    preferences: request<PreferencesResult | null>("app:preferences"),
    preferencesSet: call<PreferencesPatch, boolean>("app:preferences-set"),
    signOut: request<boolean>("app:sign-out"),
    setActiveOrganization: call<
      SetActiveOrganizationInput,
      boolean,
      [organizationId: string | null]
    >("app:set-active-organization", (organizationId) => ({ organizationId })),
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
  customText: {
    list: request<SavedCustomText[]>("custom-text:list"),
    remember: call<CustomTextRememberInput, SavedCustomText | null>("custom-text:remember"),
    delete: call<CustomTextIdInput, boolean>("custom-text:delete"),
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
  notifications: {
    list: request<NotificationRow[] | null>("notifications:list"),
    markRead: call<NotificationMarkReadInput, boolean>("notifications:mark-read"),
    markAllRead: request<boolean>("notifications:mark-all-read"),
    attention: request<void>("notifications:attention"),
  },
};

export const IPC = toIpcTable(contract);
