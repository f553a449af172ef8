import type { KeyFile } from "./key-file";
import { parseJson } from "./parse-json";

/** The JSON under a key of a key file; undefined when there is none that can be read. */
export function readStoredJson(storage: KeyFile, key: string): unknown {
  const text = storage.getItem(key);
  return typeof text === "string" ? parseJson(text) : undefined;
}
