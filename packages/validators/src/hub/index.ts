import { z } from "zod";

/** One message of the account hub socket. Only "preferences" reads `data`. */
export const HubEvent = z.object({
  type: z.enum(["preferences", "account", "roadmap"]),
  data: z.record(z.string(), z.unknown()),
});
export type HubEvent = z.infer<typeof HubEvent>;
