import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import { useNotifications } from "./use-notifications";

const isAccepted = async (answer: () => Promise<boolean>): Promise<boolean> => {
  try {
    return await answer();
  } catch {
    return false;
  }
};

/** Shows all as read at once, and takes that back when the service refuses. */
export async function markAll(): Promise<void> {
  const { items, markAllReadLocal, markUnreadLocal } = useNotifications.getState();
  const unread = items.filter(({ readAt }) => readAt === null).map(({ id }) => id);
  markAllReadLocal();
  if (await isAccepted(() => getApi().notifications.markAllRead())) return;
  markUnreadLocal(unread);
  toast.error("Couldn't mark all as read on the server — restored to unread.");
}

export async function markOne(id: string, title: string): Promise<void> {
  const { markReadLocal, markUnreadLocal } = useNotifications.getState();
  markReadLocal(id);
  if (await isAccepted(() => getApi().notifications.markRead({ id }))) return;
  markUnreadLocal([id]);
  toast.error(`Couldn't mark "${title}" as read on the server — restored to unread.`);
}
