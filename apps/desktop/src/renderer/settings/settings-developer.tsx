/*
 * Renders three developer rows: one opens a separate debug window, the other two act on
 * onboarding. The debug tools are looked up during render, and when there are none the first row
 * stays visible with its button disabled. Both onboarding rows tell the UI store to close Settings
 * before they start their asynchronous action, so the flow does not begin beneath an open dialog.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { debugTools, useUi } from "@quillfield/app-state";
import { Button } from "@quillfield/design-system";
import { useOnboarding } from "../onboarding/use-onboarding";
import { SettingRow } from "./setting-row";

export function SettingsDeveloper() {
  const { restart, reset } = useOnboarding();
  const closeSettings = useUi((state) => state.closeSettings);
  // Undefined when there are no tools. `?.` then short-circuits the whole chain in the click
  // handler, so `.catch` is not reached on an undefined result either.
  const tools = debugTools();
  return (
    <>
      <SettingRow
        label="Debug window"
        description="Opens a separate window with live developer tools. Analytics shows every event this app logs."
      >
        <Button
          variant="outline"
          size="sm"
          disabled={!tools}
          analyticsId={AnalyticsControl.SettingsOpenDebugWindow}
          onClick={() =>
            tools?.openWindow().catch((error) => console.warn("[debug] open window failed", error))
          }
        >
          Open debug window
        </Button>
      </SettingRow>
      <SettingRow
        label="Restart onboarding"
        description="Closes Settings and runs the first-run flow again from the welcome screen. Your keyboard layout and goal are asked afresh; nothing else is reset."
      >
        <Button
          variant="outline"
          size="sm"
          analyticsId={AnalyticsControl.SettingsRestartOnboarding}
          onClick={() => {
            // Closing comes first because `restart` is not awaited: `settingsOpen` should already
            // be false when the onboarding work begins.
            closeSettings();
            void restart();
          }}
        >
          Restart onboarding
        </Button>
      </SettingRow>
      <SettingRow
        label="Fully reset onboarding"
        description="Makes the next launch a first run: the flow, your usage-analytics answer and your notification preferences are all erased. Use this when you need the usage-data screen to ask again — while an answer exists, the flow treats this install as one that predates onboarding and skips straight to the app."
      >
        <Button
          variant="outline"
          size="sm"
          analyticsId={AnalyticsControl.SettingsResetOnboarding}
          onClick={() => {
            closeSettings();
            void reset();
          }}
        >
          Fully reset
        </Button>
      </SettingRow>
    </>
  );
}
