/*
 * Answers the page's request for its badges from the service, sending this machine's local day
 * along in a header.
 */
import { LOCAL_DAY_HEADER, MyBadgesResponse } from "@quillfield/validators/badges";
import { IPC } from "@quillfield/validators/ipc";
import { toLocalDay } from "@quillfield/validators/sessions";
import { fetchRecord } from "../core/api-client";
import { handleRequest } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

export function mountBadgeIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.badgesList, () => {
    // Worked out on each request, so an app left open past midnight sends the new day.
    const headers = { [LOCAL_DAY_HEADER]: toLocalDay(new Date()) };
    return fetchRecord(signedFetch, "/api/me/badges", MyBadgesResponse, { headers });
  });
}
