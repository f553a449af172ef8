/*
 * Tests the relay with the consent store, users and device description it works with, where only
 * the post and the account request are mocks. Events go in through record and are read back from
 * the bodies given to post, so the tests see batches, sessions and user ids as they would leave.
 * The clock is fake, which makes the waiting times and session ids exact. The later groups cover
 * consent and the change of users, where what matters is which events wait at the moment of the
 * switch.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createFileStorage } from "../core/key-file";
import { createAnalyticsUsers } from "./analytics-user";
import { createConsentStore } from "./consent-store";
import { describeDevice } from "./describe-device";
import { createGa4Relay } from "./ga4-relay";

const SECOND = 1_000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const START = Date.UTC(2026, 0, 5);

interface Body {
  client_id: string;
  user_id?: string;
  timestamp_micros: number;
  events: { name: string; params: Record<string, unknown> }[];
}

const account = (analyticsUserId: string) => ({ analyticsUserId });

/**
 * Starts with consent granted and an account that answers at once; a test that needs otherwise
 * changes the mocks or the consent afterwards.
 */
function setUp({ trafficType = "" } = {}) {
  const storage = createFileStorage(temporaryFolder(), "analytics.json");
  const consent = createConsentStore(storage);
  consent.write("granted");
  const fetchMe = vi.fn(async (): Promise<unknown> => account("ada-pseudonym"));
  const users = createAnalyticsUsers(fetchMe);
  const post = vi.fn(async (_body: string) => {});
  const relay = createGa4Relay({
    post,
    storage,
    consented: () => consent.read() === "granted",
    device: describeDevice({
      platform: "freebsd",
      osVersion: "14",
      locale: "en-GB",
      displaySize: { width: 1920, height: 1080 },
    }),
    trafficType,
    users,
  });
  const record = (page: string, changes: object = {}) =>
    relay.record({
      name: "page_view",
      params: { page },
      userProperties: {},
      timestamp: Date.now(),
      ...changes,
    });
  // Failed posts are listed too, since the mock notes each call before it settles. A batch that is
  // sent again therefore appears twice.
  const sent = () => post.mock.calls.map(([body]) => JSON.parse(body) as Body);
  const pages = () => sent().map(({ events }) => events.map(({ params }) => params.page));
  return { consent, users, fetchMe, post, relay, record, sent, pages };
}

beforeEach(() => {
  vi.useFakeTimers({ now: START });
  // Vitest runs the returned function after the test, which gives the real clock back.
  return () => void vi.useRealTimers();
});

describe("what leaves", () => {
  test("a batch says who and where, once for all its events", async () => {
    const { relay, record, post } = setUp();
    record("dashboard");
    await relay.flush();
    expect(JSON.parse(post.mock.lastCall?.[0] ?? "")).toEqual({
      client_id: expect.stringMatching(/^\d{10}\.1767571200$/),
      user_id: "ada-pseudonym",
      device: {
        category: "desktop",
        operating_system: "Linux",
        operating_system_version: "14",
        language: "en-GB",
        screen_resolution: "1920x1080",
      },
      consent: { ad_user_data: "DENIED", ad_personalization: "DENIED" },
      user_properties: {},
      events: [
        {
          name: "page_view",
          params: { page: "dashboard", session_id: START / SECOND, engagement_time_msec: 1 },
        },
      ],
      timestamp_micros: START * 1_000,
    });
  });

  test("events wait for 15 seconds, or until there are 25 of them", async () => {
    const { record, pages } = setUp();
    for (let page = 1; page <= 24; page++) record(`${page}`);
    // One millisecond short of the interval, which runs from the first event. The next one fires
    // the timer.
    await vi.advanceTimersByTimeAsync(15 * SECOND - 1);
    expect(pages()).toEqual([]);
    await vi.advanceTimersByTimeAsync(1);
    expect(pages()).toEqual([expect.objectContaining({ length: 24 })]);
    // The 25th event flushes by itself, so no time has to pass; advancing by 0 only lets the
    // pending promises settle.
    for (let page = 1; page <= 25; page++) record(`${page}`);
    await vi.advanceTimersByTimeAsync(0);
    expect(pages()[1]).toHaveLength(25);
  });

  test("a silence of more than half an hour begins another visit", async () => {
    const { relay, record, sent } = setUp();
    // A pause of exactly 30 minutes still belongs to the visit, as only a longer one ends it. The
    // pause of 31 minutes starts a session named after its own second, 5 seconds and 61 minutes
    // after the first, and its engagement time is capped at 30 minutes.
    for (const pause of [0, 5 * SECOND, 30 * MINUTE, 31 * MINUTE]) {
      await vi.advanceTimersByTimeAsync(pause);
      record("dashboard");
    }
    await relay.flush();
    const events = sent().flatMap((body) => body.events);
    const first = START / SECOND;
    expect(events.map(({ params }) => [params.session_id, params.engagement_time_msec])).toEqual([
      [first, 1],
      [first, 5_000],
      [first, 30 * MINUTE],
      [first + 5 + 61 * 60, 30 * MINUTE],
    ]);
  });

  // The limit is 72 hours, so the event of 73 hours ago goes and that of 71 stays. Its session is
  // still that of the present moment, and the session id sent by the page is overwritten.
  test("unknown names, unreadable events and old ones are left out", async () => {
    const { relay, record, sent } = setUp({ trafficType: "staging" });
    record("old", { timestamp: START - 73 * HOUR });
    record("named", { name: "keys_typed" });
    record("long", { params: { text: "x".repeat(101) } });
    relay.record(null);
    record("kept", { timestamp: START - 71 * HOUR, params: { session_id: 1 } });
    await relay.flush();
    expect(sent()).toMatchObject([
      {
        timestamp_micros: (START - 71 * HOUR) * 1_000,
        events: [{ params: { session_id: START / SECOND, traffic_type: "staging" } }],
      },
    ]);
  });

  test("what the network lost is sent again, first and in order; a refusal is final", async () => {
    const { relay, record, post, pages } = setUp();
    post.mockRejectedValueOnce(new Error("offline"));
    record("1");
    record("2");
    const lost = relay.flush();
    // Arrives while the first two are under way. They go back in front of it when the post fails,
    // so the second flush sends all three in order and the third finds nothing left.
    record("3");
    await lost;
    await relay.flush();
    await relay.flush();
    expect(pages()).toEqual([
      ["1", "2"],
      ["1", "2", "3"],
    ]);
  });

  test("an unreachable endpoint fills no more than the queue", async () => {
    const { relay, record, post, pages } = setUp();
    post.mockRejectedValue(new Error("offline"));
    for (let page = 1; page <= 600; page++) {
      record(`${page}`);
      await vi.advanceTimersByTimeAsync(0);
    }
    // Ends the failures and forgets their calls, so that pages shows only what got through.
    post.mockReset();
    // At most 500 events wait while a batch of 25 is out, and a failed batch returns on top of
    // them, hence 525. Thirty rounds of 25 are enough to empty that.
    for (let round = 0; round < 30; round++) await relay.flush();
    expect(pages().flat().length).toBeLessThanOrEqual(525);
    expect(pages().flat().at(-1)).toBe("600");
  });
});

