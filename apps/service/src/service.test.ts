/*
 * Runs the whole service once, on its real HTTP and WebSocket address, and checks it from outside
 * as clients do. The service reads its time from `now`, so a test moves the service's clock by
 * assigning to that variable. The accounts `ada` and `ben` live as long as the service, and what
 * one test stores is still there for the next. The order therefore matters: the rejected patches
 * expect the mode that `ben` set a test earlier, and the log and review tests need the runs that
 * the first session test files. Tests that would upset this state sign in a user of their own.
 */
import { connect } from "node:net";
import { text } from "node:stream/consumers";
import { gzipSync } from "node:zlib";
import { MeResult } from "@quillfield/validators/account";
import { ActiveAdResponse } from "@quillfield/validators/ads";
import { LOCAL_DAY_HEADER, MyBadgesResponse } from "@quillfield/validators/badges";
import { HubEvent } from "@quillfield/validators/hub";
import { Language } from "@quillfield/validators/languages";
import { NotificationRow } from "@quillfield/validators/notifications";
import { PREFERENCE_DEFAULTS, PreferencesResult } from "@quillfield/validators/preferences";
import {
  RemoteSessionSummary,
  SessionAiReviewResponse,
  SessionSyncItem,
} from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { afterAll, beforeAll, describe, expect, onTestFinished, test } from "vitest";
import { WebSocket } from "ws";
import { z } from "zod";
import type { Service } from "./server";
import { signIn, startTestService } from "./testing";

const DAY = 24 * 60 * 60 * 1000;
/**
 * Shared with the service through the closure given in `beforeAll`. A test that moves it must put
 * it back, unless no later test minds.
 */
let now = Date.now();
let service: Service;
let ada: string;
let ben: string;

beforeAll(async () => {
  service = await startTestService({ now: () => now });
  ada = await signIn(service, "ada");
  ben = await signIn(service, "ben");
});
afterAll(() => service.close());

/**
 * The caller's headers are spread after the cookie, so they are added to it and would replace it
 * under the same name.
 */
const call = (
  cookie: string,
  method: string,
  path: string,
  body?: string | Uint8Array<ArrayBuffer>,
  headers: HeadersInit = {},
) => fetch(service.url + path, { method, body, headers: { cookie, ...headers } });

/**
 * Only for answers that should succeed: any status but 200 fails the test before the body is
 * parsed. Refusals go through `call`.
 */
async function read<Schema extends z.ZodType>(cookie: string, path: string, schema: Schema) {
  const response = await call(cookie, "GET", path);
  expect(response.status).toBe(200);
  return schema.parse(await response.json());
}

const sync = (cookie: string, ...sessions: SessionSyncItem[]) =>
  call(cookie, "POST", "/api/sessions/sync", JSON.stringify({ sessions }));

/**
 * A null id returns the session to the user's personal profile. The origin is built on the scheme
 * that `createService` falls back to.
 */
const setActive = (cookie: string, organizationId: string | null) =>
  call(cookie, "POST", "/api/auth/organization/set-active", JSON.stringify({ organizationId }), {
    "content-type": "application/json",
    origin: "quillfield-local:/",
  });

/**
 * `next` listens from the moment it is called and keeps nothing that came earlier, so call it
 * before the request that causes the event. `closed` listens from the start and can be awaited at
 * any time.
 */
async function openHub(cookie: string, headers = {}) {
  const socket = new WebSocket(`${service.url.replace("http", "ws")}/api/me/preferences/ws`, {
    headers: { cookie, ...headers },
  });
  // A refused handshake arrives as an error that names the HTTP status, which is what the tests of
  // 403 and 401 look for.
  await new Promise((resolve, reject) => socket.once("open", resolve).once("error", reject));
  return {
    next: () =>
      new Promise<HubEvent>((resolve) =>
        socket.once("message", (frame) => resolve(HubEvent.parse(JSON.parse(String(frame))))),
      ),
    closed: new Promise<void>((resolve) => socket.once("close", () => resolve())),
  };
}

