import { setTimeout as wait } from "node:timers/promises";
import { isDeepStrictEqual } from "node:util";
import { safeStorage } from "electron";
import { z } from "zod";
import type { KeyFile } from "../core/key-file";
import { quietly } from "../core/quietly";

const STORAGE_KEY = "quillfield.user";
const LAPSED_KEY = "quillfield.lapsed";

/** How long the page waits for the service before it shows whom it knows from last time. */
const PATIENCE_MS = 1_500;

/** The service extends a session when it is asked about it. */
const EXTEND_EVERY_MS = 3_600_000;

export const SessionUser = z.object({ id: z.string(), name: z.string(), email: z.string() });
export type SessionUser = z.infer<typeof SessionUser>;

/** Who is signed in, remembered so that the app also opens without the service. */
export function createSessionUser(deps: {
  storage: KeyFile;
  /** False as well when the session has lapsed. */
  hasSession(): boolean;
  /** The session's user as the service knows it; null when it is over, undefined without answer. */
  askService(): Promise<SessionUser | null | undefined>;
  onUpdated(user: SessionUser): void;
  /** The session was ended elsewhere. */
  onSessionOver(): Promise<void>;
  /** Nobody used it for too long: the same user is expected back. */
  onSessionLapsed(): void;
  patienceMs?: number;
}) {
  const { storage, hasSession, askService, patienceMs = PATIENCE_MS } = deps;
  let user: SessionUser | null | undefined;
  // Grows when somebody signs in or out: an answer asked for before is about another session.
  let sessions = 0;
  let confirming: Promise<void> | null = null;
  let answeredAt = 0;

  /** The service has said so; until it does, the last known user may go on without it. */
  const hasLapsed = () => storage.getItem(LAPSED_KEY) === "yes";
  function setLapsed(value: boolean): void {
    if (value === hasLapsed()) return;
    // For this run it holds in any case.
    quietly(() => storage.setItem(LAPSED_KEY, value ? "yes" : ""));
  }

  const known = () => {
    if (user === undefined) user = readUser(storage);
    return user;
  };

  function keep(next: SessionUser | null): void {
    user = next;
    writeUser(storage, next);
  }

  async function askWhetherItStands(): Promise<void> {
    const hadSession = hasSession();
    // One that had lapsed by a wrong clock stands again once that is set right.
    if (!hadSession && (hasLapsed() || !known())) return;
    const asked = sessions;
    const answer = await askService();
    if (answer === undefined || asked !== sessions) return;
    answeredAt = Date.now();
    if (answer === null && hadSession) return deps.onSessionOver();
    if (answer === null) {
      setLapsed(true);
      return deps.onSessionLapsed();
    }
    if (!hasLapsed() && isDeepStrictEqual(answer, known())) return;
    setLapsed(false);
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
    /** Whoever was signed in last, as far as this machine knows. */
    known,
    async get(): Promise<SessionUser | null> {
      await Promise.race([confirm(), wait(patienceMs)]);
      return hasLapsed() ? null : known();
    },
    /** Learns from the service whether the session still stands. Never rejects. */
    confirm,
    /** To be called all the time that the app runs: a session in use must not lapse. */
    async extend(): Promise<void> {
      // The clock may have been set back since.
      if (Math.abs(Date.now() - answeredAt) >= EXTEND_EVERY_MS) await confirm();
    },
    /** Answers whether somebody else was signed in until now, or is expected back. */
    begin(next: SessionUser): boolean {
      const former = known();
      sessions++;
      setLapsed(false);
      keep(next);
      return former !== null && former.id !== next.id;
    },
    end(): void {
      sessions++;
      setLapsed(false);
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
