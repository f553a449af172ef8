import { AnalyticsConsentValue } from "@quillfield/validators/analytics";
import type { KeyFile } from "../core/key-file";
import { CLIENT_ID_KEY } from "./client-id";

const CONSENT_KEY = "analyticsConsent";

export type ConsentStore = ReturnType<typeof createConsentStore>;

/** The answer to whether this app may send usage data: one for the machine, also signed out. */
export function createConsentStore(storage: KeyFile) {
  return {
    /** Null until the question has been answered. */
    read: (): AnalyticsConsentValue | null =>
      AnalyticsConsentValue.safeParse(storage.getItem(CONSENT_KEY)).data ?? null,

    write(value: AnalyticsConsentValue): void {
      storage.setItem(CONSENT_KEY, value);
      // Whoever agrees again later is a new, unknown client.
      if (value === "denied") storage.setItem(CLIENT_ID_KEY, "");
    },

    clear(): void {
      storage.setItem(CONSENT_KEY, "");
      storage.setItem(CLIENT_ID_KEY, "");
    },
  };
}
