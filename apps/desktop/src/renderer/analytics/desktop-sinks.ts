import {
  type AnalyticsSink,
  consoleSink,
  debugViewSink,
  type Ga4Transport,
  googleAnalyticsSink,
} from "@quillfield/analytics";
import type { AnalyticsConsentValue } from "@quillfield/validators/analytics";
import type { Api } from "@quillfield/validators/ipc";

type ReadConsent = () => AnalyticsConsentValue | null;

/** Where events go. Developers see them all, whatever the user has answered. */
export function desktopSinks({
  debugBridge,
  analyticsBridge,
  consent,
}: {
  debugBridge: Api["debug"];
  analyticsBridge: Api["analytics"];
  consent: ReadConsent;
}): AnalyticsSink[] {
  return [
    ...(debugBridge
      ? [consoleSink(), debugViewSink({ publish: debugBridge.analyticsRecord })]
      : []),
    googleAnalyticsSink({
      transport: ipcTransport(analyticsBridge, consent),
      pageLocation: (page) => `https://desktop.quillfield.app/${page}`,
    }),
  ];
}

/** The main process decides what leaves; it needn't be bothered with what it has to refuse. */
const ipcTransport = (bridge: Api["analytics"], consent: ReadConsent): Ga4Transport => ({
  name: "ipc",
  async send(payload) {
    if (consent() !== "denied") await bridge.ga4(payload);
  },
});