describe("who may call", () => {
  test.each(["/api/me", "/api/me/preferences", "/api/sessions", "/api/notifications"])(
    "%s refuses a caller who isn't signed in",
    async (path) => {
      expect((await call("", "GET", path)).status).toBe(401);
    },
  );

  test("a caller who isn't signed in is refused before the body comes", async () => {
    const { host, hostname, port } = new URL(service.url);
    const socket = connect(Number(port), hostname);
    // Nine bytes are announced and none sent. A service that waited for the body would leave this
    // test hanging, as `text` resolves only once the connection has ended.
    socket.write(`POST /api/sessions/sync HTTP/1.1\r\nHost: ${host}\r\nContent-Length: 9\r\n\r\n`);
    expect(await text(socket)).toMatch("HTTP/1.1 401 ");
  });

  test("no other website reaches the service through the user's browser", async () => {
    // Another port is another origin, even on the same machine. Ada's cookie is valid here, so the
    // refusal can only come from the origin.
    const foreign = { origin: "http://localhost:3000" };
    expect((await call(ada, "POST", "/api/notifications/read-all", "", foreign)).status).toBe(403);
    await expect(openHub(ada, foreign)).rejects.toThrow("403");
    await expect(openHub("")).rejects.toThrow("401");
  });
});

describe("odd requests", () => {
  // This one ends with the blank line that closes the headers; `close` doesn't, so that a row can
  // add a header of its own after it.
  const upgrade = "Connection: Upgrade\r\nUpgrade: websocket\r\n\r\n";
  const close = "Connection: close\r\n";
  test.each([
    ["GET //", upgrade, 404],
    ["GET http://[/", upgrade, 400],
    ["GET /api/me/preferences/ws", upgrade, 400],
    ["GET http://[/", `${close}\r\n`, 400],
    ["GET /api/me", `${close}Content-Length: 2\r\n\r\n{}`, 200],
  ])("%s with %j is answered %i", async (line, rest, status) => {
    // Written by hand on a socket, because `fetch` takes neither a malformed address nor a GET
    // with a body.
    const { host, hostname, port } = new URL(service.url);
    const socket = connect(Number(port), hostname);
    socket.write(`${line} HTTP/1.1\r\nHost: ${host}\r\nCookie: ${ada}\r\n${rest}`);
    expect(await text(socket)).toMatch(`HTTP/1.1 ${status} `);
  });
});

describe("a new account", () => {
  test("finds a club, languages, an ad with its images and messages", async () => {
    const me = await read(ada, "/api/me", MeResult);
    expect(me).toMatchObject({ activeOrganizationId: null, orgRole: null });
    expect(me.organizations).toHaveLength(1);
    expect(me.analyticsUserId).not.toContain(me.user.id);

    const { languages } = await read(
      ada,
      "/api/languages",
      z.object({ languages: z.array(Language) }),
    );
    expect(languages[0]?.code).toBe("en");
    const flags = await (await call(ada, "GET", "/api/feature-flags")).json();
    expect(flags).toMatchObject({ flags: { isCodeModeAvailable: true } });

    const { ad } = await read(ada, "/api/ads/active", ActiveAdResponse);
    // Without an ad this loop would run zero times and prove nothing; the count of two variants
    // after it rules that out.
    for (const [variant, image] of Object.entries(ad?.assets["1"] ?? {})) {
      const answer = await call(ada, "GET", `/api/ads/asset/${ad?.id}/${variant}/${image.hash}`);
      const bytes = Buffer.from(await answer.arrayBuffer());
      expect(bytes.length).toBe(image.sizeBytes);
      // A WebP file is a RIFF container: four bytes of "RIFF", four of length, then the form type
      // at bytes 8 to 11.
      expect(bytes.subarray(8, 12).toString()).toBe("WEBP");
    }
    expect(Object.keys(ad?.assets["1"] ?? {})).toHaveLength(2);
  });

  test("reads its messages one by one and all at once", async () => {
    const list = () =>
      read(ada, "/api/notifications", z.object({ notifications: z.array(NotificationRow) }));
    const [first, second] = (await list()).notifications;
    expect(first?.title).toBe("Welcome to Quillfield");
    const path = `/api/notifications/${first?.id}/read`;
    // Ben's attempt comes first, while the message is still unread, and is answered as if the
    // message didn't exist.
    expect((await call(ben, "POST", path)).status).toBe(404);
    expect((await call(ada, "POST", path)).ok).toBe(true);
    expect((await list()).notifications.map(({ readAt }) => readAt !== null)).toEqual([
      true,
      false,
    ]);
    // `second` stems from the listing made before any reading, so this shows that it started out
    // unread.
    expect(second?.readAt).toBeNull();
    await call(ada, "POST", "/api/notifications/read-all");
    expect((await list()).notifications.every(({ readAt }) => readAt !== null)).toBe(true);
  });
});

