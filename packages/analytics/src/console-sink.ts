/*
 * Makes a sink that writes each event as one line with its details, to `console.info` unless given
 * another function.
 */
import type { AnalyticsSink } from "./analytics-envelope";

export function consoleSink({
  log = console.info,
}: {
  log?: (message: string, details: object) => void;
} = {}): AnalyticsSink {
  return {
    name: "console",
    send({ type, name, properties, context, timestamp }) {
      log(`[analytics] ${type} ${name}`, { properties, context, timestamp });
    },
  };
}
