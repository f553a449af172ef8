/*
 * Answers the app's IPC calls about throwdowns with requests to the service, all through the
 * signed fetch that the two mount functions are given. Calls that expect a record go through
 * fetchRecord with a schema for the answer and have null as their empty value. Changing and
 * deleting only need a yes or no, so they use isAccepted and false.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  ThrowdownByCodeInput,
  ThrowdownCreateInput,
  ThrowdownCreateResult,
  ThrowdownDeleteInput,
  ThrowdownDetail,
  ThrowdownDetailInput,
  ThrowdownFeedInput,
  ThrowdownJoinInput,
  ThrowdownJoinResult,
  ThrowdownLiveInput,
  ThrowdownPatchInput,
  ThrowdownResultsInput,
  ThrowdownResultsResponse,
  ThrowdownsFeedResponse,
  ThrowdownsLiveResponse,
} from "@quillfield/validators/throwdowns";
import { z } from "zod";
import { fetchRecord, isAccepted } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { feedQuery } from "../core/feed-query";
import { handle } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

export function mountThrowdownRestIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handle(IPC.throwdownCreate, { input: ThrowdownCreateInput, empty: null }, (race) =>
    fetchRecord(signedFetch, "/api/throwdowns", ThrowdownCreateResult, post(race)),
  );

  // z.unknown() accepts any value, so this answer has no checked shape and its reader must narrow
  // it.
  handle(IPC.throwdownByCode, { input: ThrowdownByCodeInput, empty: null }, ({ code }) =>
    fetchRecord(signedFetch, apiPath`/api/throwdowns/by-code/${code}`, z.unknown()),
  );

  handle(IPC.throwdownJoin, { input: ThrowdownJoinInput, empty: null }, ({ code }) =>
    fetchRecord(signedFetch, "/api/throwdowns/join", ThrowdownJoinResult, post({ code })),
  );

  handle(IPC.throwdownDetail, { input: ThrowdownDetailInput, empty: null }, ({ throwdownId }) =>
    fetchRecord(signedFetch, apiPath`/api/throwdowns/${throwdownId}`, ThrowdownDetail),
  );
}

export function mountThrowdownsFeedIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  // The default lets the feed be asked without any input.
  const feedInput = ThrowdownFeedInput.default({});
  // The input is spread last, so a scope given there would replace "standalone".
  handle(IPC.throwdownFeed, { input: feedInput, empty: null }, (asked) => {
    // A league's races come with their league.
    const query = feedQuery({ scope: "standalone", ...asked });
    return fetchRecord(signedFetch, `/api/throwdowns${query}`, ThrowdownsFeedResponse);
  });

  handle(IPC.throwdownResults, { input: ThrowdownResultsInput, empty: null }, ({ throwdownId }) =>
    fetchRecord(
      signedFetch,
      apiPath`/api/throwdowns/${throwdownId}/results`,
      ThrowdownResultsResponse,
    ),
  );

  handle(IPC.throwdownLive, { input: ThrowdownLiveInput, empty: null }, async ({ ids }) => {
    // Nothing to ask for, so no request is made. Otherwise the ids travel as one parameter: a and
    // b become ids=a%2Cb.
    if (ids.length === 0) return { throwdowns: [] };
    const query = new URLSearchParams({ ids: ids.join(",") });
    return fetchRecord(signedFetch, `/api/throwdowns/live?${query}`, ThrowdownsLiveResponse);
  });

  // The id goes into the path and only the remaining fields into the body. JSON.stringify drops
  // undefined fields, whereas a null is sent.
  handle(
    IPC.throwdownPatch,
    { input: ThrowdownPatchInput, empty: false },
    ({ throwdownId, ...change }) =>
      isAccepted(signedFetch, apiPath`/api/throwdowns/${throwdownId}`, {
        method: "PATCH",
        body: JSON.stringify(change),
      }),
  );

  handle(IPC.throwdownDelete, { input: ThrowdownDeleteInput, empty: false }, ({ throwdownId }) =>
    isAccepted(signedFetch, apiPath`/api/throwdowns/${throwdownId}`, { method: "DELETE" }),
  );
}

/**
 * Declared below its users, which works because the handlers reach for it only when a call comes
 * in, after the module has loaded.
 */
const post = (body: object) => ({ method: "POST", body: JSON.stringify(body) });
