import type { NotificationPermission, PlatformInfo } from "@quillfield/validators/onboarding";
import type { PermissionModule } from "../core/mac-module";
import { TIMED_OUT, withTimeout } from "../core/with-timeout";

const STATUS_TIMEOUT_MS = 3_000;
/** The system's question stays open until the user answers it. */
const REQUEST_TIMEOUT_MS = 120_000;

export type NotificationPermissionReader = ReturnType<typeof createNotificationPermission>;

/** What the system permits. macOS alone can tell; an answer that can't be had is "unknown". */
export function createNotificationPermission({ os }: PlatformInfo, native: PermissionModule) {
  let reading: Promise<NotificationPermission> | null = null;

  async function readStatus(): Promise<NotificationPermission> {
    try {
      const asked = Promise.resolve(native.status());
      return toPermission(await withTimeout(asked, STATUS_TIMEOUT_MS));
    } catch {
      return "unknown";
    }
  }

  async function status(): Promise<NotificationPermission> {
    if (os !== "mac") return "unknown";
    reading ??= readStatus().finally(() => {
      reading = null;
    });
    return reading;
  }

  return {
    status,
    /** Has the system ask the user, if it never did. */
    async request(): Promise<NotificationPermission> {
      if (os !== "mac") return "unknown";
      try {
        const asked = Promise.resolve(native.request());
        const answer = await withTimeout(asked, REQUEST_TIMEOUT_MS);
        return answer === TIMED_OUT ? status() : toPermission(answer);
      } catch {
        return "unknown";
      }
    },
  };
}

function toPermission(answer: unknown): NotificationPermission {
  if (answer === "authorized") return "granted";
  return answer === "denied" || answer === "not-determined" ? answer : "unknown";
}
