import { useUi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import { isInRace, isRacing, leaveTypingSheet } from "../throwdowns/race-follower";
import type { CancelSignal } from "./cancel-signal";
import { routeCompetition } from "./route-competition";
import { routeLibrary } from "./route-library";
import { routeDrill, routeRoadmap } from "./route-roadmap";
import { routeThrowdown } from "./route-throwdown";

type RouteOf<Link> = (link: Link, signal: CancelSignal) => Promise<void>;

/** Every kind of link. Each loads the feature that it leads into. */
const ROUTES: {
  readonly [Kind in DeepLinkRoute["kind"]]: RouteOf<Extract<DeepLinkRoute, { kind: Kind }>>;
} = {
  throwdown: routeThrowdown,
  competition: routeCompetition,
  roadmap: routeRoadmap,
  drill: routeDrill,
  library: routeLibrary,
};

/** Follows a link, unless the user is in a race: that is neither covered nor left. */
export async function followLink(link: DeepLinkRoute, signal: CancelSignal): Promise<void> {
  if (signal.cancelled) return;
  if (link.kind === "throwdown" && isInRace(link.throwdownId)) {
    // Entering it anew would throw away what has been typed.
    useUi.getState().setActiveScreen("throwdowns");
    leaveTypingSheet();
    return;
  }
  if (isRacing()) {
    toast.info("You're in a race. Open the link again when you've left the track.");
    return;
  }
  const route = ROUTES[link.kind] as RouteOf<DeepLinkRoute>;
  await route(link, {
    get cancelled() {
      return signal.cancelled || isRacing();
    },
  });
}
