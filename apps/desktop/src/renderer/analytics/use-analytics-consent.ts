import { getApi } from "@quillfield/app-state";
import {
  AnalyticsConsentState,
  type AnalyticsConsentValue,
} from "@quillfield/validators/analytics";
import { create } from "zustand";

export interface AnalyticsConsent extends AnalyticsConsentState {
  loaded: boolean;
  load: () => Promise<void>;
  /** Holds at once. Answers what the main process made of it: the OS can overrule a grant. */
  choose: (value: AnalyticsConsentValue) => Promise<AnalyticsConsentValue | null>;
  openTrackingSettings: () => Promise<void>;
}

/** The user's answer about usage data, as the main process keeps it for this machine. */
export const useAnalyticsConsent = create<AnalyticsConsent>()((set, get) => ({
  value: null,
  configured: false,
  tracking: "unavailable",
  loaded: false,

  async load() {
    try {
      set({ ...AnalyticsConsentState.parse(await getApi().analytics.consent()), loaded: true });
    } catch {
      set({ configured: false, tracking: "unavailable", loaded: true });
    }
  },
  async choose(value) {
    set({ value });
    try {
      set(AnalyticsConsentState.parse(await getApi().analytics.setConsent(value)));
    } catch {
      // The choice holds until the window closes.
    }
    return get().value;
  },
  async openTrackingSettings() {
    try {
      await getApi().analytics.openTrackingSettings();
    } catch {
      // The text beside the button says where to find them.
    }
  },
}));
