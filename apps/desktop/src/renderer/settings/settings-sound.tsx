/*
 * Renders the typing sound preferences and plays a sample with the changes, so the user hears the
 * result at once. Each handler stores the new value and then plays with that value, since the
 * variables from the last render are still the old ones. The game section follows when a feature
 * supplies a music preview.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { type TypingPreferences, usePreferences } from "@quillfield/app-state";
import { playClick, playError } from "@quillfield/typing-ui";
import { SectionHeading, SettingRow, ToggleRow } from "./setting-row";
import { type Option, SettingSelect } from "./setting-select";
import { SETTINGS_FEATURES } from "./settings-features";
import { SettingsGameSound } from "./settings-game-sound";
import { VolumeRow } from "./volume-row";

const CLICK_OPTIONS: readonly Option<TypingPreferences["soundClick"]>[] = [
  { value: "off", label: "Off" },
  { value: "soft", label: "Soft" },
  { value: "mechanical", label: "Mechanical" },
  { value: "pop", label: "Pop" },
  { value: "beep", label: "Beep" },
];

export function SettingsSound() {
  const { soundVolume, soundClick, soundError, set } = usePreferences();
  // Undefined unless a feature of this build provides it; the check at the end then leaves out the
  // whole game section.
  const { previewGameMusic } = SETTINGS_FEATURES;
  return (
    <>
      <SectionHeading>Typing</SectionHeading>
      <VolumeRow
        label="Volume"
        value={soundVolume}
        onCommit={(volume) => {
          set("soundVolume", volume);
          // With clicks off there would be nothing to judge the volume by, so "soft" stands in.
          // Going from 0.5 to 0.55 with clicks off plays "soft" at 0.55 and leaves the stored
          // click choice "off".
          playClick(soundClick === "off" ? "soft" : soundClick, volume);
        }}
        analyticsId={AnalyticsControl.SettingsSoundTypingVolume}
      />
      <SettingRow
        label="Click sound"
        description="Played on every keystroke. Synthesized — no downloads."
      >
        <SettingSelect
          prefKey="soundClick"
          options={CLICK_OPTIONS}
          onChoose={(click) => playClick(click, soundVolume)}
          analyticsId={AnalyticsControl.SettingsSoundClickSelect}
        />
      </SettingRow>
      <ToggleRow
        label="Error sound"
        description="Played when you type a wrong letter."
        checked={soundError}
        onChange={(enabled) => {
          set("soundError", enabled);
          // Only switching on is demonstrated; switching off stays silent.
          if (enabled) playError(soundVolume);
        }}
        analyticsId={AnalyticsControl.SettingsSoundErrorToggle}
      />
      {previewGameMusic && <SettingsGameSound previewGameMusic={previewGameMusic} />}
    </>
  );
}
