/*
 * Defines the onboarding steps, the state kept of them, and the platform and notification data
 * that go with it. Each schema shares its name with the type inferred from it, so the runtime
 * check and the static type change together. The step list is the single source: the enum is built
 * from it and the step rules take their order from it. The bootstrap nests the state, flags and
 * platform schemas, so a change to one of these changes it as well.
 */
import { z } from "zod";
import { Id } from "../fields";

/**
 * The order matters: the step rules find the next and the previous step by position in this list.
 * `as const` keeps the literal names, without which the enum's type would widen to string.
 */
export const ONBOARDING_STEPS = [
  "welcome",
  "usageData",
  "signIn",
  "keyboardGoal",
  "notifications",
  "warmUp",
  "done",
] as const;
export const OnboardingStep = z.enum(ONBOARDING_STEPS);
export type OnboardingStep = z.infer<typeof OnboardingStep>;

export const OnboardingGoal = z.enum(["speed", "accuracy", "comfort"]);
export type OnboardingGoal = z.infer<typeof OnboardingGoal>;

/**
 * `version` accepts 1 alone, so a state of another version fails to parse instead of being
 * misread. `goal` and `completedAt` may be null but must be present; only `resumeFrom` may be left
 * out, and then reads as null.
 */
export const OnboardingState = z.object({
  version: z.literal(1),
  step: OnboardingStep,
  goal: OnboardingGoal.nullable(),
  completedAt: z.string().nullable(),
  // Stored states from before this field stay valid.
  resumeFrom: OnboardingStep.nullable().default(null),
});
export type OnboardingState = z.infer<typeof OnboardingState>;

/**
 * When false, the step rules leave `notifications` out of the sequence.
 */
export const OnboardingFlags = z.object({ notificationsPrimer: z.boolean() });
export type OnboardingFlags = z.infer<typeof OnboardingFlags>;

export const DesktopOs = z.enum(["mac", "windows", "linux"]);
export type DesktopOs = z.infer<typeof DesktopOs>;

export const DistributionChannel = z.enum([
  "mac-app-store",
  "mac-direct",
  "windows-store",
  "windows-direct",
  "linux-snap",
  "linux-flatpak",
  "linux-appimage",
  "linux-other",
  "development",
]);
export type DistributionChannel = z.infer<typeof DistributionChannel>;

export const PlatformInfo = z.object({
  os: DesktopOs,
  channel: DistributionChannel,
  storeBuild: z.boolean(),
});
export type PlatformInfo = z.infer<typeof PlatformInfo>;

export const OnboardingBootstrap = z.object({
  state: OnboardingState,
  flags: OnboardingFlags,
  platform: PlatformInfo,
});
export type OnboardingBootstrap = z.infer<typeof OnboardingBootstrap>;

/**
 * Strict, so a field of another name fails the input; a plain object schema would drop it
 * silently.
 */
export const SetOnboardingStepInput = z.strictObject({ step: OnboardingStep });
export type SetOnboardingStepInput = z.infer<typeof SetOnboardingStepInput>;

export const SetOnboardingGoalInput = z.strictObject({ goal: OnboardingGoal });
export type SetOnboardingGoalInput = z.infer<typeof SetOnboardingGoalInput>;

/** "unsigned" is a macOS build without a signature: the OS shows no notices of such an app. */
export const NotificationCapability = z.enum(["available", "unsigned", "unsupported"]);
export type NotificationCapability = z.infer<typeof NotificationCapability>;

export const NotificationPermission = z.enum(["granted", "denied", "not-determined", "unknown"]);
export type NotificationPermission = z.infer<typeof NotificationPermission>;

export const NotificationsState = z.object({
  capability: NotificationCapability,
  permission: NotificationPermission,
  canOpenOsSettings: z.boolean(),
});
export type NotificationsState = z.infer<typeof NotificationsState>;

export const NotificationTestResult = z.object({ state: NotificationsState, shown: z.boolean() });
export type NotificationTestResult = z.infer<typeof NotificationTestResult>;

export const OsNotificationClick = z.object({ id: Id });
export type OsNotificationClick = z.infer<typeof OsNotificationClick>;
