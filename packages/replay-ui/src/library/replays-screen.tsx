/*
 * Connects the library to the app: runs come from the desktop source, opening one switches the
 * shared UI state within a view transition, and the filter bar goes into the page's action slot.
 */
import { PageActions, useContextKey, useUi, withViewTransition } from "@quillfield/app-state";
import { createDesktopReplaySource } from "../source/create-desktop-replay-source";
import { ReplayLibrary } from "./replay-library";

/**
 * Made once, outside the component: a new source on each render would make the library read its
 * list again each time.
 */
const source = createDesktopReplaySource();

const openReplay = (sessionId: string) =>
  withViewTransition(() => useUi.getState().openReplay(sessionId));

export function ReplaysScreen() {
  return (
    <ReplayLibrary
      source={source}
      reloadKey={useContextKey()}
      onOpenReplay={openReplay}
      renderFilters={(filterBar) => <PageActions>{filterBar}</PageActions>}
    />
  );
}
