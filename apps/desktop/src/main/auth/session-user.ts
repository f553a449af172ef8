import { setTimeout as wait } from "node:timers/promises";
import { isDeepStrictEqual } from "node:util";
import { safeStorage } from "electron";
import { z } from "zod";
import type { KeyFile } from "../core/key-file";

const STORAGE_KEY = "quillfield.user";

/** How long the page waits for the service before it shows whom it knows from last time. */
const PATIENCE_MS = 1_500;

export const SessionUser = z.object({ id: z.string(), name: z.string(), email: z.string() });
export type SessionUser = z.infer<typeof SessionUser>;

/** Who is signed in, remembered so that the app also opens without the service. */
export function createSessionUser(deps: {
  storage: KeyFile;
  hasSession(): boolean;
  /** The session's user as the service knows it; null when it is over, undefined without answer. */
  askService(): Promise<SessionUser | null | undefined>;
  onUpdated(user: SessionUser): void;
  onSessionOver(): Promise<void>;
  patienceMs?: number;
}) {
  const { storage, hasSession, askService, patienceMs = PATIENCE_MS } = deps;
  let user: SessionUser | null | undefined;
  // Grows when somebody signs in or out: an answer asked for before is about another session.
  let sessions = 0;
  let confirming: Promise<void> | null = null;

  const known = () => {
    if (user === undefined) user = readUser(storage);
    return user;
  };

  function keep(next: SessionUser | null): void {
    user = next;
    writeUser(storage, next);
  }

  async function askWhetherItStands(): Promise<void> {
    if (!hasSession()) return;
    const asked = sessions;
    const answer = await askService();
    if (answer === undefined || asked !== sessions) return;
    if (answer === null) return deps.onSessionOver();
    if (isDeepStrictEqual(answer, known())) return;
    keep(answer);
    deps.onUpdated(answer);
  }

  /** A session that is over has many requests refused at once: one question answers them all. */
  function confirm(): Promise<void> {
    confirming ??= askWhetherItStands().finally(() => {
      confirming = null;
    });
    return confirming;
  }

  return {
    async get(): Promise<SessionUser | null> {
      await Promise.race([confirm(), wait(patienceMs)]);
      return hasSession() ? known() : null;
    },
    /** Learns from the service whether the session still stands. Never rejects. */
    confirm,
    begin(next: SessionUser): void {
      sessions++;
      keep(next);
    },
    end(): void {
      sessions++;
      keep(null);
    },
  };
}

function readUser(storage: KeyFile): SessionUser | null {
  const stored = storage.getItem(STORAGE_KEY);
  if (typeof stored !== "string" || stored === "") return null;
  try {
    const text = safeStorage.decryptString(Buffer.from(stored, "base64"));
    return SessionUser.parse(JSON.parse(text));
  } catch {
    return null;
  }
}

function writeUser(storage: KeyFile, user: SessionUser | null): void {
  try {
    if (!user) {
      if (storage.getItem(STORAGE_KEY)) storage.setItem(STORAGE_KEY, "");
      return;
    }
    // As with the session itself: without encryption it lasts for the run.
    if (!safeStorage.isEncryptionAvailable()) return;
    const encrypted = safeStorage.encryptString(JSON.stringify(user));
    storage.setItem(STORAGE_KEY, encrypted.toString("base64"));
  } catch (error) {
    console.error("[auth] could not remember the signed-in user", error);
  }
}
