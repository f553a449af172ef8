import type { KeyFile } from "./key-file";

/** The JSON under a key of a key file; undefined when there is none that can be read. */
export function readStoredJson(storage: KeyFile, key: string): unknown {
  const text = storage.getItem(key);
  if (typeof text !== "string" || text === "") return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
