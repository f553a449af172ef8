import { useUi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import { FEATURES } from "../features";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";
import type { DeepLinkTargets } from "./deep-link-targets";
import { routeCompetition } from "./route-competition";
import { routeLibrary } from "./route-library";
import { routeDrill, routeRoadmap } from "./route-roadmap";
import { routeThrowdown } from "./route-throwdown";

const featureTargets: DeepLinkTargets = Object.assign(
  {},
  ...FEATURES.map(({ linkTargets }) => linkTargets),
);

/** Takes the user where a link leads, without waiting for it. */
export function routeDeepLink(
  link: DeepLinkRoute,
  signal: CancelSignal = NEVER_CANCELLED,
  targets: DeepLinkTargets = featureTargets,
): void {
  const route = startRoute(link, signal, targets);
  if (!route) {
    toast.info("This version of Quillfield can't open that link.");
    return;
  }
  // The dialog would cover what the link shows.
  useUi.getState().closeSettings();
  route.catch((error: unknown) => {
    console.error("[renderer] a link could not be followed", error);
    if (!signal.cancelled) toast.error("Couldn't open that link. Try again in a moment.");
  });
}

function startRoute(
  link: DeepLinkRoute,
  signal: CancelSignal,
  { throwdown, competition, roadmap, library }: DeepLinkTargets,
): Promise<void> | undefined {
  const follow = async <Target>(
    load: () => Promise<Target>,
    route: (target: Target, signal: CancelSignal) => Promise<void>,
  ) => {
    const [target, race] = await Promise.all([load(), throwdown?.()]);
    if (signal.cancelled) return;
    if (link.kind === "throwdown" && race?.isIn(link.throwdownId)) {
      // Entering it anew would throw away what has been typed.
      useUi.getState().setActiveScreen("throwdowns");
      race.leaveTypingSheet();
      return;
    }
    if (race?.isRacing()) {
      toast.info("You're in a race. Open the link again when you've left the track.");
      return;
    }
    await route(target, {
      get cancelled() {
        // A race that starts meanwhile is neither covered nor left.
        return signal.cancelled || race?.isRacing() === true;
      },
    });
  };
  switch (link.kind) {
    case "throwdown":
      return (
        throwdown && follow(throwdown, (to, stop) => routeThrowdown(to, link.throwdownId, stop))
      );
    case "competition":
      return competition && follow(competition, (to, stop) => routeCompetition(to, link, stop));
    case "roadmap":
      return roadmap && follow(roadmap, (to, stop) => routeRoadmap(to, link.roadmapId, stop));
    case "drill":
      return roadmap && follow(roadmap, (to, stop) => routeDrill(to, link.drillId, stop));
    case "library":
      return library && follow(library, (to, stop) => routeLibrary(to, link, stop));
  }
}
