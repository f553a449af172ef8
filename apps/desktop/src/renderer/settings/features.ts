import type { ComponentType } from "react";

/**
 * What the settings offer only once its feature is part of the app. A feature that arrives puts
 * its part in here, and its controls appear.
 */
export interface SettingsFeatures {
  /** The card of the days practised, below the account. */
  ActivityHeatmap?: ComponentType;
  /** Plays a few seconds of the music behind games, or stops it. */
  previewGameMusic?: (music: { enabled: boolean; volume: number }) => void;
  osNotifications: boolean;
  /** The first-run flow and the debug window. */
  developerTools: boolean;
}

export const FEATURES: SettingsFeatures = { osNotifications: false, developerTools: false };
