import { GA4_EVENT_NAMES } from "@quillfield/analytics/vocabulary";
import { Ga4EventPayload } from "@quillfield/validators/analytics";
import type { KeyFile } from "../core/key-file";
import type { AnalyticsUser, AnalyticsUsers } from "./analytics-user";
import { readClientId } from "./client-id";
import type { DeviceDescription } from "./describe-device";

const SESSION_TIMEOUT_MS = 30 * 60 * 1_000;
const MAX_BATCH = 25;
const FLUSH_INTERVAL_MS = 15_000;
const MAX_BACKDATE_MS = 72 * 60 * 60 * 1_000;
const MAX_QUEUE = 500;

interface QueuedEvent {
  name: string;
  params: Ga4EventPayload["params"];
  userProperties: Ga4EventPayload["userProperties"];
  timestamp: number;
  user: AnalyticsUser;
}

export interface Ga4RelayOptions {
  /** Settles with any answer; rejects when there was none. */
  post: (body: string) => Promise<void>;
  storage: KeyFile;
  /** Asked anew before anything is kept, and before anything leaves. */
  consented: () => boolean;
  device: DeviceDescription;
  trafficType: string;
  users: AnalyticsUsers;
  now?: () => number;
}

export type Ga4Relay = ReturnType<typeof createGa4Relay>;

/** The one way out for usage data. Nothing here ever fails towards the caller. */
export function createGa4Relay(options: Ga4RelayOptions) {
  const { post, storage, consented, device, trafficType, users, now = Date.now } = options;
  let queue: QueuedEvent[] = [];
  let sessionId = 0;
  let lastEventAt = 0;
  let timer: NodeJS.Timeout | null = null;
  let run: Promise<void> | null = null;

  function record(payload: unknown): void {
    if (!consented()) return;
    const event = Ga4EventPayload.safeParse(payload).data;
    if (!event || !GA4_EVENT_NAMES.has(event.name)) return;
    const at = now();
    if (at - event.timestamp > MAX_BACKDATE_MS) return;

    const silence = at - lastEventAt;
    if (sessionId === 0 || silence > SESSION_TIMEOUT_MS) sessionId = Math.floor(at / 1_000);
    const engagement = lastEventAt === 0 ? 1 : Math.min(SESSION_TIMEOUT_MS, Math.max(1, silence));
    lastEventAt = at;

    if (queue.length >= MAX_QUEUE) queue.shift();
    queue.push({
      ...event,
      params: {
        ...event.params,
        session_id: sessionId,
        engagement_time_msec: engagement,
        ...(trafficType && { traffic_type: trafficType, debug_mode: true }),
      },
      user: users.current(),
    });
    if (queue.length >= MAX_BATCH) void flush();
    else armTimer();
  }

  function armTimer(): void {
    if (timer) return;
    timer = setTimeout(() => {
      timer = null;
      void flush();
    }, FLUSH_INTERVAL_MS);
    // What waits is sent when the app quits, which it mustn't keep from doing.
    timer.unref();
  }

  function flush(): Promise<void> {
    run ??= sendBatch().finally(() => {
      run = null;
    });
    return run;
  }

  /** What was recorded before the user declined must not leave, should they agree again later. */
  function drop(): void {
    queue = [];
  }

  async function sendBatch(): Promise<void> {
    const waiting = queue;
    const [first] = waiting;
    if (!first) return;
    if (!consented()) return drop();
    const { user } = first;
    // One request speaks of one user.
    const end = waiting.findIndex((event) => event.user !== user);
    const batch = waiting.splice(0, Math.min(MAX_BATCH, end < 0 ? waiting.length : end));
    if (user.pseudonym === null && user === users.current()) {
      await users.refresh();
      if (!consented()) drop();
      if (queue !== waiting) return;
    }
    try {
      await post(requestBody(batch, user));
    } catch {
      waiting.unshift(...batch);
      return;
    }
    // What the next user has left is as old, and has waited as long.
    if (end > 0) await sendBatch();
  }

  function requestBody(batch: readonly QueuedEvent[], { pseudonym }: AnalyticsUser): string {
    return JSON.stringify({
      client_id: readClientId(storage, now()),
      ...(pseudonym !== null && { user_id: pseudonym }),
      device,
      // Of advertising alone: whether anything is sent at all is decided above.
      consent: { ad_user_data: "DENIED", ad_personalization: "DENIED" },
      user_properties: Object.fromEntries(
        Object.entries(batch.at(-1)?.userProperties ?? {}).map(([key, value]) => [key, { value }]),
      ),
      events: batch.map(({ name, params }) => ({ name, params })),
      timestamp_micros: (batch[0]?.timestamp ?? 0) * 1_000,
    });
  }

  return {
    /** Takes one event as the page sent it. */
    record,
    /** Sends a batch of what waits, or drops it all when there is no consent. */
    flush,
    drop,
  };
}
