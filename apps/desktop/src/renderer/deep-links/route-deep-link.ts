import { useUi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";

/** Takes the user where a link leads, without waiting for it. */
export function routeDeepLink(link: DeepLinkRoute, signal: CancelSignal = NEVER_CANCELLED): void {
  // The dialog would cover what the link shows.
  useUi.getState().closeSettings();
  import("./follow-link")
    .then(({ followLink }) => followLink(link, signal))
    .catch((error: unknown) => {
      console.error("[renderer] a link could not be followed", error);
      if (!signal.cancelled) toast.error("Couldn't open that link. Try again in a moment.");
    });
}
