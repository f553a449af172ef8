import {
  PartialPreferences,
  type PreferencesPatch,
  PreferencesResult,
} from "@quillfield/validators/preferences";
import type { ApiClient } from "../core/api-client";
import type { AppMeta } from "../core/app-meta";
import { parseJson } from "../core/parse-json";
import type { SignedFetch } from "../core/signed-fetch";

const PATH = "/api/me/preferences";
const UNSENT_KEY = "unsent_preferences";

export type AccountPreferences = ReturnType<typeof createAccountPreferences>;

/**
 * The preferences that the account has and those chosen here. A choice is kept, also over a
 * restart, until the service has it; until then nothing that the service says may undo it.
 */
export function createAccountPreferences(deps: {
  signedFetch: SignedFetch;
  apiGet: ApiClient["apiGet"];
  meta: AppMeta;
  /** The account's values have changed, here or on another machine. */
  onChanged(patch: PartialPreferences): void;
}) {
  const { signedFetch, apiGet, meta, onChanged } = deps;
  const unsent = new Map<string, unknown>(Object.entries(readUnsent(meta)));
  /** What the service said of unsent ones. */
  const heldBack = new Map<string, unknown>();
  let choices = 0;
  let sending: Promise<boolean> | null = null;

  const keep = () => meta.set(UNSENT_KEY, JSON.stringify(Object.fromEntries(unsent)));

  /** Sends choice after choice, since one that the service refuses mustn't take others along. */
  async function sendAll(): Promise<boolean> {
    let areAllTaken = true;
    for (let next = first(unsent); next; next = first(unsent)) {
      const [key, value] = next;
      const answer = await send(key, value);
      if (answer === "unanswered") return false;
      if (answer === "refused") areAllTaken = false;
      // Another value may have been chosen in the meantime.
      if (unsent.get(key) !== value) continue;
      unsent.delete(key);
      keep();
      if (heldBack.has(key)) onChanged({ [key]: heldBack.get(key) });
      heldBack.delete(key);
    }
    return areAllTaken;
  }

  async function send(key: string, value: unknown): Promise<"taken" | "refused" | "unanswered"> {
    try {
      const body = JSON.stringify({ [key]: value });
      const response = await signedFetch(PATH, { method: "PATCH", body });
      await response.body?.cancel();
      if (response.ok) return "taken";
      return [400, 422].includes(response.status) ? "refused" : "unanswered";
    } catch (error) {
      console.error("[ipc] preferences patch failed", error);
      return "unanswered";
    }
  }

  /** Answers whether the service has taken all that was chosen here. */
  function sendUnsent(): Promise<boolean> {
    sending ??= sendAll().finally(() => {
      sending = null;
    });
    return sending;
  }

  return {
    sendUnsent,

    choose(patch: PreferencesPatch): Promise<boolean> {
      choices++;
      for (const [key, value] of Object.entries(patch)) unsent.set(key, value);
      keep();
      return sendUnsent();
    },

    /**
     * For a page that has just started: its own copy of a choice is lost when the browser dies soon
     * after it, and without the service nobody else could say what was chosen.
     */
    tellUnsent(): void {
      if (unsent.size > 0) onChanged(Object.fromEntries(unsent));
    },

    /** All of them; null when the service can't be asked or answers nonsense. */
    async read(): Promise<PreferencesResult | null> {
      let asked: number;
      let body: unknown;
      do {
        asked = choices;
        await sendUnsent();
        body = await apiGet(PATH);
        // An answer that is older than the last choice would undo it.
      } while (body !== null && asked !== choices);
      if (body === null) return null;
      const preferences = PreferencesResult.safeParse(body);
      if (!preferences.success) {
        console.error("[ipc] wire shape mismatch for the preferences", preferences.error);
        return null;
      }
      return { ...preferences.data, ...Object.fromEntries(unsent) };
    },

    /** Takes in what the service tells of a change, the echo of one made here included. */
    receive(patch: PartialPreferences): void {
      const free = Object.entries(patch).filter(([key, value]) => {
        if (unsent.has(key)) heldBack.set(key, value);
        return !unsent.has(key);
      });
      if (free.length > 0) onChanged(Object.fromEntries(free));
    },

    /** To be called when somebody signs in or out: one user's choices are no other's. */
    forget(): void {
      choices++;
      unsent.clear();
      heldBack.clear();
      keep();
    },
  };
}

const first = <Key, Value>(map: Map<Key, Value>) => map.entries().next().value;

const readUnsent = (meta: AppMeta): PartialPreferences =>
  PartialPreferences.safeParse(parseJson(meta.get(UNSENT_KEY) ?? "")).data ?? {};
