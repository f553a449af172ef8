import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import type { Notification } from "@quillfield/validators/notifications";
import type { ComponentType, ReactNode } from "react";

/** What a feature adds to the window beside its screens, overlays and links. */
export interface Feature {
  name: string;
  /** Stands before the whole app, signed in or not, until it draws its children. */
  Gate?: ComponentType<{ children: ReactNode }>;
  /** Mounted while somebody is signed in. Draws nothing: its effects do the work. */
  Background?: ComponentType;
  /** By the kind of notification. One without an entry is only to be read. */
  notices?: Readonly<Record<string, FeatureNotice>>;
  settings?: SettingsFeatures;
}

export interface FeatureNotice {
  /** Where the notification leads when it is opened; null for nowhere. */
  linkOf: (notification: Notification) => DeepLinkRoute | null;
  /** Whether the user is already at what it is about, and needs no toast of it. */
  isInView?: (notification: Notification) => Promise<boolean>;
}

/** What the settings offer only once its feature is part of the app. */
export interface SettingsFeatures {
  /** Plays a few seconds of the music behind games, or stops it. */
  previewGameMusic?: (music: { enabled: boolean; volume: number }) => void;
  osNotifications?: boolean;
  /** The first-run flow and the debug window. */
  developerTools?: boolean;
}
