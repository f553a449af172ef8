/*
 * Exercises the reporting client together with its middlewares, and the formatting of time zone
 * offsets. A helper supplies a sink that collects envelopes, a fixed clock and a list of errors,
 * which a test can override. Events reach the sinks after the reporting call has returned, so
 * tests await `flush` before they look, except where a sink never finishes.
 */
import { describe, expect, test, vi } from "vitest";
import type {
  AnalyticsEnvelope,
  AnalyticsErrorInfo,
  AnalyticsProperties,
} from "./analytics-envelope";
import { contextMiddleware, pageMiddleware, sheetMiddleware } from "./analytics-middleware";
import { type AnalyticsOptions, createAnalytics } from "./create-analytics";
import { tzOffsetFromMinutes } from "./tz-offset";

/**
 * The options are spread last, so a test that passes its own `sinks` or `onError` leaves `sent` or
 * `errors` empty.
 */
function setUp(options: Partial<AnalyticsOptions> = {}) {
  const sent: AnalyticsEnvelope[] = [];
  const errors: AnalyticsErrorInfo[] = [];
  const analytics = createAnalytics({
    sinks: [{ name: "list", send: (envelope) => void sent.push(envelope) }],
    now: () => 1000,
    onError: (_, info) => errors.push(info),
    ...options,
  });
  return { analytics, sent, errors };
}

describe("createAnalytics", () => {
  test("sends each report after the call, in order, with its kind of interaction", async () => {
    const { analytics, sent } = setUp();
    // The caller's `type` loses to the interaction of the event, which is "select" for this one
    // and "outcome" for the next.
    analytics.track("signed_out", { type: "mine", a: 1 });
    // A text gets past the types only by a cast. It must add no properties, where a plain spread
    // would give one per character.
    analytics.track("help_opened", "text" as unknown as AnalyticsProperties);
    analytics.page("help");
    analytics.select("dialog_close", { control: "button" });
    analytics.impression("ad");
    analytics.sheet("settings");
    // Nothing may be sent while the reporting code is still running.
    expect(sent).toEqual([]);
    await analytics.flush();
    expect(sent.map(({ type, name, properties }) => [type, name, properties])).toEqual([
      ["track", "signed_out", { a: 1, type: "select" }],
      ["track", "help_opened", { type: "outcome" }],
      ["page", "help", { type: "page_view" }],
      ["select", "dialog_close", { control: "button", type: "select" }],
      ["impression", "ad", { type: "impression" }],
      ["sheet", "settings", { type: "sheet_view" }],
    ]);
    expect(sent[0]).toMatchObject({ timestamp: 1000, context: {} });
  });

  // With room for 3, a burst of 5 loses counts 1 and 2 and delivers 3, 4 and 5. The single error
  // per burst carries the first event lost, and after a flush the next burst is announced again.
  test("drops the oldest of a burst and says so once each time", async () => {
    const { analytics, sent, errors } = setUp({ maxQueueSize: 3 });
    for (let burst = 1; burst <= 2; burst++) {
      for (let count = 1; count <= 5; count++) analytics.track("help_opened", { count });
      await analytics.flush();
      expect(errors).toHaveLength(burst);
    }
    expect(errors[0]).toMatchObject({ stage: "overflow", envelope: { properties: { count: 1 } } });
    expect(sent.map((envelope) => envelope.properties.count)).toEqual([3, 4, 5, 3, 4, 5]);
  });

  test("a stuck or failing sink holds up no other", async () => {
    const received: string[] = [];
    const { analytics, errors } = setUp({
      sinks: [
        { name: "stuck", send: () => new Promise(() => {}) },
        { name: "failing", send: () => Promise.reject(new Error("no")) },
        { name: "list", send: ({ name }) => void received.push(name) },
      ],
    });
    analytics.track("help_opened");
    analytics.track("signed_out");
    // `flush` would wait forever for the stuck sink, so the test waits for the two errors instead.
    await vi.waitFor(() => expect(errors).toHaveLength(2));
    expect(errors).toMatchObject([
      { stage: "sink", sink: "failing" },
      { stage: "sink", sink: "failing" },
    ]);
    expect(received).toEqual(["help_opened", "signed_out"]);
  });

  // The first event is lost to the exception, the second is dropped by null, and the third still
  // arrives although the error callback throws too.
  test("a failing middleware or error callback loses one event at most", async () => {
    const { analytics, sent } = setUp({
      middleware: [
        (envelope) => {
          if (envelope.name === "help_opened") throw new Error("no");
          return envelope.name === "app_opened" ? null : envelope;
        },
      ],
      onError: () => {
        throw new Error("nor this");
      },
    });
    for (const event of ["help_opened", "app_opened", "signed_out"] as const)
      analytics.track(event);
    await analytics.flush();
    expect(sent.map((envelope) => envelope.name)).toEqual(["signed_out"]);
  });
});

describe("the middlewares", () => {
  test("say who, where, on which page and over which sheet", async () => {
    // Changed between the reports below. Middlewares run during the reporting call, so the earlier
    // events keep the sheet that was open at that time.
    let sheet: "settings" | null = "settings";
    const { analytics, sent } = setUp({
      middleware: [
        contextMiddleware({
          environment: {
            platform: "desktop",
            deployEnv: "local",
            appVersion: "1",
            buildNumber: "2",
            os: undefined,
            locale: "en",
          },
          getContext: () => ({ userId: "u", analyticsId: null, profile: "personal" }),
        }),
        pageMiddleware({ getPage: () => "games" }),
        sheetMiddleware({ getSheet: () => sheet }),
      ],
    });
    analytics.track("help_opened");
    analytics.page("help", { sheet: "mine" });
    analytics.sheet("games_play");
    sheet = null;
    analytics.track("help_opened", { sheet: "mine" });
    await analytics.flush();
    // Sets `type` aside, as the first test covers it. A page event keeps the caller's "mine",
    // while the last event loses it because no sheet is open.
    expect(sent.map(({ properties: { type, ...rest } }) => rest)).toEqual([
      { page: "games", sheet: "settings" },
      { page: "help", sheet: "mine" },
      { page: "games", sheet: "games_play" },
      { page: "games" },
    ]);
    // The strict comparison tells a missing key from an undefined one, so it shows that `os` was
    // left out.
    expect(sent[0]?.context).toStrictEqual({
      platform: "desktop",
      deployEnv: "local",
      appVersion: "1",
      buildNumber: "2",
      locale: "en",
      userId: "u",
      analyticsId: null,
      profile: "personal",
    });
  });
});

// The input has the sign of `Date.getTimezoneOffset`, so it flips: -330 gives "+05:30". A fraction
// is cut, from 59.9 to 59 minutes, and 960 is still accepted in both directions while 961 gives
// null.
test.each([
  [60, "-01:00"],
  [-330, "+05:30"],
  [0, "+00:00"],
  [59.9, "-00:59"],
  [960, "-16:00"],
  [-960, "+16:00"],
  [961, null],
  [Number.NaN, null],
])("%d minutes behind UTC is %s", (minutes, offset) => {
  expect(tzOffsetFromMinutes(minutes)).toBe(offset);
});
