import type { OverlayId } from "@quillfield/app-state";
import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import type { Notification } from "@quillfield/validators/notifications";
import type { ComponentType, ReactNode } from "react";
import type { DeepLinkTargets } from "./deep-links/deep-link-targets";

/** What a feature adds to the window beside its screens, which `shell/screens.tsx` lists. */
export interface Feature {
  name: string;
  /** Stands before the whole app, signed in or not, until it draws its children. */
  Gate?: ComponentType<{ children: ReactNode }>;
  /** Mounted while somebody is signed in. Draws nothing: its effects do the work. */
  Background?: ComponentType;
  overlays?: readonly FeatureOverlay[];
  linkTargets?: DeepLinkTargets;
  /** Where a notification of a kind leads when it is opened; null for nowhere. */
  noticeLinks?: Readonly<Record<string, (notification: Notification) => DeepLinkRoute | null>>;
  /** Whether the user is already at what a notification is about, and needs no toast of it. */
  isInView?: (notification: Notification) => Promise<boolean>;
  settings?: SettingsFeatures;
}

/** Covers the window. Mounted from the first `mountOverlay` on; its own store opens it. */
export interface FeatureOverlay {
  id: OverlayId;
  /** As the user knows it. */
  name: string;
  Content: ComponentType;
  close: () => unknown;
}

/** What the settings offer only once its feature is part of the app. */
export interface SettingsFeatures {
  /** Plays a few seconds of the music behind games, or stops it. */
  previewGameMusic?: (music: { enabled: boolean; volume: number }) => void;
  osNotifications?: boolean;
  /** The first-run flow and the debug window. */
  developerTools?: boolean;
}
