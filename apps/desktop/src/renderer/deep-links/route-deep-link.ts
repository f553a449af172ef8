import { toast } from "@quillfield/design-system";
import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";
import { type DeepLinkTargets, deepLinkTargets } from "./deep-link-targets";
import { routeCompetition } from "./route-competition";
import { routeLibrary } from "./route-library";
import { routeDrill, routeRoadmap } from "./route-roadmap";
import { routeThrowdown } from "./route-throwdown";

/** Takes the user where a link leads, without waiting for it. */
export function routeDeepLink(
  link: DeepLinkRoute,
  signal: CancelSignal = NEVER_CANCELLED,
  targets: DeepLinkTargets = deepLinkTargets,
): void {
  const route = startRoute(link, signal, targets);
  if (!route) {
    toast.info("This version of Quillfield can't open that link.");
    return;
  }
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
  switch (link.kind) {
    case "throwdown":
      return throwdown && routeThrowdown(throwdown, link.throwdownId, signal);
    case "competition":
      return competition && routeCompetition(competition, link, signal);
    case "roadmap":
      return roadmap && routeRoadmap(roadmap, link.roadmapId, signal);
    case "drill":
      return roadmap && routeDrill(roadmap, link.drillId, signal);
    case "library":
      return library && routeLibrary(library, link, signal);
  }
}
