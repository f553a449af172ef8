import type { z } from "zod";
import { readBytes } from "./read-bytes";
import type { SignedFetch, SignedFetchOptions } from "./signed-fetch";

export const MAX_BUNDLE_DOWNLOAD_BYTES = 32 * 1024 * 1024;

export type ApiClient = ReturnType<typeof createApiClient>;

/** Reads what the service answers to a plain GET. */
export function createApiClient(signedFetch: SignedFetch) {
  return {
    /** The parsed JSON answer; null on any failure. */
    async apiGet(path: string): Promise<unknown> {
      try {
        const response = await signedFetch(path);
        return response.ok ? await response.json() : null;
      } catch (error) {
        console.error(`[ipc] apiGet ${path} failed`, error);
        return null;
      }
    },

    /** The answer's bytes; null on a refusal or a body beyond the limit. Rejects when offline. */
    async apiGetBytes(path: string): Promise<Uint8Array | null> {
      const response = await signedFetch(path);
      if (!response.ok) return null;
      const bytes = await readBytes(response, MAX_BUNDLE_DOWNLOAD_BYTES);
      if (!bytes) {
        const length = response.headers.get("content-length") ?? "unknown";
        console.error(`[ipc] apiGetBytes ${path} refused: ${length} bytes exceeds cap`);
      }
      return bytes;
    },
  };
}

/** Sends a request and answers the record in its JSON body; null on any failure. */
export async function fetchRecord<Schema extends z.ZodType>(
  signedFetch: SignedFetch,
  path: string,
  schema: Schema,
  options?: SignedFetchOptions,
): Promise<z.output<Schema> | null> {
  try {
    const response = await signedFetch(path, options);
    if (!response.ok) return null;
    return schema.safeParse(await response.json()).data ?? null;
  } catch {
    return null;
  }
}

/** Sends a request whose answer is its status alone; null when there is none. */
export async function fetchStatus(
  signedFetch: SignedFetch,
  path: string,
  options?: SignedFetchOptions,
): Promise<number | null> {
  try {
    const response = await signedFetch(path, options);
    await response.body?.cancel();
    return response.status;
  } catch {
    return null;
  }
}

export const isSuccess = (status: number | null): boolean =>
  status !== null && status >= 200 && status < 300;

/** The same, for whoever needs no more than whether it was accepted. */
export const isAccepted = async (...request: Parameters<typeof fetchStatus>): Promise<boolean> =>
  isSuccess(await fetchStatus(...request));