describe("consent", () => {
  test("nothing is kept before the user agrees, and nothing sent after they decline", async () => {
    const { consent, relay, record, post, pages } = setUp();
    consent.clear();
    record("before");
    consent.write("granted");
    record("agreed");
    consent.write("denied");
    // This flush finds no consent and empties the queue, so the next grant has nothing old to
    // send.
    await relay.flush();
    consent.write("granted");
    await relay.flush();
    expect(post).not.toHaveBeenCalled();
    record("again");
    await relay.flush();
    expect(pages()).toEqual([["again"]]);
  });

  // In both cases the batch has already left the queue when the user declines. The relay tells by
  // the replaced queue array that it was dropped meanwhile: it either doesn't post, or puts the
  // failed batch back into the old array, which is no longer read.
  test.each([
    ["the account is asked for", "fetchMe"],
    ["a batch is on its way that the network then loses", "post"],
  ] as const)("a decline while %s holds also for what waits", async (_when, waitsFor) => {
    const set = setUp();
    const { consent, relay, record, pages } = set;
    const pending = Promise.withResolvers<never>();
    set[waitsFor].mockImplementationOnce(() => pending.promise);
    record("1");
    const run = relay.flush();
    // Lets the run get as far as the call that hangs.
    await vi.advanceTimersByTimeAsync(0);
    const before = pages().length;
    record("2");
    consent.write("denied");
    relay.drop();
    // Granted again before the call settles, so checking the consent alone wouldn't notice the
    // decline.
    consent.write("granted");
    pending.reject(new Error("offline"));
    await run;
    await relay.flush();
    expect(pages()).toHaveLength(before);
  });

  test("a decline forgets the client id", async () => {
    const { consent, relay, record, sent } = setUp();
    // The id is made at the first send and kept through a repeated grant. A decline blanks it, so
    // the third send makes another; as the clock stands still, only the random part differs.
    for (const answer of ["granted", "granted", "denied"] as const) {
      consent.write(answer);
      consent.write("granted");
      record("dashboard");
      await relay.flush();
    }
    const [first, second, third] = sent().map((body) => body.client_id);
    expect(second).toBe(first);
    expect(third).not.toBe(first);
  });
});

describe("whose events", () => {
  test("nobody's events go out under the next user's name", async () => {
    const { users, fetchMe, post, relay, record, sent } = setUp();
    record("ada's");
    await relay.flush();
    post.mockRejectedValueOnce(new Error("offline"));
    record("ada's, late");
    await relay.flush();
    users.change();
    // Bound to a user whose pseudonym was never learned. After the next change that user is no
    // longer the current one, so the service isn't asked and the event goes out without a user id.
    record("nobody's");
    users.change();
    fetchMe.mockResolvedValue(account("ben-pseudonym"));
    record("ben's");
    // One flush sends three requests, since a batch ends where the user changes and the relay then
    // goes on with the next user's events.
    await relay.flush();
    expect(sent().map(({ user_id, events }) => [events[0]?.params.page, user_id])).toEqual([
      ["ada's", "ada-pseudonym"],
      ["ada's, late", "ada-pseudonym"],
      ["ada's, late", "ada-pseudonym"],
      ["nobody's", undefined],
      ["ben's", "ben-pseudonym"],
    ]);
  });

  // The first batch leaves without a user id rather than wait. The pseudonym is still null, so the
  // next batch asks again.
  test("an account that can't be read holds nothing up", async () => {
    const { fetchMe, relay, record, sent } = setUp();
    fetchMe.mockRejectedValueOnce(new Error("offline"));
    record("1");
    await relay.flush();
    record("2");
    await relay.flush();
    expect(sent().map((body) => body.user_id)).toEqual([undefined, "ada-pseudonym"]);
  });
});
