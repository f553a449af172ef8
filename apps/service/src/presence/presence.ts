/*
 * Serves the list of who is online as JSON, and hands sockets to the shared presence object's
 * `join`.
 */
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";

export function createPresence({ presence }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/presence/roster", () => Response.json({ online: presence.online() })),
    ],
    sockets: [{ path: "/api/presence/ws", connect: presence.join }],
  };
}
