export { ReplaysScreen } from "./library/replays-screen";
export { createDesktopReplaySource } from "./source/create-desktop-replay-source";
export type { ReplaySessionDetail, ReplaySource } from "./source/replay-source";
export { ReplayViewerScreen } from "./viewer/replay-viewer-screen";
