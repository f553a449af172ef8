import { googleAnalyticsSink } from "@quillfield/analytics/ga4";
import { getApi } from "@quillfield/app-state";
import { useAnalyticsConsent } from "./use-analytics-consent";

export const ga4Sink = googleAnalyticsSink({
  transport: {
    name: "ipc",
    async send(payload) {
      // The main process decides what leaves; it needn't be bothered with what it has to refuse.
      if (useAnalyticsConsent.getState().value !== "denied") await getApi().analytics.ga4(payload);
    },
  },
  pageLocation: (page) => `https://desktop.quillfield.app/${page}`,
});
