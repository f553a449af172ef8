import { typingSession } from "@quillfield/db";
import { and, eq, isNull } from "drizzle-orm";
import type { Identity } from "../http/route";

/** The typing runs of a user in one profile. */
export function ofProfile({ userId, organizationId }: Omit<Identity, "sessionId">) {
  return and(
    eq(typingSession.userId, userId),
    organizationId
      ? eq(typingSession.organizationId, organizationId)
      : isNull(typingSession.organizationId),
  );
}
