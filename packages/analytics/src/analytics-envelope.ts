type AnalyticsValue = string | number | boolean | null;

export type AnalyticsProperties = Record<string, AnalyticsValue>;

/** One reported event on its way to the sinks, which all get the same object: never change it. */
export interface AnalyticsEnvelope {
  readonly type: "track" | "page" | "select" | "impression" | "sheet";
  readonly name: string;
  readonly properties: Readonly<AnalyticsProperties>;
  /** Milliseconds since the Unix epoch, when the event was reported. */
  readonly timestamp: number;
  /** Who and where, from `contextMiddleware`. */
  readonly context: Readonly<AnalyticsProperties>;
}

export interface AnalyticsSink {
  readonly name: string;
  send(envelope: AnalyticsEnvelope): void | Promise<void>;
}

/** Answers a new envelope, or null to drop the event. */
export type AnalyticsMiddleware = (envelope: AnalyticsEnvelope) => AnalyticsEnvelope | null;

export interface AnalyticsErrorInfo {
  stage: "internal" | "middleware" | "overflow" | "sink";
  sink?: string;
  envelope?: AnalyticsEnvelope;
}

export type AnalyticsErrorReporter = (error: unknown, info: AnalyticsErrorInfo) => void;
