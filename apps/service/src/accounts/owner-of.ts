import { PERSONAL_CONTEXT } from "@quillfield/db";
import type { Identity } from "../http/route";

/** A user in one profile, as most tables name it. */
export interface Owner {
  userId: string;
  contextId: string;
}

export const ownerOf = ({ userId, organizationId }: Identity): Owner => ({
  userId,
  contextId: organizationId ?? PERSONAL_CONTEXT,
});
