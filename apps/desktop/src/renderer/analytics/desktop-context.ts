/*
 * Supplies what analytics attaches to events: the environment, which stays the same for a page
 * load, and the identity, which is read from the stores at each call.
 */
import {
  type AnalyticsEnvironment,
  type AnalyticsIdentity,
  AnalyticsProfile,
  DeviceType,
  deriveProfile,
  GUEST_CONTEXT,
  osFromNodePlatform,
  Platform,
  tzOffsetFromMinutes,
} from "@quillfield/analytics";
import { getApi, useAccount, useSession } from "@quillfield/app-state";

/**
 * Only declared here: the build has to fill in both names, or reading them throws.
 */
declare const __QF_ENV_NAME__: string;
declare const __QF_VERSION__: { version: string; build: string };

/** Where the app runs. Read once, when the page loads. */
export function resolveDesktopEnvironment(): AnalyticsEnvironment {
  const { os, osVersion, arch } = getApi().platform;
  return {
    platform: Platform.Desktop,
    deployEnv: __QF_ENV_NAME__,
    appVersion: __QF_VERSION__.version,
    buildNumber: __QF_VERSION__.build,
    deviceType: DeviceType.Desktop,
    os: osFromNodePlatform(os),
    osVersion: osVersion || null,
    arch: arch || null,
    locale: navigator.language || null,
    tzOffset: tzOffsetFromMinutes(new Date().getTimezoneOffset()),
  };
}

/** Who is using the app, in which profile. */
export function readDesktopIdentity(): AnalyticsIdentity {
  const { user } = useSession.getState();
  if (!user) return GUEST_CONTEXT;
  // The account can still be missing after sign-in. Until it is there, the analytics id is null
  // and the profile counts as personal.
  const { me } = useAccount.getState();
  return {
    userId: user.id,
    analyticsId: me?.analyticsUserId ?? null,
    profile: me ? deriveProfile(me) : AnalyticsProfile.Personal,
  };
}
