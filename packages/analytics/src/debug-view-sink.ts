import type { AnalyticsEnvelope, AnalyticsSink } from "./analytics-envelope";

/** Publishes a copy of every event to whoever watches. */
export const debugViewSink = ({
  publish,
}: {
  publish: (record: AnalyticsEnvelope) => void | Promise<void>;
}): AnalyticsSink => ({
  name: "debug-view",
  send: ({ type, name, properties, context, timestamp }) =>
    publish({
      type,
      name,
      properties: { ...properties },
      context: { ...context },
      timestamp,
    }),
});
