/*
 * Serves the notification feed and its read marks from the service, and lets a window flash. The
 * feed answers null when the whole answer is unusable, while the read marks answer whether the
 * service accepted them.
 */
import { IPC } from "@quillfield/validators/ipc";
import { NotificationMarkReadInput, NotificationRow } from "@quillfield/validators/notifications";
import { BrowserWindow } from "electron";
import { z } from "zod";
import { fetchRecord, isAccepted } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { handle, handleRequest } from "../core/handle";
import type { SignedFetch } from "../core/signed-fetch";
import { drawAttention } from "../core/window/draw-attention";

/**
 * The rows stay unknown here, as a strict row would let one bad entry fail the whole feed.
 */
const FeedAnswer = z.object({ notifications: z.array(z.unknown()) });

export function mountNotificationsIpc({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.notificationsList, async () => {
    const feed = await fetchRecord(signedFetch, "/api/notifications", FeedAnswer);
    if (!feed) return null;
    // One row that this version can't read must not hide the others.
    return feed.notifications.flatMap((row) => NotificationRow.safeParse(row).data ?? []);
  });

  handle(IPC.notificationsMarkRead, { input: NotificationMarkReadInput, empty: false }, ({ id }) =>
    isAccepted(signedFetch, apiPath`/api/notifications/${id}/read`, post),
  );

  handleRequest(IPC.notificationsMarkAllRead, () =>
    isAccepted(signedFetch, "/api/notifications/read-all", post),
  );
}

/**
 * Neither mark sends a body. The constant may stand below its use because the handlers run only
 * after the module has loaded.
 */
const post = { method: "POST" };

/** Lets a page draw attention to its own window, and to no other. */
export function mountNotificationAttentionIpc(): void {
  handleRequest(IPC.notificationsAttention, ({ sender }) =>
    drawAttention(BrowserWindow.fromWebContents(sender)),
  );
}
