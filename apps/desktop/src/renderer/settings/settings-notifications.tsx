/*
 * Lets the user open the system's notification settings and send a test, and explains why
 * notifications may not arrive. What the system supports comes from the notifications store, which
 * is loaded on mount and again whenever the window regains focus. The outcome of a test is local
 * state, so it is gone once the section unmounts. The wording depends on the platform that
 * onboarding reports.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { useEffect, useState } from "react";
import { notificationCopy } from "../onboarding/notifications/notification-copy";
import { useOnboarding } from "../onboarding/use-onboarding";
import { useOsNotifications } from "../onboarding/use-os-notifications";
import { SectionHeading, SettingRow } from "./setting-row";

/**
 * Keyed by capability. `null` means there is nothing to explain, and the paragraph at the end is
 * then left out.
 */
const CAPABILITY_NOTE = {
  available: null,
  unsigned:
    "This build isn’t code-signed, and macOS only shows notifications from signed apps. In-app notices still work.",
  unsupported:
    "This system has no notification service Quillfield can use. In-app notices still work.",
} as const;

export function SettingsNotifications() {
  const { capability, canOpenOsSettings, load, test, openOsSettings } = useOsNotifications();
  const copy = notificationCopy(useOnboarding((state) => state.platform));
  // Goes from "idle" to "sending" and then to "sent" or "blocked". While "sending" the button is
  // disabled, so two tests can't overlap.
  const [testState, setTestState] = useState<"idle" | "sending" | "sent" | "blocked">("idle");

  useEffect(() => {
    void load();
    // The user may come back from the system's settings.
    const recheck = () => {
      // Besides reloading, a return to the window clears a "blocked" result, which may no longer
      // hold. "sent" and "sending" are kept. The updater form reads the current state, so
      // `testState` need not be a dependency that would rerun the effect and load again.
      void load();
      setTestState((current) => (current === "blocked" ? "idle" : current));
    };
    window.addEventListener("focus", recheck);
    // Removal needs the same function object that was added, hence the named `recheck`.
    return () => window.removeEventListener("focus", recheck);
  }, [load]);

  const sendTest = async () => {
    setTestState("sending");
    // A falsy result means the notification was not shown, and brings up the platform's note on
    // blocking.
    setTestState((await test()) ? "sent" : "blocked");
  };

  return (
    <>
      <div className="flex flex-col gap-3">
        <SectionHeading>Configure notifications</SectionHeading>
        <p className="max-w-prose text-muted-foreground text-sm leading-relaxed">
          {copy.settingsHowTo} You’ll only get one while Quillfield is in the background — when the
          window is focused you get the in-app notice instead. Never marketing.
        </p>
      </div>
      {canOpenOsSettings && (
        <SettingRow
          label="Open system settings"
          description="Go straight to the notification settings for this computer."
        >
          <Button
            variant="outline"
            size="sm"
            analyticsId={AnalyticsControl.SettingsNotificationsOpenOs}
            onClick={() => void openOsSettings()}
          >
            {copy.osSettingsLabel}
          </Button>
        </SettingRow>
      )}
      <SettingRow
        label="Send a test notification"
        description="Check that notifications from Quillfield reach you."
      >
        <Button
          variant="outline"
          size="sm"
          disabled={capability !== "available" || testState === "sending"}
          analyticsId={AnalyticsControl.SettingsNotificationsTest}
          onClick={() => void sendTest()}
        >
          Send test
        </Button>
      </SettingRow>
      <div role="status" className="text-sm empty:hidden">
        {testState === "sent" && "Sent. It should appear in a moment."}
        {testState === "blocked" && (
          <div className="flex flex-col gap-1 rounded-lg border bg-card px-4 py-3">
            <p className="font-medium">Your system is blocking these</p>
            <p className="text-muted-foreground">{copy.testBlockedNote}</p>
          </div>
        )}
      </div>
      {CAPABILITY_NOTE[capability] && (
        <p className="text-muted-foreground text-sm">{CAPABILITY_NOTE[capability]}</p>
      )}
    </>
  );
}
