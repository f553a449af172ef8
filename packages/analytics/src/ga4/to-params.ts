/*
 * Builds flat GA4 parameters out of an event's properties and its context. Properties are
 * open-ended, so their names are converted and checked, their values cut or refused and their
 * number capped. Context fields come from a fixed list and keep their values as they are. What
 * can't be used is left out without an error, so one bad property doesn't cost the event.
 */
import { type Ga4ParamValue, MAX_PARAMS } from "@quillfield/validators/analytics";
import type { AnalyticsProperties } from "../analytics-envelope";

export type Ga4Params = Record<string, Ga4ParamValue>;

const MAX_PARAM_NAME = 40;
const MAX_PARAM_VALUE = 100;
const FORBIDDEN_PREFIXES = ["_", "firebase_", "ga_", "google_", "gtag."];

/** What of the context is sent with every event; the rest goes once a request, or not at all. */
const CONTEXT_PARAMS = {
  platform: "app_platform",
  profile: "profile",
  appVersion: "release_version",
  buildNumber: "build_number",
  arch: "cpu_arch",
  tzOffset: "tz_offset",
} as const;

/** An event's own properties, as far as GA4 takes them. */
export function toParams(properties: Readonly<AnalyticsProperties>): Ga4Params {
  const params: Ga4Params = {};
  for (const [key, property] of Object.entries(properties)) {
    // Counts accepted parameters, not properties looked at. The context's parameters are added
    // separately and don't count towards this limit.
    if (Object.keys(params).length === MAX_PARAMS) break;
    const name = key === "type" ? "interaction_type" : toSnakeCase(key);
    const value = toValue(property);
    if (value !== undefined && isUsableName(name)) params[name] = value;
  }
  return params;
}

export function contextParams(context: Readonly<AnalyticsProperties>): Ga4Params {
  const params: Ga4Params = {};
  for (const [field, name] of Object.entries(CONTEXT_PARAMS)) {
    const value = context[field];
    if (value != null) params[name] = value;
  }
  return params;
}

/**
 * Splits only where a capital follows a small letter or a digit: `badgeId` gives `badge_id`, but
 * `HTTPServer` gives `httpserver`.
 */
const toSnakeCase = (name: string): string =>
  name.replace(/([a-z0-9])([A-Z])/g, "$1_$2").toLowerCase();

const isUsableName = (name: string): boolean =>
  name.length <= MAX_PARAM_NAME &&
  /^[a-z][a-z0-9_]*$/i.test(name) &&
  !FORBIDDEN_PREFIXES.some((prefix) => name.startsWith(prefix));

/**
 * `Number.isFinite` is false for NaN, the infinities and whatever isn't a number, so null, arrays
 * and objects end as undefined.
 */
function toValue(value: unknown): string | number | boolean | undefined {
  if (typeof value === "string") return value.slice(0, MAX_PARAM_VALUE);
  if (typeof value === "boolean" || Number.isFinite(value)) return value as boolean | number;
  return undefined;
}
