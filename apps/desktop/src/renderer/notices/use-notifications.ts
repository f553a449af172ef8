import {
  isDurableKind,
  type Notification,
  type NotificationRow,
} from "@quillfield/validators/notifications";
import { create } from "zustand";

interface Held {
  /** Newest first; only kinds that are kept. */
  items: readonly NotificationRow[];
  unreadCount: number;
}

interface NotificationsStore extends Held {
  /** The user whose feed was last read. */
  hydratedFor: string | null;
  hydrationStale: boolean;

  /** Adds one that arrived live. One already held stays as it is, with its read mark. */
  ingest: (notification: Notification) => void;
  /** Merges rows of the feed into what is held. */
  hydrate: (rows: readonly NotificationRow[]) => void;
  hydrateForUser: (userId: string, rows: readonly NotificationRow[]) => void;
  invalidateHydration: () => void;
  markReadLocal: (id: string) => void;
  markAllReadLocal: () => void;
  markUnreadLocal: (ids: readonly string[]) => void;
  reset: () => void;
}

const EMPTY = { items: [], unreadCount: 0, hydratedFor: null, hydrationStale: false };

const isUnread = ({ readAt }: NotificationRow) => readAt === null;

const recount = (items: readonly NotificationRow[]): Held => ({
  items,
  unreadCount: items.filter(isUnread).length,
});

const sortNewestFirst = (items: Iterable<NotificationRow>): Held =>
  recount([...items].sort((a, b) => b.createdAt - a.createdAt));

/** A read mark made here outlives a feed that was put together before it arrived. */
const mergeRow = (held: NotificationRow | undefined, row: NotificationRow): NotificationRow => ({
  ...row,
  readAt: row.readAt ?? held?.readAt ?? null,
});

/** The in-app notifications of the signed-in user. */
export const useNotifications = create<NotificationsStore>()((set, get) => {
  const markRead = (isMarked: (item: NotificationRow) => boolean) => {
    const readAt = Date.now();
    set(({ items }) =>
      recount(items.map((item) => (isUnread(item) && isMarked(item) ? { ...item, readAt } : item))),
    );
  };

  return {
    ...EMPTY,
    ingest(notification) {
      const { items } = get();
      if (!isDurableKind(notification.kind)) return;
      if (items.some(({ id }) => id === notification.id)) return;
      set(sortNewestFirst([...items, { ...notification, body: notification.body, readAt: null }]));
    },
    hydrate(rows) {
      const merged = new Map(get().items.map((item) => [item.id, item]));
      for (const row of rows) {
        if (isDurableKind(row.kind)) merged.set(row.id, mergeRow(merged.get(row.id), row));
      }
      set(sortNewestFirst(merged.values()));
    },
    hydrateForUser(userId, rows) {
      const { hydratedFor, hydrate } = get();
      if (hydratedFor !== null && hydratedFor !== userId) set(recount([]));
      set({ hydratedFor: userId, hydrationStale: false });
      hydrate(rows);
    },
    invalidateHydration() {
      if (!get().hydrationStale) set({ hydrationStale: true });
    },
    markReadLocal: (id) => markRead((item) => item.id === id),
    markAllReadLocal: () => markRead(() => true),
    markUnreadLocal(ids) {
      if (ids.length === 0) return;
      const unread = new Set(ids);
      set(({ items }) =>
        recount(items.map((item) => (unread.has(item.id) ? { ...item, readAt: null } : item))),
      );
    },
    reset: () => set(EMPTY),
  };
});
