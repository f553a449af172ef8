/*
 * Checks the GA4 path from envelope to transport. Most cases send an event through the sink into a
 * fake transport, compare the payload that arrives, validate it against the shared schema and look
 * its name up in the permitted set. The last test calls the payload mapping directly to see which
 * properties survive. `envelope` supplies a complete default event, so each case states only what
 * differs.
 */
import { Ga4EventPayload } from "@quillfield/validators/analytics";
import { expect, test, vi } from "vitest";
import type { AnalyticsEnvelope } from "../analytics-envelope";
import { GA4_EVENT_NAMES } from "./event-names";
import { googleAnalyticsSink } from "./google-analytics-sink";
import { toGa4Payload } from "./to-ga4-payload";

/**
 * Changes replace top-level fields whole and are not merged into them: `context: {}` leaves no
 * context at all, and `properties` loses its default `type`.
 */
const envelope = (changes: Partial<AnalyticsEnvelope>): AnalyticsEnvelope => ({
  type: "track",
  name: "app_opened",
  properties: { type: "outcome" },
  timestamp: 5,
  context: {
    platform: "desktop",
    deployEnv: "local",
    appVersion: "1.2.0",
    buildNumber: "7",
    os: "linux",
    arch: "x64",
    locale: "en",
    tzOffset: "+01:00",
    userId: "ada",
    analyticsId: "pseudonym",
    profile: "personal",
  },
  ...changes,
});
/**
 * The parameters that the default context adds to every payload. `deployEnv`, `os`, `locale` and
 * `userId` are missing on purpose: they must not show up among the parameters, and `analyticsId`
 * travels as the payload's `userId` instead.
 */
const shared = {
  app_platform: "desktop",
  profile: "personal",
  release_version: "1.2.0",
  build_number: "7",
  cpu_arch: "x64",
  tz_offset: "+01:00",
};

test.each([
  [{ type: "track", name: "sign_in_completed", properties: {} }, "login", {}],
  [
    { type: "track", name: "badge_unlocked", properties: { badgeId: "b" } },
    "unlock_achievement",
    { achievement_id: "b" },
  ],
  [
    { type: "track", name: "ad_cta_clicked", properties: { adId: "a", placement: "rail" } },
    "select_promotion",
    { promotion_id: "a", creative_slot: "rail", items: [{ item_id: "a" }] },
  ],
  [
    { type: "page", name: "help_doc", properties: { type: "page_view" } },
    "page_view",
    { interaction_type: "page_view", page_title: "help_doc", page_location: "at/help_doc" },
  ],
  [
    { type: "select", name: "dialog_close", properties: { control: "button", value: 2 } },
    "select_content",
    { content_type: "button", content_id: "dialog_close", value: 2 },
  ],
  [
    { type: "impression", name: "ad", properties: { layout: "card" } },
    "view_promotion",
    { creative_name: "card" },
  ],
  [
    { type: "sheet", name: "settings", properties: { sheet: "settings" } },
    "sheet_view",
    { sheet: "settings" },
  ],
] as const)(
  "case %#: an event takes the name and parameters that the reports know",
  async (...row) => {
    const [event, name, params] = row;
    const send = vi.fn();
    const sink = googleAnalyticsSink({
      transport: { name: "test", send },
      // Only page events ask for a location, so `page_location` is expected in the "help_doc" case
      // alone.
      pageLocation: (page) => `at/${page}`,
    });
    await sink.send(envelope(event));
    // The parameters are compared as a whole, so an extra one fails the case just as a missing one
    // does.
    expect(send).toHaveBeenCalledWith({
      name,
      params: { ...shared, ...params },
      userId: "pseudonym",
      userProperties: {},
      timestamp: 5,
    });
    expect(Ga4EventPayload.safeParse(send.mock.calls[0]?.[0]).success).toBe(true);
    expect(GA4_EVENT_NAMES).toContain(name);
  },
);

test("a property that can't be sent is left out alone", () => {
  const paramsOf = (properties: object) => {
    const event = envelope({
      properties: properties as AnalyticsEnvelope["properties"],
      context: {},
    });
    return toGa4Payload(event).params;
  };
  // Names are judged after conversion: `GaSomething` becomes `ga_something` and `firebaseId`
  // becomes `firebase_id`, and both fall to a forbidden prefix. A name of 40 characters passes and
  // one of 41 doesn't, while a text that is too long is cut to 100 rather than dropped.
  expect(
    paramsOf({
      queryLength: 3,
      long: "x".repeat(150),
      nothing: null,
      list: [1],
      infinite: Number.POSITIVE_INFINITY,
      _private: 1,
      GaSomething: 1,
      firebaseId: 1,
      ["k".repeat(40)]: 1,
      ["k".repeat(41)]: 1,
    }),
  ).toEqual({ query_length: 3, long: "x".repeat(100), ["k".repeat(40)]: 1 });
  // The unusable property comes first and must not use up a place: of `key0` to `key29`, exactly
  // `key0` to `key24` remain. Were it counted, `key24` would be missing.
  const many = Object.fromEntries(Array.from({ length: 30 }, (_, index) => [`key${index}`, index]));
  expect(Object.keys(paramsOf({ unusable: null, ...many }))).toEqual(
    Object.keys(many).slice(0, 25),
  );
});
