/*
 * Defines the settings navigation and cuts it down, once at module load, to the sections this
 * build can offer. The filter takes its flags as arguments, so other combinations can be tried
 * without touching the build's own. The grouped result feeds the navigation and the flat one
 * serves to look up a section by id.
 */
import { debugTools, type SettingsSectionId } from "@quillfield/app-state";
import type { IconName } from "@quillfield/design-system";
import { SETTINGS_FEATURES } from "./settings-features";

interface SettingsItem {
  id: SettingsSectionId;
  label: string;
  icon: IconName;
}

interface SettingsNavGroup {
  label: string;
  items: readonly SettingsItem[];
}

export const SETTINGS_GROUPS: readonly SettingsNavGroup[] = [
  {
    label: "General",
    items: [
      { id: "accounts", label: "Accounts", icon: "account" },
      { id: "preferences", label: "Preferences", icon: "lock" },
    ],
  },
  { label: "Appearance", items: [{ id: "theme", label: "Theme", icon: "light" }] },
  {
    label: "Typing",
    items: [
      { id: "typing", label: "Typing", icon: "keyboard" },
      { id: "caret", label: "Caret", icon: "caret" },
      { id: "sound", label: "Sound", icon: "sound" },
    ],
  },
  {
    label: "Advanced",
    items: [
      { id: "notifications", label: "Notifications", icon: "notify" },
      { id: "developer", label: "Developer", icon: "code" },
    ],
  },
];

/** The groups with what this build can do; none is left empty. */
export function visibleSettingsGroups(
  groups: readonly SettingsNavGroup[],
  flags: { debugTools: boolean; osNotifications: boolean },
): readonly SettingsNavGroup[] {
  // Two ids depend on a flag; the rest pass. With both flags off, "Advanced" loses both its items
  // and is dropped, leaving "Typing" last.
  const isOffered = ({ id }: SettingsItem) =>
    (id !== "developer" || flags.debugTools) && (id !== "notifications" || flags.osNotifications);
  return groups
    .map((group) => ({ ...group, items: group.items.filter(isOffered) }))
    .filter(({ items }) => items.length > 0);
}

export const GROUPS = visibleSettingsGroups(SETTINGS_GROUPS, {
  debugTools: SETTINGS_FEATURES.developerTools === true && debugTools() !== undefined,
  osNotifications: SETTINGS_FEATURES.osNotifications === true,
});

/**
 * Keeps the display order, so the first entry is "accounts".
 */
export const ITEMS = GROUPS.flatMap(({ items }) => items);
