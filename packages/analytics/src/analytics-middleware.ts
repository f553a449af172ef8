/*
 * Builds the middlewares that complete an event before it is sent: one fills its context, the
 * others add the page and the sheet to its properties. Each answers a new envelope or the same one
 * untouched, and none drops an event. Identity, page and sheet come from getters that are called
 * while the event passes through.
 */
import type { AnalyticsIdentity, DeviceType, OperatingSystem, Platform } from "./analytics-context";
import type { AnalyticsMiddleware, AnalyticsProperties } from "./analytics-envelope";
import type { AnalyticsPage } from "./analytics-page";
import type { AnalyticsSheet } from "./analytics-sheet";

export interface AnalyticsEnvironment {
  platform: Platform;
  deployEnv: string;
  appVersion: string;
  buildNumber: string;
  os?: OperatingSystem | null;
  osVersion?: string | null;
  arch?: string | null;
  browser?: string | null;
  deviceType?: DeviceType | null;
  locale?: string | null;
  tzOffset?: string | null;
}

const OPTIONAL_FACTS = [
  "os",
  "osVersion",
  "arch",
  "browser",
  "deviceType",
  "locale",
  "tzOffset",
] as const;

/** Reads the environment once, and the identity at every event. */
export function contextMiddleware({
  environment,
  getContext,
}: {
  environment: AnalyticsEnvironment;
  getContext: () => AnalyticsIdentity;
}): AnalyticsMiddleware {
  const { platform, deployEnv, appVersion, buildNumber } = environment;
  const facts: AnalyticsProperties = { platform, deployEnv, appVersion, buildNumber };
  for (const key of OPTIONAL_FACTS) {
    const value = environment[key];
    // Leaves out null and undefined alike, so an unknown fact is absent from the context and not
    // sent as null.
    if (value != null) facts[key] = value;
  }
  Object.freeze(facts);

  return (envelope) => {
    const { userId, analyticsId, profile } = getContext();
    // Replaces whatever context the envelope had. The spread makes a new object per event, so the
    // frozen facts can be shared.
    return { ...envelope, context: { ...facts, userId, analyticsId, profile } };
  };
}

export function pageMiddleware({
  getPage,
}: {
  getPage: () => AnalyticsPage | null;
}): AnalyticsMiddleware {
  // A page event names its own page, since the getter may still answer another. The value
  // overrides a `page` from the caller, and stays as null when there is none.
  return (envelope) => ({
    ...envelope,
    properties: {
      ...envelope.properties,
      page: envelope.type === "page" ? envelope.name : getPage(),
    },
  });
}

export function sheetMiddleware({
  getSheet,
}: {
  getSheet: () => AnalyticsSheet | null;
}): AnalyticsMiddleware {
  return (envelope) => {
    if (envelope.type === "page") return envelope;
    const sheet = envelope.type === "sheet" ? envelope.name : getSheet();
    // Takes out the caller's `sheet` first: with no sheet open, `{ sheet: "mine" }` ends up
    // without the property.
    const { sheet: _, ...properties } = envelope.properties;
    return { ...envelope, properties: sheet === null ? properties : { ...properties, sheet } };
  };
}
