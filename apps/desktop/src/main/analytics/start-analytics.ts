/*
 * Puts the analytics parts together when the app starts and returns the hooks by which the app
 * reports sign-ins, sign-outs and its end. Events reach the relay through the IPC handlers, and
 * leave by the post built from the build's settings. The handlers and the relay share one consent
 * store and one tracking authority, so a choice made in a page takes effect at the relay's next
 * check.
 */
import { app, screen } from "electron";
import { ENV_NAME } from "../../shared/environment";
import type { AppContext } from "../app-context";
import { macModule } from "../core/mac-module";
import type { FeatureHooks } from "../feature";
import { mountAnalyticsIpc } from "./analytics-ipc";
import { createAnalyticsUsers } from "./analytics-user";
import { describeDevice } from "./describe-device";
import { createGa4Post, type Ga4Settings } from "./ga4-post";
import { createGa4Relay } from "./ga4-relay";
import { createTrackingAuthority, trackingSettingsUrl } from "./tracking-authority";

// The main process's alone: no page and no log may get the secret.
declare const __QF_GA4__: Ga4Settings;

export function startAnalytics(context: AppContext): FeatureHooks {
  const { signedFetch, platform, analyticsFile, analyticsConsent } = context;
  const configured = __QF_GA4__.measurementId !== "";
  const tracking = createTrackingAuthority(platform, macModule("@quillfield/mac-att"));
  // A refused request gives null, which leaves the pseudonym as it was.
  const users = createAnalyticsUsers(async () => {
    const response = await signedFetch("/api/me");
    return response.ok ? response.json() : null;
  });
  const relay = createGa4Relay({
    post: createGa4Post(__QF_GA4__),
    storage: analyticsFile,
    // Evaluated at each call, because both the user's answer and the system's may change while the
    // app runs.
    consented: () => configured && analyticsConsent.read() === "granted" && tracking.allows(),
    device: describeDevice({
      platform: process.platform,
      osVersion: process.getSystemVersion(),
      locale: app.getLocale(),
      displaySize: screen.getPrimaryDisplay().size,
    }),
    trafficType: ENV_NAME === "staging" ? "staging" : "",
    users,
  });
  mountAnalyticsIpc({
    relay,
    consent: analyticsConsent,
    configured,
    tracking,
    trackingSettingsUrl: trackingSettingsUrl(platform.os),
  });

  // The change comes first: events already waiting keep the user they were recorded under, and the
  // flush sends them without asking the service about whoever is signed in now.
  const changeUser = () => {
    users.change();
    void relay.flush();
  };
  return { onSignedIn: changeUser, onSignedOut: changeUser, stop: () => void relay.flush() };
}
