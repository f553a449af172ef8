/*
 * Answers the channels that list, download and reveal resources. A list goes from the service into
 * the store's catalog and is read back from there, so the previous one serves while the service
 * can't. A download finds its entry in that catalog, takes the cached file or fetches and checks a
 * new one, and has the store copy it to the downloads folder. Failed fetches and saves come back
 * as codes that the caller can tell apart.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  RESOURCE_MAX_BYTES,
  type ResourceDownloadResult,
  ResourceIdInput,
  ResourceListResponse,
  type ResourceSummary,
} from "@quillfield/validators/resources";
import { shell } from "electron";
import { z } from "zod";
import { fetchRecord } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { handle, handleRequest } from "../core/handle";
import { readBytes } from "../core/read-bytes";
import type { SignedFetch } from "../core/signed-fetch";
import { HASH, hashOf, type ResourceStore } from "./resource-store";

type Refusal = Extract<ResourceDownloadResult, { ok: false }>;

const refuse = (code: Refusal["code"]): Refusal => ({ ok: false, code });

/**
 * A missing resources field becomes an empty list and replaces the stored one; a malformed entry
 * fails the whole answer instead.
 */
const Catalog = z.object({ resources: ResourceListResponse.shape.resources.default([]) });

export function mountResourcesIpc({
  signedFetch,
  store,
  downloadsFolder,
}: {
  signedFetch: SignedFetch;
  /**
   * Called at each use and not while mounting.
   */
  store: () => ResourceStore;
  downloadsFolder: string;
}): void {
  handleRequest(IPC.resourcesList, async () => {
    const answer = await fetchRecord(signedFetch, "/api/resources", Catalog);
    if (answer) {
      try {
        store().catalog.write(answer.resources);
      } catch (error) {
        // A failed write doesn't fail the call: the read below then returns what was stored
        // before.
        console.error("[resources] the list was not stored", error);
      }
    }
    const stored = store().catalog.read();
    // An empty list from the service stays an empty list; null means that there was neither an
    // answer nor anything stored.
    return answer || stored.length > 0 ? stored : null;
  });

  /** Nothing in here may wait: two downloads would choose the same free name. */
  function save(
    entry: ResourceSummary,
    cachePath: () => string,
    fromCache: boolean,
  ): ResourceDownloadResult {
    try {
      // cachePath is called inside the try, so that a put that throws becomes write_failed too.
      const path = store().saveToDownloads(entry, cachePath(), downloadsFolder);
      return { ok: true, path, fromCache };
    } catch (error) {
      console.error(`[resources] ${entry.id} was not saved`, error);
      return refuse("write_failed");
    }
  }

  async function download(id: string): Promise<ResourceDownloadResult> {
    const entry = store().catalog.find(id);
    if (!entry) return refuse("not_found");
    // Asked for by the entry's current hash, so a cached file of an earlier edition doesn't count.
    const cached = store().cachedPath(id, entry.hash);
    if (cached) return save(entry, () => cached, true);
    const file = await fetchFile(signedFetch, entry);
    // A string is the reason for a refusal; anything else is the bytes.
    return typeof file === "string"
      ? refuse(file)
      : save(entry, () => store().put(entry, file), false);
  }

  handle(IPC.resourcesDownload, { input: ResourceIdInput, empty: refuse("not_found") }, ({ id }) =>
    download(id),
  );

  handle(IPC.resourcesReveal, { input: ResourceIdInput, empty: false }, ({ id }) => {
    const path = store().lastSavedPath(id);
    if (!path) return false;
    shell.showItemInFolder(path);
    return true;
  });
}

/** The file's bytes, or why there are none. */
async function fetchFile(
  signedFetch: SignedFetch,
  { id, hash }: ResourceSummary,
): Promise<Uint8Array | Refusal["code"]> {
  try {
    const response = await signedFetch(apiPath`/api/resources/${id}/file`);
    if (response.status === 404) return "not_found";
    // A body beyond the limit ends as null, like a refused status, and both are reported as
    // network.
    const bytes = response.ok ? await readBytes(response, RESOURCE_MAX_BYTES) : null;
    if (!bytes) return "network";
    // A hotel's sign-in page, say, would be kept as the file from then on. What is no hash at all
    // is no fault of the network: the store refuses it.
    const isAnother = hashOf(bytes) !== hash;
    return isAnother && HASH.test(hash) ? "network" : bytes;
  } catch {
    return "network";
  }
}
