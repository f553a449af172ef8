/*
 * Connects the viewer to the shared UI state. The run to play and the run to compare it with are
 * both ids in that store, and going back switches the active screen to the list within a view
 * transition. While no run is chosen, nothing is rendered.
 */
import { useUi, withViewTransition } from "@quillfield/app-state";
import { createDesktopReplaySource } from "../source/create-desktop-replay-source";
import { ReplayViewer } from "./replay-viewer";

/**
 * Made once for the module, so its identity holds over renders and the loader that the viewer
 * memoises on it holds too.
 */
const source = createDesktopReplaySource();

const goBack = () => withViewTransition(() => useUi.getState().setActiveScreen("replays"));

export function ReplayViewerScreen() {
  const sessionId = useUi((state) => state.replayViewerSessionId);
  const compareSessionId = useUi((state) => state.replayCompareSessionId);
  const setCompareSession = useUi((state) => state.setCompareSession);
  if (sessionId === null) return null;
  return (
    <>
      <h2 className="sr-only">Replay</h2>
      <ReplayViewer
        source={source}
        sessionId={sessionId}
        onBack={goBack}
        compareSessionId={compareSessionId}
        onCompareChange={setCompareSession}
      />
    </>
  );
}
