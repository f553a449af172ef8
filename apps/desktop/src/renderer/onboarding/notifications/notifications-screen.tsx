/*
 * Runs the onboarding step that asks for permission to send desktop notifications. The screen
 * loads the permission into a shared store and shows the matching caption, and `Choice` reads the
 * same store to offer the matching buttons. A request changes the store, which renders both again.
 * Moving on goes through the onboarding store's `next`, and only some of the ways on also confirm.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useEffect, useState } from "react";
import { KeycapButton } from "../parts/keycap-button";
import { Rise } from "../parts/rise";
import { ScreenBody, ScreenCaption, ScreenTitle } from "../parts/screen-text";
import { SplitScreen } from "../parts/split-screen";
import { useOnboarding } from "../use-onboarding";
import { useOsNotifications } from "../use-os-notifications";
import { NotificationCards } from "./notification-cards";
import { notificationCopy } from "./notification-copy";
import { promiseSentence } from "./promise-sentence";

export function NotificationsScreen({ titleId }: { titleId: string }) {
  const platform = useOnboarding((state) => state.platform);
  const { permission, load } = useOsNotifications();
  const copy = notificationCopy(platform);

  // Loads once on mount and again at each window focus. `reload` is kept in a constant because the
  // listener can only be removed with the same function that was added.
  useEffect(() => {
    void load();
    // The user may come back from the system's settings.
    const reload = () => void load();
    window.addEventListener("focus", reload);
    return () => window.removeEventListener("focus", reload);
  }, [load]);

  // The three caption conditions exclude each other. A value other than "granted" or "denied",
  // such as "unknown" or "not-determined", gets the primer note.
  return (
    <SplitScreen
      left={
        <>
          <Rise>
            <ScreenTitle id={titleId}>Know when it matters.</ScreenTitle>
          </Rise>
          <Rise delay={80}>
            <ScreenBody>{promiseSentence()} Nothing else, and never marketing.</ScreenBody>
          </Rise>
          <Rise delay={160} className="flex gap-3">
            <Choice osSettingsLabel={copy.osSettingsLabel} />
          </Rise>
          <Rise delay={220}>
            <ScreenCaption>
              {permission === "granted" && "Notifications are on."}
              {permission === "denied" && copy.blockedNote}
              {permission !== "granted" && permission !== "denied" && copy.primerNote}
            </ScreenCaption>
          </Rise>
        </>
      }
      right={<NotificationCards platform={platform} />}
    />
  );
}

function Choice({ osSettingsLabel }: { osSettingsLabel: string }) {
  const next = useOnboarding((state) => state.next);
  const { permission, canOpenOsSettings, loaded, request, confirm, openOsSettings } =
    useOsNotifications();
  // True while a request is pending, which disables the button so that a second click can't start
  // another request.
  const [asking, setAsking] = useState(false);

  // Neither call is awaited, so a slow confirmation doesn't hold the user on this step.
  const finish = () => {
    void confirm();
    void next();
  };
  // After "granted" or "denied" the step stays, and the new render offers "Continue" or the
  // settings button. Only "unknown" moves on without another click.
  const ask = async () => {
    setAsking(true);
    await request();
    setAsking(false);
    // A system that doesn't tell has nothing more to ask. The user may have gone on meanwhile.
    const isStillHere = useOnboarding.getState().step === "notifications";
    // Reads the store afresh, because the `permission` captured by this function dates from the
    // render before the request.
    if (isStillHere && useOsNotifications.getState().permission === "unknown") finish();
  };

  // Escape clicks the control marked `data-onboarding-skip`. Here that is "Continue", which
  // confirms. In the other states it is "Not now", which moves on without confirming.
  if (permission === "granted") {
    return (
      <KeycapButton
        autoFocus
        data-onboarding-skip
        analyticsId={AnalyticsControl.OnboardingNotificationsDone}
        onClick={finish}
      >
        Continue
      </KeycapButton>
    );
  }
  // After a refusal on a system whose settings can't be opened, "Not now" is the only button left.
  return (
    <>
      {permission !== "denied" && (
        <KeycapButton
          // Made anew once it is enabled: a disabled button doesn't take the focus.
          key={String(loaded)}
          autoFocus
          disabled={asking || !loaded}
          analyticsId={AnalyticsControl.OnboardingNotificationsContinue}
          onClick={() => void ask()}
        >
          Turn on notifications
        </KeycapButton>
      )}
      {permission === "denied" && canOpenOsSettings && (
        <KeycapButton
          autoFocus
          analyticsId={AnalyticsControl.OnboardingNotificationsOpenOs}
          onClick={() => void openOsSettings()}
        >
          {osSettingsLabel}
        </KeycapButton>
      )}
      <KeycapButton
        variant="outline"
        data-onboarding-skip
        analyticsId={AnalyticsControl.OnboardingNotificationsNotNow}
        onClick={() => void next()}
      >
        Not now
      </KeycapButton>
    </>
  );
}
