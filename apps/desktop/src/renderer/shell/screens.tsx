import type { ScreenId } from "@quillfield/app-state";
import { type ComponentType, lazy } from "react";

const replays = () => import("@quillfield/replay-ui");

/** Every screen that the shell can show. A feature joins by its entry; the rail follows. */
const SCREENS: Partial<Record<ScreenId, ComponentType>> = {
  dashboard: lazy(async () => ({ default: (await import("../start/start-screen")).StartScreen })),
  replays: lazy(async () => ({ default: (await replays()).ReplaysScreen })),
  "replay-viewer": lazy(async () => ({ default: (await replays()).ReplayViewerScreen })),
};

const FALLBACK_SCREEN = "replays";

export const isBuilt = (screen: ScreenId): boolean => screen in SCREENS;

/** The screen to show for the one asked for. */
export const shownScreen = (screen: ScreenId): ScreenId =>
  isBuilt(screen) ? screen : FALLBACK_SCREEN;

export function Screen({ id }: { id: ScreenId }) {
  const Content = SCREENS[id];
  return Content ? <Content /> : null;
}
