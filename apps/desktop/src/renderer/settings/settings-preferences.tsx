/*
 * Shows the usage analytics switch and, where it can't take effect, the reason. The switch follows
 * the consent store and not the click: a choice goes out through `choose`, and the position
 * changes only with the value the store then holds. An unanswered `null` therefore reads as off.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { useEffect } from "react";
import { useAnalyticsConsent } from "../analytics/use-analytics-consent";
import { SectionHeading, ToggleRow } from "./setting-row";

export function SettingsPreferences() {
  const { value, configured, loaded, tracking, load, choose, openTrackingSettings } =
    useAnalyticsConsent();
  // Both states disable the switch and bring up the macOS note. Another value, such as
  // "unavailable", leaves the switch usable as long as analytics is configured.
  const isBlocked = tracking === "denied" || tracking === "restricted";
  useEffect(() => {
    // Loads only while the store has no answer yet. When `loaded` turns true the effect runs again
    // and does nothing, and reopening the section reuses the stored answer.
    if (!loaded) void load();
  }, [loaded, load]);

  return (
    <>
      <SectionHeading>Analytics</SectionHeading>
      <ToggleRow
        label="Share usage analytics"
        description="Sends anonymised usage events to Google Analytics so we can see which features people actually use. Never your typed text, and never your replays."
        checked={value === "granted"}
        disabled={!configured || isBlocked}
        onChange={(granted) => void choose(granted ? "granted" : "denied")}
        analyticsId={AnalyticsControl.SettingsPrivacyAnalyticsToggle}
      />
      {loaded && !configured && (
        <p className="text-muted-foreground text-sm">
          This build has no analytics configured, so nothing is sent either way.
        </p>
      )}
      {configured && isBlocked && (
        <div className="flex flex-col items-start gap-3">
          <p className="text-muted-foreground text-sm">
            macOS is blocking tracking for Quillfield, so nothing is sent whatever this switch says.
            Change it in System Settings → Privacy & Security → Tracking.
          </p>
          <Button
            variant="outline"
            size="sm"
            analyticsId={AnalyticsControl.SettingsPrivacyOpenTracking}
            onClick={() => void openTrackingSettings()}
          >
            Open System Settings
          </Button>
        </div>
      )}
    </>
  );
}
