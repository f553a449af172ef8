/*
 * Turns each reporting call into an envelope, passes it through the middlewares in their given
 * order and queues the result for every sink. Building and enriching happen during the call, while
 * sending is left to one lane per sink, so that a slow sink does not delay the others. Failures go
 * to the error callback and not to the code that reports.
 */
import type { AnalyticsControl } from "./analytics-control";
import type {
  AnalyticsEnvelope,
  AnalyticsErrorReporter,
  AnalyticsMiddleware,
  AnalyticsProperties,
  AnalyticsSink,
} from "./analytics-envelope";
import { type AnalyticsEvent, EVENT_INTERACTION } from "./analytics-event";
import { type AnalyticsImpression, AnalyticsInteraction } from "./analytics-interaction";
import type { AnalyticsPage } from "./analytics-page";
import type { AnalyticsSheet } from "./analytics-sheet";
import type { SelectProperties } from "./select-control";
import { createSinkLane } from "./sink-lane";

/**
 * Counts per sink, since each lane has a queue of its own.
 */
export const DEFAULT_MAX_QUEUE_SIZE = 500;

export interface AnalyticsOptions {
  sinks: readonly AnalyticsSink[];
  middleware?: readonly AnalyticsMiddleware[];
  /** The most events that wait for one sink. */
  maxQueueSize?: number;
  /**
   * Gives the timestamp in milliseconds; a test can pass a fixed clock.
   */
  now?: () => number;
  onError?: AnalyticsErrorReporter;
}

/** The reporting operations never throw and send nothing before they return. */
export interface Analytics {
  track(event: AnalyticsEvent, properties?: AnalyticsProperties): void;
  page(page: AnalyticsPage, properties?: AnalyticsProperties): void;
  select(control: AnalyticsControl, properties: SelectProperties): void;
  impression(item: AnalyticsImpression, properties?: AnalyticsProperties): void;
  sheet(sheet: AnalyticsSheet): void;
  /** Completes once every sink has all events; a sink that never finishes keeps it waiting. */
  flush(): Promise<void>;
}

export function createAnalytics({
  sinks,
  middleware = [],
  maxQueueSize = DEFAULT_MAX_QUEUE_SIZE,
  now = Date.now,
  onError,
}: AnalyticsOptions): Analytics {
  // Swallows what the callback throws, as that would otherwise escape through `track` into the
  // calling screen.
  const reportError: AnalyticsErrorReporter = (error, info) => {
    try {
      onError?.(error, info);
    } catch {
      // There is nobody left to tell.
    }
  };
  const lanes = sinks.map((sink) => createSinkLane(sink, maxQueueSize, reportError));

  function enrich(envelope: AnalyticsEnvelope): AnalyticsEnvelope | null {
    let current = envelope;
    for (const step of middleware) {
      try {
        const next = step(current);
        // Null ends the chain at once, so later middlewares do not see a dropped event.
        if (!next) return null;
        current = next;
      } catch (error) {
        // Reports the envelope as the failing step received it, with the changes of the steps
        // before. The event is dropped and not sent half enriched.
        reportError(error, { stage: "middleware", envelope: current });
        return null;
      }
    }
    return current;
  }

  function report(
    type: AnalyticsEnvelope["type"],
    name: string,
    interaction: AnalyticsInteraction,
    properties?: AnalyticsProperties | SelectProperties,
  ) {
    // Catches what `enrich` does not, such as a clock that throws or a property whose getter does.
    try {
      // `type` follows the spread, so a property of that name from the caller cannot replace the
      // interaction.
      const envelope = enrich({
        type,
        name,
        properties: { ...(isRecord(properties) ? properties : {}), type: interaction },
        timestamp: now(),
        context: {},
      });
      if (envelope) for (const lane of lanes) lane.enqueue(envelope);
    } catch (error) {
      reportError(error, { stage: "internal" });
    }
  }

  return {
    // The interaction depends on the event here and is looked up; the other operations each have a
    // fixed one.
    track: (event, properties) => report("track", event, EVENT_INTERACTION[event], properties),
    page: (page, properties) => report("page", page, AnalyticsInteraction.PageView, properties),
    select: (control, properties) =>
      report("select", control, AnalyticsInteraction.Select, properties),
    impression: (item, properties) =>
      report("impression", item, AnalyticsInteraction.Impression, properties),
    sheet: (sheet) => report("sheet", sheet, AnalyticsInteraction.SheetView),
    async flush() {
      // Asks again after each wait, because events reported in the meantime set a lane draining
      // anew. Without sinks it completes at once.
      while (lanes.some((lane) => lane.draining())) {
        await Promise.all(lanes.map((lane) => lane.draining()));
      }
    },
  };
}

/** Spreading a text would give its characters as properties. */
function isRecord(value: unknown): value is object {
  // Null is an "object" to `typeof`, and an array would be spread into properties named "0", "1"
  // and so on.
  return typeof value === "object" && value !== null && !Array.isArray(value);
}
