import { IPC } from "@quillfield/validators/ipc";
import { broadcast } from "../core/push";
import { socketUrl } from "../core/signed-fetch";
import { type AccountHub, createAccountHub } from "./account-hub";
import type { AccountNews } from "./route-hub-message";

/** Passes on to the pages what the account hub reports. */
export function startPreferenceSync(deps: {
  apiBaseUrl: string;
  signedWsHeaders: Parameters<typeof createAccountHub>[0]["getHeaders"];
}): AccountHub {
  const hub = createAccountHub({
    url: socketUrl("/api/me/preferences/ws", deps.apiBaseUrl),
    getHeaders: deps.signedWsHeaders,
    onNews: pushNews,
  });
  hub.start();
  return hub;
}

function pushNews(news: AccountNews) {
  switch (news.kind) {
    case "preferences":
      return broadcast(IPC.appOnPreferencesUpdated, news.preferences);
    case "account":
      return broadcast(IPC.appOnAccountUpdated);
    case "roadmap":
      return broadcast(IPC.appOnRoadmapUpdated);
  }
}
