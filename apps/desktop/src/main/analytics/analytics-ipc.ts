/*
 * Answers the pages' calls about usage data: it passes events to the relay, tells and changes the
 * consent, and opens the system's tracking settings. A choice first goes through decide, is then
 * stored, and is answered with the state read anew, so the page learns what was really kept.
 * Anyone may read the state, while the other calls act for the main window alone.
 */
import {
  type AnalyticsConsentState,
  type AnalyticsConsentValue,
  SetAnalyticsConsentInput,
} from "@quillfield/validators/analytics";
import { IPC } from "@quillfield/validators/ipc";
import { z } from "zod";
import { fitsAsJson } from "../core/fits-as-json";
import { handleMainWindow, handleMainWindowRequest, handleRequest } from "../core/handle";
import { openSystemSettings } from "../core/window/open-external";
import type { ConsentStore } from "./consent-store";
import type { Ga4Relay } from "./ga4-relay";
import type { TrackingAuthority } from "./tracking-authority";

const GA4_RECORD_MAX_CHARS = 16 * 1_024;

/**
 * Checks the size only; the relay itself parses the shape and drops what it doesn't know.
 */
const Ga4Record = z.unknown().refine((value) => fitsAsJson(value, GA4_RECORD_MAX_CHARS));

export function mountAnalyticsIpc(deps: {
  relay: Ga4Relay;
  consent: ConsentStore;
  /** Whether this build can send anything at all. */
  configured: boolean;
  tracking: TrackingAuthority;
  trackingSettingsUrl: string | null;
}): void {
  const { relay, consent, configured, tracking } = deps;

  const state = (): AnalyticsConsentState => ({
    value: consent.read(),
    configured,
    tracking: tracking.status(),
  });

  /** A grant counts only as far as the system allows it, which may have to ask the user first. */
  async function decide(value: AnalyticsConsentValue): Promise<AnalyticsConsentValue> {
    // A refusal needs no word from the system, so the user isn't asked a second time.
    if (value === "denied") return value;
    const isAllowed =
      tracking.status() === "not-determined"
        ? (await tracking.request()) === "authorized"
        : tracking.allows();
    return isAllowed ? "granted" : "denied";
  }

  const nothing = () => {};
  handleMainWindow(IPC.analyticsGa4, { input: Ga4Record, otherwise: nothing }, relay.record);

  handleRequest(IPC.analyticsConsent, state);

  handleMainWindow(
    IPC.analyticsSetConsent,
    { input: SetAnalyticsConsentInput, otherwise: state },
    async ({ value }) => {
      const decision = await decide(value);
      // Stored only after the system has answered, so until then the former value holds. Dropping
      // the queue as well keeps earlier events from leaving after a later grant.
      consent.write(decision);
      if (decision === "denied") relay.drop();
      return state();
    },
  );

  handleMainWindowRequest(IPC.analyticsOpenTrackingSettings, nothing, () =>
    openSystemSettings(deps.trackingSettingsUrl),
  );
}
