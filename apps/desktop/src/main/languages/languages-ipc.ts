/*
 * Answers a page's request for the languages with what the service lists, all or none: a language
 * that can't be read, or a failed request, gives an empty list.
 */
import { IPC } from "@quillfield/validators/ipc";
import { Language } from "@quillfield/validators/languages";
import { z } from "zod";
import { fetchRecord } from "../core/api-client";
import { handleRequest } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

const LanguagesAnswer = z.object({ languages: z.array(Language).default([]) });

export function mountLanguagesIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.languagesList, async () => {
    const answer = await fetchRecord(signedFetch, "/api/languages", LanguagesAnswer);
    return answer?.languages ?? [];
  });
}
