import { randomUUID } from "node:crypto";
import { notification, notificationRecipient } from "@quillfield/db";
import type { NotificationRow } from "@quillfield/validators/notifications";
import { and, desc, eq, isNotNull, isNull, or, sql } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { done, route } from "../http/route";
import { ServiceError } from "../http/service-error";

const LISTED = 100;

const WELCOME = [
  {
    kind: "org_announcement",
    level: "info",
    title: "You’re a member of the Inkwell Typing Club",
    body: "Runs can count for the club as well: choose its profile under Accounts in the settings. Your personal profile stays apart from it.",
  },
  {
    kind: "welcome",
    level: "success",
    title: "Welcome to Quillfield",
    body: "Start with a short run. What slows you down shows in its results, and each run is kept as a replay.",
  },
] as const;

export function createNotifications({ database, now }: FeatureContext): Feature {
  const seconds = () => Math.floor(now() / 1000);

  /** A notification for everybody has no row for a user before it is read. */
  const addressed = (userId: string) =>
    database
      .select({ notification, readAt: notificationRecipient.readAt })
      .from(notification)
      .leftJoin(
        notificationRecipient,
        and(
          eq(notificationRecipient.notificationId, notification.id),
          eq(notificationRecipient.userId, userId),
        ),
      )
      .$dynamic();
  const isAddressed = or(
    eq(notification.audienceKind, "all"),
    isNotNull(notificationRecipient.userId),
  );

  function markRead(userId: string, ids: string[]) {
    if (ids.length === 0) return;
    const readAt = seconds();
    database
      .insert(notificationRecipient)
      .values(ids.map((notificationId) => ({ notificationId, userId, readAt })))
      .onConflictDoUpdate({
        target: [notificationRecipient.notificationId, notificationRecipient.userId],
        set: { readAt },
        setWhere: isNull(notificationRecipient.readAt),
      })
      .run();
  }

  return {
    routes: [
      route("GET", "/api/notifications", ({ identity }) => {
        const rows = addressed(identity.userId)
          .where(isAddressed)
          .orderBy(desc(notification.createdAt), desc(sql`${notification}.rowid`))
          .limit(LISTED)
          .all();
        const notifications: NotificationRow[] = rows.map(({ notification: row, readAt }) => ({
          id: row.id,
          kind: row.kind,
          level: row.level,
          title: row.title,
          body: row.body ?? undefined,
          data: row.data ?? undefined,
          createdAt: row.createdAt * 1000,
          readAt: readAt === null ? null : readAt * 1000,
        }));
        return Response.json({ notifications });
      }),

      route("POST", "/api/notifications/read-all", ({ identity }) => {
        const unread = addressed(identity.userId)
          .where(and(isAddressed, isNull(notificationRecipient.readAt)))
          .all();
        markRead(
          identity.userId,
          unread.map((row) => row.notification.id),
        );
        return done();
      }),

      route("POST", "/api/notifications/:id/read", ({ identity, params }) => {
        const found = addressed(identity.userId)
          .where(and(isAddressed, eq(notification.id, params.id ?? "")))
          .get();
        if (!found) throw new ServiceError(404, "not_found");
        markRead(identity.userId, [found.notification.id]);
        return done();
      }),
    ],

    welcome(userId) {
      for (const message of WELCOME) {
        const id = randomUUID();
        const audience = { kind: "users", userIds: [userId] };
        database
          .insert(notification)
          .values({ id, ...message, audience, audienceKind: "users", createdAt: seconds() })
          .run();
        database.insert(notificationRecipient).values({ notificationId: id, userId }).run();
      }
    },
  };
}