test("members of a club can't read one another's email addresses", async () => {
  const cookie = await signIn(service, "dee");
  const [club] = (await read(cookie, "/api/me", MeResult)).organizations;
  // The later calls name no club, so one is made active first. The answer to this call joins the
  // list and is searched for addresses as well.
  const answers = [await setActive(cookie, club?.id ?? "")];
  // The last name repeats the first with a slash at its end, so that another spelling of the path
  // doesn't get past the refusal.
  for (const name of ["list-members", "get-full-organization", "list-members/"]) {
    answers.push(await call(cookie, "GET", `/api/auth/organization/${name}`));
  }
  expect(answers.map(({ status }) => status)).toEqual([200, 404, 404, 404]);
  for (const answer of answers) expect(await answer.text()).not.toContain("ada@");
});

describe("preferences and the account hub", () => {
  test("a change is kept and reaches every client of that user alone", async () => {
    const [first, second, other] = await Promise.all([openHub(ada), openHub(ada), openHub(ben)]);
    const events = Promise.all([first.next(), second.next()]);
    // Listens before Ada's change but is awaited only after Ben's own. It resolves with the first
    // frame that comes, so if Ada's patch had reached Ben, the comparison below would meet her
    // event instead of his.
    const othersEvent = other.next();
    const patch = { theme: "sea", soundVolume: 0.2 };
    await call(ada, "PATCH", "/api/me/preferences", JSON.stringify(patch));
    // The event carries just the changed keys, not the whole set of preferences.
    const event = { type: "preferences", data: patch };
    expect(await events).toEqual([event, event]);
    expect(await read(ada, "/api/me/preferences", PreferencesResult)).toEqual({
      ...PREFERENCE_DEFAULTS,
      ...patch,
    });

    const own = { mode: "dark" };
    await call(ben, "PATCH", "/api/me/preferences", JSON.stringify(own));
    expect(await othersEvent).toEqual({ type: "preferences", data: own });
  });

  test("a patch with an unknown key or a bad value changes nothing", async () => {
    // The first patch pairs a valid mode with an unknown key. Were it applied in part, the mode
    // would turn to "light" instead of staying "dark", as the test before left it.
    for (const patch of [{ mode: "light", colour: "red" }, { mode: "noon" }]) {
      const answer = await call(ben, "PATCH", "/api/me/preferences", JSON.stringify(patch));
      expect(answer.status).toBe(400);
    }
    expect((await read(ben, "/api/me/preferences", PreferencesResult)).mode).toBe("dark");
  });

  test("a switched profile is announced, and the end of a session ends its socket", async () => {
    // A user of its own, since revoking the sessions would sign out `ada` or `ben` for the tests
    // that follow.
    const cookie = await signIn(service, "cy");
    const hub = await openHub(cookie);
    const event = hub.next();
    const [club] = (await read(cookie, "/api/me", MeResult)).organizations;
    expect((await setActive(cookie, club?.id ?? "")).ok).toBe(true);
    expect((await event).type).toBe("account");
    expect(await read(cookie, "/api/me", MeResult)).toMatchObject({
      activeOrganizationId: club?.id,
      orgRole: "member",
    });
    await call(cookie, "POST", "/api/auth/revoke-sessions", "{}", {
      origin: service.url,
      "content-type": "application/json",
    });
    // There is nothing to compare: if the socket stayed open, this would wait until the test timed
    // out.
    await hub.closed;
  });
});

