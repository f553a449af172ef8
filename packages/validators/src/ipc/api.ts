import type { CallEntry, PushEntry } from "./channels";
import { contract } from "./contract";

export interface PlatformFacts {
  readonly os: string;
  readonly osVersion: string;
  readonly arch: string;
}

type ApiFunction<Entry> =
  Entry extends CallEntry<infer Parameters, infer _Payload, infer Answer>
    ? (...parameters: Parameters) => Promise<Answer>
    : Entry extends PushEntry<infer Payload>
      ? (
          listener: (...payload: Payload extends undefined ? [] : [payload: Payload]) => void,
        ) => () => void
      : never;

type ApiGroups = {
  [Group in keyof typeof contract]: {
    [Name in keyof (typeof contract)[Group]]: ApiFunction<(typeof contract)[Group][Name]>;
  };
};

/** The page's only door to the main process. `debug` exists in local and staging builds alone. */
export type Api = Omit<ApiGroups, "debug"> &
  Partial<Pick<ApiGroups, "debug">> & { platform: PlatformFacts };

declare global {
  interface Window {
    api: Api;
  }
}

export interface Bridge {
  /** Sends one call and answers what the main process answered. */
  invoke(channel: string, payload?: unknown): Promise<unknown>;
  /** Calls `listener` with the payload alone, never the shell's event, until unsubscribed. */
  subscribe(channel: string, listener: (payload: unknown) => void): () => void;
  platform: PlatformFacts;
  debugTools: boolean;
}

/** Builds `api` from the contract: one function a channel, in the contract's order. */
export function createApi({ invoke, subscribe, platform, debugTools }: Bridge): Api {
  const toFunction = (entry: CallEntry<unknown[], unknown, unknown> | PushEntry<unknown>) => {
    if (entry.kind === "call") {
      return (...parameters: unknown[]) => {
        const payload = entry.toPayload(...parameters);
        return payload === undefined ? invoke(entry.channel) : invoke(entry.channel, payload);
      };
    }
    return (listener: (...payload: unknown[]) => void) =>
      subscribe(entry.channel, (payload) =>
        entry.kind === "signal" ? listener() : listener(payload),
      );
  };

  const api: Record<string, unknown> = {};
  for (const [group, entries] of Object.entries(contract)) {
    if (group === "debug" && !debugTools) continue;
    api[group] = Object.fromEntries(
      Object.entries(entries).map(([name, entry]) => [name, toFunction(entry)]),
    );
    if (group === "config") api.platform = platform;
  }
  return api as Api;
}
