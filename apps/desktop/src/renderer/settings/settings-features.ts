import type { SettingsFeatures } from "../feature";
import { FEATURES } from "../features";

/** What the features of this build add to the settings. */
export const SETTINGS_FEATURES: SettingsFeatures = Object.assign(
  {},
  ...FEATURES.map(({ settings }) => settings),
);