describe("typing sessions", () => {
  const syncItem = (ended_at: number, typing?: Parameters<typeof typedRun>[1]): SessionSyncItem => {
    const { summary, analysis, sourceText } = typedRun({ ended_at }, typing);
    return { summary, analysis, source_text: sourceText };
  };
  // Hides the imported `text` stream reader within this block.
  const text = "the quick brown fox jumps over the lazy dog and the others look on ".repeat(2);
  // The runs end 0, 0, 1, 1 and 2 days before `now`, the newest first, and miss a key at intervals
  // of 4 to 8.
  const runs = Array.from({ length: 5 }, (_, index) =>
    // Two runs end in the same millisecond, across a page's edge.
    syncItem(now - Math.floor(index / 2) * DAY, { text, missEvery: index + 4 }),
  );
  const [run] = runs as [SessionSyncItem];
  // The newest run. The log and review tests use it too, once the next test has filed it for Ada.
  const id = run.summary.session_id;

  test("are filed once and listed back page by page", async () => {
    const ids = runs.map(({ summary }) => summary.session_id);
    expect(await (await sync(ada, ...runs)).json()).toEqual({ accepted: ids, duplicates: [] });
    expect(await (await sync(ada, run)).json()).toEqual({ accepted: [], duplicates: [id] });

    const Page = z.object({
      sessions: z.array(RemoteSessionSummary),
      nextCursor: z.string().nullable(),
    });
    const listed: string[] = [];
    // An empty string stands for the first page, which is asked for without a cursor; null marks
    // the end. With a limit of 1, the two runs of the same millisecond fall on different pages.
    let cursor: string | null = "";
    while (cursor !== null) {
      const query: string = cursor && `cursor=${encodeURIComponent(cursor)}&`;
      const page: z.infer<typeof Page> = await read(ada, `/api/sessions?${query}limit=1`, Page);
      listed.push(...page.sessions.map(({ session_id }) => session_id));
      cursor = page.nextCursor;
    }
    // Sorted on both sides, as runs that end together have no order to rely on. A run that was
    // skipped or listed twice would still show.
    expect(listed.toSorted()).toEqual(ids.toSorted());

    const detail = await read(ada, `/api/sessions/${id}`, SessionSyncItem);
    expect(detail.summary).toMatchObject(run.summary);
    expect(detail.analysis).toEqual(run.analysis);
    expect((await call(ben, "GET", `/api/sessions/${id}`)).status).toBe(404);

    const summary = await read(ada, "/api/me/dashboard", z.object({ badgeCount: z.int() }));
    const { badges, stats } = await read(ada, "/api/me/badges", MyBadgesResponse);
    expect(summary.badgeCount).toBe(badges.length);
    expect(stats).toMatchObject({ totalRuns: 5, activeDays: 3 });
    // Earned by the last of the five runs and by the first, two days before it.
    const earnedAt = (id: string) => badges.find(({ badgeId }) => badgeId === id)?.earnedAt ?? 0;
    // Badges are dated in whole seconds: a run that ends at 5,789 ms earns at 5,000 ms. A day is a
    // whole number of seconds, so the difference below stays exactly two days.
    expect(earnedAt("diamond_fingers")).toBe(Math.floor(now / 1000) * 1000);
    expect(earnedAt("diamond_fingers") - earnedAt("first_steps")).toBe(2 * DAY);
    // Reading the badges again must neither award them anew nor change their dates.
    expect((await read(ada, "/api/me/badges", MyBadgesResponse)).badges).toEqual(badges);
    expect((await read(ben, "/api/me/badges", MyBadgesResponse)).badges).toEqual([]);
  });

  test("that come late from another machine count where they belong", async () => {
    const cleo = await signIn(service, "cleo");
    // Files a run that ended at the given minute, counted from a day ago, and returns the stats
    // after it.
    const typeAt = async (minute: number, accuracy: number) => {
      const item = syncItem(now - DAY + minute * 60_000, { text });
      await sync(cleo, { ...item, summary: { ...item.summary, accuracy } });
      return (await read(cleo, "/api/me/badges", MyBadgesResponse)).stats;
    };
    await typeAt(1, 96);
    await typeAt(3, 96);
    expect(await typeAt(4, 96)).toMatchObject({ totalRuns: 3, accuracyRunStreak: 3 });
    // Ordered by their end, the accuracies are now 96, 90, 96, 96, so the late run cuts the streak
    // to 2. Ordered by arrival it would have been 0. The run at minute 5 then makes it 3.
    expect(await typeAt(2, 90)).toMatchObject({ totalRuns: 4, accuracyRunStreak: 2 });
    expect(await typeAt(5, 96)).toMatchObject({ totalRuns: 5, accuracyRunStreak: 3 });
  });

  test("earn nothing later than now, however far ahead their clock was", async () => {
    const dee = await signIn(service, "dee");
    await sync(dee, syncItem(now + 400 * DAY));
    const { badges, stats } = await read(dee, "/api/me/badges", MyBadgesResponse);
    expect(badges.map(({ earnedAt }) => earnedAt)).toContain(Math.floor(now / 1000) * 1000);
    expect(Math.max(...badges.map(({ earnedAt }) => earnedAt))).toBeLessThanOrEqual(now);
    // The only run lies 400 days ahead, so it doesn't count as typing today.
    expect(stats?.currentStreak).toBe(0);
  });

  test.each([
    ["Asia/Tokyo", 9, 7],
    ["America/Los_Angeles", -8, 20],
  ])("typed in %s count by the calendar there", async (zone, offset, hour) => {
    const today = now;
    // Runs after a failure too, so the moved clock can't leak into the tests that follow.
    onTestFinished(() => {
      now = today;
    });
    const learner = await signIn(service, zone.replace("/", "-"));
    // The Canadian English format gives the day as year-month-day, the form that `local_day` has.
    const dayThere = () => new Intl.DateTimeFormat("en-CA", { timeZone: zone }).format(now);
    const readThere = async () => {
      const headers = { [LOCAL_DAY_HEADER]: dayThere() };
      const response = await call(learner, "GET", "/api/me/badges", undefined, headers);
      return MyBadgesResponse.parse(await response.json());
    };
    // The day of the service is another one at these hours.
    const goTo = (day: number, time: number) => {
      // `Date.UTC` carries hours outside 0 to 23 over to the next or previous day. In Tokyo 7 - 9
      // = -2 is 22:00 UTC the day before; in Los Angeles 20 + 8 = 28 is 04:00 UTC the day after.
      now = Date.UTC(2026, 0, day, time - offset);
    };

    // Seven days in a row, the 5th to the 11th, so the streak after each run is `day - 4`, from 1
    // to 7.
    for (let day = 5; day < 12; day++) {
      goTo(day, hour);
      const { summary, ...item } = syncItem(now);
      await sync(learner, { ...item, summary: { ...summary, local_day: dayThere() } });
      expect((await readThere()).stats).toMatchObject({ currentStreak: day - 4 });
    }
    const { badges, stats } = await readThere();
    expect(stats).toMatchObject({ activeDays: 7, longestStreak: 7 });
    expect(badges).toContainEqual({ badgeId: "on_fire", context: null, earnedAt: now });
    // Nothing was typed on the 12th, but that day isn't over, so the streak stands. An hour later
    // a whole day has been missed and it falls to 0.
    goTo(12, 23);
    expect((await readThere()).stats?.currentStreak).toBe(7);
    goTo(13, 0);
    expect((await readThere()).stats?.currentStreak).toBe(0);
  });

  test("keep their keystroke log, up to a size", async () => {
    const path = `/api/sessions/${id}/log`;
    // The run is filed, but its log is a separate upload that hasn't come yet.
    expect((await call(ada, "GET", path)).status).toBe(404);
    const log = gzipSync("[]");
    expect((await call(ada, "POST", path, log)).ok).toBe(true);
    expect(Buffer.from(await (await call(ada, "GET", path)).arrayBuffer())).toEqual(log);
    expect((await call(ada, "POST", path, new Uint8Array(9 * 1024 * 1024))).status).toBe(413);
    expect((await call(ben, "POST", path, log)).status).toBe(404);
  });

  test("are reviewed on request, in their own profile and within a daily allowance", async () => {
    const path = `/api/sessions/${id}/ai-review`;
    expect((await read(ada, path, SessionAiReviewResponse)).status).toBe("none");
    // This run was never synced. Its review is reported as "none" rather than refused, as a page
    // may ask before the run has arrived.
    const onItsWay = `/api/sessions/${typedRun().summary.session_id}/ai-review`;
    expect((await read(ada, onItsWay, SessionAiReviewResponse)).status).toBe("none");
    const asked = await call(ada, "POST", path);
    const answer = SessionAiReviewResponse.parse(await asked.json());
    expect(answer).toMatchObject({ status: "ready", generatedAt: now });
    // Of the five runs three ended before this one. The fourth ended in the same millisecond and
    // doesn't count as earlier.
    expect(answer.review?.trendNote).toContain("your last 3 runs");
    expect(await read(ada, path, SessionAiReviewResponse)).toEqual(answer);

    const [club] = (await read(ada, "/api/me", MeResult)).organizations;
    // The run belongs to the personal profile, so the same user can't find it while a club is
    // active.
    await setActive(ada, club?.id ?? "");
    expect((await call(ada, "GET", path)).status).toBe(404);
    await setActive(ada, null);

    const assessment = syncItem(now);
    assessment.summary.mode = "assessment";
    const more = Array.from({ length: 30 }, () => syncItem(now, { text: "a few words" }));
    await sync(ada, assessment, ...more);
    const request = (item?: SessionSyncItem) =>
      call(ada, "POST", `/api/sessions/${item?.summary.session_id}/ai-review`);
    // Refused before anything is stored, so it takes nothing from the day's allowance.
    const refused = await request(assessment);
    expect([refused.status, await refused.json()]).toEqual([
      409,
      { error: { code: "not_reviewable" } },
    ]);
    // With the review asked for above, these 29 make 30, the full allowance, all requested at the
    // same `now`.
    for (const item of more.slice(0, 29)) expect((await request(item)).status).toBe(200);
    // Half a day later the 30 requests still count, and they stop counting in another half. At
    // exactly one day old they no longer do, so the last request succeeds.
    now += DAY / 2;
    const limited = await request(more.at(-1));
    expect([limited.status, await limited.json()]).toEqual([
      429,
      { error: { code: "rate_limited", retryAfterMs: DAY / 2 } },
    ]);
    now += DAY / 2;
    expect((await request(more.at(-1))).status).toBe(200);
  });
});
