/*
 * Keeps the wording of the usage data screen, and the rule for which builds leave the question to
 * the system.
 */
import type { DistributionChannel, PlatformInfo } from "@quillfield/validators/onboarding";

/** What the builds say in which the system asks the question. */
export const SYSTEM_PROMPT = {
  label: "Continue to Apple's prompt",
  pendingLabel: "Waiting for macOS…",
  note: "macOS will ask next whether Quillfield may track you. Choose “Ask App Not to Track” there and nothing is sent — you can change it any time in Settings → Preferences.",
  blockedNote:
    "macOS blocked tracking, so nothing will be sent. You can change this in System Settings → Privacy & Security → Tracking.",
};

/**
 * Only the channel counts, not the operating system: a Mac build from elsewhere gets the app's own
 * two buttons, and so does the Windows store's, though it has a disclosure.
 */
export const asksThroughSystem = ({ channel }: PlatformInfo): boolean =>
  channel === "mac-app-store";

/** What a store wants said beside the question. */
export const STORE_DISCLOSURE: Readonly<
  Partial<Record<DistributionChannel, { label: string; note: string }>>
> = {
  "mac-app-store": {
    label: "App Store privacy",
    note: "We ask through Apple's tracking prompt, and your answer there is the one that counts. There is no advertising ID, and nothing is shared with ad networks or data brokers.",
  },
  "windows-store": {
    label: "Microsoft Store privacy",
    note: "We don't use your Windows advertising ID, and nothing is shared with ad networks or data brokers.",
  },
};

/**
 * Shown in this order, with each text as its React key. The pills in DataGate name some of the
 * same things and should agree.
 */
export const SENT = [
  "Which screens get opened",
  "Drill and game outcomes, as counts and durations",
  "App version and operating system",
];

/**
 * The screen's introduction makes the same promises in its own words, so a change here concerns
 * that text too.
 */
export const NEVER_SENT = [
  "Anything you type",
  "Replays or custom texts",
  "Your email or organisation name",
];
