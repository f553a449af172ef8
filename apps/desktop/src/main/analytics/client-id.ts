import { randomInt } from "node:crypto";
import type { KeyFile } from "../core/key-file";

export const CLIENT_ID_KEY = "ga4ClientId";

/** The id under which this machine reports; made when it is first needed. */
export function readClientId(storage: KeyFile, now: number): string {
  const stored = storage.getItem(CLIENT_ID_KEY);
  if (typeof stored === "string" && stored !== "") return stored;
  const id = createClientId(now);
  storage.setItem(CLIENT_ID_KEY, id);
  return id;
}

export const createClientId = (now: number): string =>
  `${randomInt(1_000_000_000, 10_000_000_000)}.${Math.floor(now / 1_000)}`;
