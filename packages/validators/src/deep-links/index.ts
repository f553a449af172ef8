/*
 * Describes the places a deep link can open, told apart by `kind`.
 */
import { z } from "zod";
import { boundedText, Id } from "../fields";

/**
 * Any string of 2 to 10 units passes, not just known language codes. Nullable isn't optional: a
 * route without a hint must carry null.
 */
const LanguageHint = boundedText(2, 10).nullable();

export const DeepLinkRoute = z.discriminatedUnion("kind", [
  z.object({ kind: z.literal("throwdown"), throwdownId: Id }),
  z.object({ kind: z.literal("competition"), competitionId: Id, language: LanguageHint }),
  z.object({ kind: z.literal("roadmap"), roadmapId: Id.nullable() }),
  z.object({ kind: z.literal("drill"), drillId: Id }),
  z.object({ kind: z.literal("library"), groupId: Id, language: LanguageHint }),
]);
export type DeepLinkRoute = z.infer<typeof DeepLinkRoute>;
