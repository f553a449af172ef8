/**
 * Holds the fixed words that describe an event's platform, device, system and profile, along with
 * the identity behind it and two functions that derive such words from raw input. Each constant
 * object shares its name with the union of its values, so a new entry widens the type as well.
 */
export const Platform = { Desktop: "desktop" } as const;
export type Platform = (typeof Platform)[keyof typeof Platform];

export const DeviceType = { Desktop: "desktop" } as const;
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];

export const OperatingSystem = { MacOS: "macos", Windows: "windows", Linux: "linux" } as const;
export type OperatingSystem = (typeof OperatingSystem)[keyof typeof OperatingSystem];

export const AnalyticsProfile = {
  None: "none",
  Personal: "personal",
  OrgMember: "org_member",
  OrgAdmin: "org_admin",
} as const;
export type AnalyticsProfile = (typeof AnalyticsProfile)[keyof typeof AnalyticsProfile];

/** Who an event belongs to. */
export interface AnalyticsIdentity {
  userId: string;
  /** The service's pseudonym for the user. */
  analyticsId: string | null;
  profile: AnalyticsProfile;
}

export const GUEST_USER_ID = "guest";

/**
 * Frozen because this one object is shared by whoever uses it.
 */
export const GUEST_CONTEXT: Readonly<AnalyticsIdentity> = Object.freeze({
  userId: GUEST_USER_ID,
  analyticsId: null,
  profile: AnalyticsProfile.None,
});

/**
 * Takes the names of Node's `process.platform`: "win32" gives "windows", while "freebsd" gives
 * null and not a nearest match.
 */
export function osFromNodePlatform(platform: string): OperatingSystem | null {
  switch (platform) {
    case "darwin":
      return OperatingSystem.MacOS;
    case "win32":
      return OperatingSystem.Windows;
    case "linux":
      return OperatingSystem.Linux;
    default:
      return null;
  }
}

export function deriveProfile({
  activeOrganizationId,
  orgRole,
}: {
  activeOrganizationId: string | null;
  orgRole?: "owner" | "admin" | "member" | null;
}): AnalyticsProfile {
  // Without an active organization the role is ignored. Inside one, a missing or null role counts
  // as a plain member.
  if (activeOrganizationId === null) return AnalyticsProfile.Personal;
  return orgRole === "owner" || orgRole === "admin"
    ? AnalyticsProfile.OrgAdmin
    : AnalyticsProfile.OrgMember;
}
