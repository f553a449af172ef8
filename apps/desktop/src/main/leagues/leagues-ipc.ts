/*
 * Passes the league requests of the pages on to the service, one channel for each operation. The
 * reads and the creation answer with the parsed record or null, the change and the deletion with
 * whether the service accepted them. Input that its schema refuses gets the channel's empty value
 * instead.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  LeagueCreateInput,
  LeagueDeleteInput,
  LeagueDetail,
  LeagueDetailInput,
  LeagueFeedInput,
  LeaguePatchInput,
  LeaguesFeedResponse,
} from "@quillfield/validators/leagues";
import { z } from "zod";
import { fetchRecord, isAccepted } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { feedQuery } from "../core/feed-query";
import { handle } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

/**
 * An empty id would name no league, so it counts as a failed creation.
 */
const LeagueCreateResponse = z.object({ id: z.string().min(1) });

export function mountLeagueIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  // A call without input counts as {}, so a page needn't send any.
  handle(IPC.leagueFeed, { input: LeagueFeedInput.default({}), empty: null }, (asked) =>
    fetchRecord(signedFetch, `/api/leagues${feedQuery(asked)}`, LeaguesFeedResponse),
  );

  handle(IPC.leagueDetail, { input: LeagueDetailInput, empty: null }, ({ leagueId }) =>
    fetchRecord(signedFetch, apiPath`/api/leagues/${leagueId}`, LeagueDetail),
  );

  handle(IPC.leagueCreate, { input: LeagueCreateInput, empty: null }, (league) =>
    fetchRecord(signedFetch, "/api/leagues", LeagueCreateResponse, {
      method: "POST",
      body: JSON.stringify(league),
    }),
  );

  // The id goes into the path alone; the body holds just the fields to change.
  handle(IPC.leaguePatch, { input: LeaguePatchInput, empty: false }, ({ leagueId, ...change }) =>
    isAccepted(signedFetch, apiPath`/api/leagues/${leagueId}`, {
      method: "PATCH",
      body: JSON.stringify(change),
    }),
  );

  handle(IPC.leagueDelete, { input: LeagueDeleteInput, empty: false }, ({ leagueId }) =>
    isAccepted(signedFetch, apiPath`/api/leagues/${leagueId}`, { method: "DELETE" }),
  );
}
