/*
 * Renders the game audio preferences as two pairs of a switch and a volume slider, one pair for
 * effects and one for music. Values come from the shared preferences store and go back through its
 * `set`; turning a switch off only disables its slider and leaves the stored volume alone. Music
 * changes are also handed to the preview callback, which gets the switch and the volume together.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { usePreferences } from "@quillfield/app-state";
import type { SettingsFeatures } from "../feature";
import { SectionHeading, ToggleRow } from "./setting-row";
import { VolumeRow } from "./volume-row";

/**
 * `Required` makes the optional callback mandatory, so a parent has to check that it exists before
 * rendering this section.
 */
type SettingsGameSoundProps = Required<Pick<SettingsFeatures, "previewGameMusic">>;

export function SettingsGameSound({ previewGameMusic }: SettingsGameSoundProps) {
  const { gameSoundEnabled, gameVolume, gameMusicEnabled, gameMusicVolume, set } = usePreferences();
  return (
    <>
      <SectionHeading>Games</SectionHeading>
      <ToggleRow
        label="Game sound"
        description="Lets games play their own effects. Each game mixes its cues under this — its own settings can only make them quieter."
        checked={gameSoundEnabled}
        onChange={(enabled) => set("gameSoundEnabled", enabled)}
        analyticsId={AnalyticsControl.SettingsSoundGameToggle}
      />
      <VolumeRow
        label="Game volume"
        value={gameVolume}
        disabled={!gameSoundEnabled}
        onCommit={(volume) => set("gameVolume", volume)}
        analyticsId={AnalyticsControl.SettingsSoundGameVolume}
      />
      <ToggleRow
        label="Background music"
        description="A looping track the app plays behind a running game. Stops when you leave the game."
        checked={gameMusicEnabled}
        onChange={(enabled) => {
          // The preview gets `enabled` from the event, since `gameMusicEnabled` still holds the
          // value of the last render.
          set("gameMusicEnabled", enabled);
          previewGameMusic({ enabled, volume: gameMusicVolume });
        }}
        analyticsId={AnalyticsControl.SettingsSoundMusicToggle}
      />
      <VolumeRow
        label="Music volume"
        value={gameMusicVolume}
        disabled={!gameMusicEnabled}
        onCommit={(volume) => {
          set("gameMusicVolume", volume);
          previewGameMusic({ enabled: gameMusicEnabled, volume });
        }}
        analyticsId={AnalyticsControl.SettingsSoundMusicVolume}
      />
    </>
  );
}
