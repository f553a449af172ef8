import { IPC } from "@quillfield/validators/ipc";
import type { AppContext } from "../app-context";
import { broadcast } from "../core/push";
import type { FeatureHooks } from "../feature";
import { createAccountHub } from "./account-hub";
import type { AccountNews } from "./route-hub-message";

/** Passes on to the pages what the account hub reports. */
export function startPreferenceSync({
  auth,
  preferences,
  socketUrl,
  signedWsHeaders,
}: AppContext): FeatureHooks {
  function takeNews(news: AccountNews) {
    switch (news.kind) {
      case "preferences":
        return preferences.receive(news.preferences);
      case "account":
        return broadcast(IPC.appOnAccountUpdated);
      case "roadmap":
        return broadcast(IPC.appOnRoadmapUpdated);
    }
  }

  const hub = createAccountHub({
    url: socketUrl("/api/me/preferences/ws"),
    getHeaders: signedWsHeaders,
    onNews: takeNews,
    onClose() {
      // The service closes it when the session is ended elsewhere.
      auth.confirmSession();
      // Or it is away: the pages find out by asking for the account.
      broadcast(IPC.appOnAccountUpdated);
    },
  });
  hub.start();
  return { onSignedIn: hub.rebind, onSignedOut: hub.rebind };
}
