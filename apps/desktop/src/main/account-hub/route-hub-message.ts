import { HubEvent } from "@quillfield/validators/hub";
import { PartialPreferences } from "@quillfield/validators/preferences";
import { parseJson } from "../core/parse-json";

export type AccountNews =
  | { kind: "preferences"; preferences: PartialPreferences }
  | { kind: "account" }
  | { kind: "roadmap" };

/** What a frame of the account hub tells; null when it makes no sense. */
export function routeHubMessage(frame: string): AccountNews | null {
  const event = HubEvent.safeParse(parseJson(frame)).data;
  if (!event) return null;
  if (event.type !== "preferences") return { kind: event.type };
  const preferences = PartialPreferences.safeParse(event.data).data;
  return preferences ? { kind: "preferences", preferences } : null;
}
