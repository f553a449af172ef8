import { PresenceMessagePayload } from "@quillfield/validators/presence";
import { getApi } from "./bridge";

/** Listens to who comes and goes and to live notifications. Answers how to stop. */
export function onPresenceMessage(listener: (message: PresenceMessagePayload) => void): () => void {
  return getApi().presence.onMessage((frame) => {
    const { data, error } = PresenceMessagePayload.safeParse(frame);
    if (data) listener(data);
    else console.error("[presence] dropped a malformed frame", error.message);
  });
}
