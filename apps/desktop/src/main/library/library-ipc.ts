/*
 * Connects the library channels to the service. Both lists answer null when the service's answer
 * can't be had or read, so a page can tell a failure from an empty list. A text goes through
 * readText, which gives a reason in place of the body when it fails; recording an opening gives a
 * plain yes or no.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  LibraryRecentResponse,
  LibraryTextDetail,
  LibraryTextInput,
  type LibraryTextResult,
  LibraryTextSummary,
} from "@quillfield/validators/library";
import { z } from "zod";
import { fetchRecord, isAccepted } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { handle, handleRequest } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

/**
 * One text that can't be read fails the whole list; only a missing member becomes an empty one.
 */
const TextsAnswer = z.object({ texts: z.array(LibraryTextSummary).default([]) });

export function mountLibraryIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.libraryList, async () => {
    const answer = await fetchRecord(signedFetch, "/api/library/texts", TextsAnswer);
    return answer?.texts ?? null;
  });

  handleRequest(IPC.libraryRecent, async () => {
    const answer = await fetchRecord(signedFetch, "/api/library/recent", LibraryRecentResponse);
    return answer?.recent ?? null;
  });

  handle(
    IPC.libraryGetText,
    { input: LibraryTextInput, empty: { ok: false, code: "network" } },
    (input) => readText(signedFetch, input),
  );

  handle(
    IPC.libraryRecordOpened,
    { input: LibraryTextInput, empty: false },
    ({ groupId, language }) =>
      isAccepted(signedFetch, apiPath`/api/library/texts/${groupId}/opened`, {
        method: "POST",
        body: JSON.stringify({ language }),
      }),
  );
}

/**
 * Never rejects: a request that throws, a body that isn't JSON and one that doesn't fit the schema
 * all end as "network".
 */
async function readText(
  signedFetch: SignedFetch,
  { groupId, language }: LibraryTextInput,
): Promise<LibraryTextResult> {
  try {
    const path = apiPath`/api/library/texts/${groupId}?language=${language}`;
    const response = await signedFetch(path);
    // Has to come before the check of ok, which is false for a 404 as well.
    if (response.status === 404) return { ok: false, code: "not_found" };
    if (!response.ok) return { ok: false, code: "network" };
    const { body, specialCharacters } = LibraryTextDetail.parse(await response.json());
    return { ok: true, body, specialCharacters };
  } catch {
    return { ok: false, code: "network" };
  }
}
