import { HELP_DOCS } from "@quillfield/help/documents";
import { HelpRecentMarkInput, isHelpSlug } from "@quillfield/validators/help";
import { IPC } from "@quillfield/validators/ipc";
import { handle, handleRequest } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import type { HelpRecentStore } from "./help-recent-store";
import type { HelpVideoStore } from "./help-video-store";

/** The least time between two refreshes that the page causes. */
const PAGE_REFRESH_SPACING_MS = 10_000;

const isKnownSlug = (slug: string) => isHelpSlug(HELP_DOCS, slug);

export function mountHelpIpc({
  store,
  videos,
  resolveIdentity,
}: {
  store: () => HelpRecentStore;
  videos: HelpVideoStore;
  /** The user or, while the service can't be asked, the last known one: the help works offline. */
  resolveIdentity: () => Promise<Pick<ActiveContext, "userId"> | null>;
}): void {
  handleRequest(IPC.helpRecentList, async () => {
    const user = await resolveIdentity();
    return user ? store().list(user.userId, isKnownSlug) : [];
  });

  handle(
    IPC.helpRecentMark,
    { input: HelpRecentMarkInput, empty: false },
    async ({ slug, version }) => {
      const user = await resolveIdentity();
      return user !== null && isKnownSlug(slug) && store().mark(user.userId, slug, version);
    },
  );

  handleRequest(IPC.helpRecentClear, async () => {
    const user = await resolveIdentity();
    return user !== null && store().clear(user.userId);
  });

  handleRequest(IPC.helpVideosGet, videos.get);
  handleRequest(IPC.helpVideosRefresh, createHelpVideosRefreshGate({ videos }));
}

/** Refreshes at the page's request, though not more often than makes sense. */
export function createHelpVideosRefreshGate({
  videos,
  now = Date.now,
}: {
  videos: Pick<HelpVideoStore, "refresh">;
  now?: () => number;
}) {
  let lastPassed = Number.NEGATIVE_INFINITY;
  return async (): Promise<boolean> => {
    if (now() - lastPassed < PAGE_REFRESH_SPACING_MS) return false;
    lastPassed = now();
    return videos.refresh();
  };
}
