/*
 * Draws the whole window from the session's phase: a notice while it loads, then the shell or the
 * sign-in screen. The effect binds the bridges that feed the stores, so the phase can only move on
 * once it has run. The features' gates wrap whichever page is showing.
 */
import {
  bindAdBridges,
  bindFeatureFlagBridges,
  bindSessionBridges,
  primeWebBaseUrl,
  type SessionState,
  useSession,
} from "@quillfield/app-state";
import { lazy, Suspense, useEffect } from "react";
import { useAnalyticsConsent } from "./analytics/use-analytics-consent";
import { useAppOpenedEvent } from "./analytics/use-app-opened-event";
import { useDesktopPageViews } from "./analytics/use-desktop-page-views";
import { FEATURES } from "./features";
import { LoadingNotice } from "./loading-notice";
import { AppShell } from "./shell/app-shell";
import { SignInScreen } from "./sign-in/sign-in-screen";
import { untilIdle } from "./until-idle";

const DamageNotice = lazy(async () => {
  await untilIdle();
  return { default: (await import("./notices/damage-notice")).DamageNotice };
});

export function App() {
  const phase = useSession((state) => state.phase);

  useEffect(() => {
    // Each bind returns its own undo, which the cleanup calls, so that a second mount doesn't
    // listen twice.
    const unbind = [bindSessionBridges(), bindFeatureFlagBridges(), bindAdBridges()];
    void primeWebBaseUrl();
    void useAnalyticsConsent.getState().load();
    return () => {
      for (const stop of unbind) stop();
    };
  }, []);
  useDesktopPageViews();
  useAppOpenedEvent();

  let page = <Page phase={phase} />;
  // Later gates end up outside: with gates A and B the result is B around A around the page.
  for (const { Gate } of FEATURES) if (Gate) page = <Gate>{page}</Gate>;
  return (
    <>
      {page}
      <Suspense fallback={null}>
        <DamageNotice />
      </Suspense>
    </>
  );
}

function Page({ phase }: Pick<SessionState, "phase">) {
  if (phase === "loading") return <LoadingNotice />;
  return phase === "signed-in" ? <AppShell /> : <SignInScreen />;
}
