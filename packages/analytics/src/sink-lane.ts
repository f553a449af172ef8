import type {
  AnalyticsEnvelope,
  AnalyticsErrorReporter,
  AnalyticsSink,
} from "./analytics-envelope";

interface SinkLane {
  enqueue(envelope: AnalyticsEnvelope): void;
  /** The drain in progress, if any. */
  draining(): Promise<void> | undefined;
}

/** A sink's own queue: sends one event at a time, so that a slow sink holds up no other. */
export function createSinkLane(
  sink: AnalyticsSink,
  maxQueueSize: number,
  reportError: AnalyticsErrorReporter,
): SinkLane {
  const queue: AnalyticsEnvelope[] = [];
  let drain: Promise<void> | undefined;
  let overflowReported = false;

  async function sendAll() {
    // Nothing is ever sent inside the call that reports an event.
    await null;
    for (let envelope = queue.shift(); envelope; envelope = queue.shift()) {
      try {
        await sink.send(envelope);
      } catch (error) {
        reportError(error, { stage: "sink", sink: sink.name, envelope });
      }
    }
  }

  function startDrain() {
    drain = sendAll().then(() => {
      drain = undefined;
      if (queue.length > 0) startDrain();
      else overflowReported = false;
    });
  }

  function makeRoom() {
    if (queue.length < maxQueueSize) return;
    const envelope = queue.shift();
    if (overflowReported) return;
    overflowReported = true;
    reportError(
      new Error(`analytics queue for sink "${sink.name}" is full; dropping the oldest event`),
      { stage: "overflow", sink: sink.name, envelope },
    );
  }

  return {
    enqueue(envelope) {
      makeRoom();
      queue.push(envelope);
      if (!drain) startDrain();
    },
    draining: () => drain,
  };
}
