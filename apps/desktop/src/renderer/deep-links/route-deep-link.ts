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
    route: (target: Target) => Promise<void>,
  ) => {
    const target = await load();
    if (!signal.cancelled) await route(target);
  };
  switch (link.kind) {
    case "throwdown":
      return throwdown && follow(throwdown, (to) => routeThrowdown(to, link.throwdownId, signal));
    case "competition":
      return competition && follow(competition, (to) => routeCompetition(to, link, signal));
    case "roadmap":
      return roadmap && follow(roadmap, (to) => routeRoadmap(to, link.roadmapId, signal));
    case "drill":
      return roadmap && follow(roadmap, (to) => routeDrill(to, link.drillId, signal));
    case "library":
      return library && follow(library, (to) => routeLibrary(to, link, signal));
  }
}
