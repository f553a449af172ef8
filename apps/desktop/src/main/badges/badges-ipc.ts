import { MyBadgesResponse } from "@quillfield/validators/badges";
import { IPC } from "@quillfield/validators/ipc";
import { fetchRecord } from "../core/api-client";
import { handleRequest } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";

export function mountBadgeIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.badgesList, () => fetchRecord(signedFetch, "/api/me/badges", MyBadgesResponse));
}
