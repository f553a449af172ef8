/*
 * Loads a run by its id and shows one of three states: a waiting line, an error with a way back,
 * or the viewer itself. The source serves both the loading here and the ready viewer, which gets
 * the loaded values along with the remaining props.
 */
import { useLoaded } from "@quillfield/app-state";
import { useCallback } from "react";
import type { ReplaySource } from "../source/replay-source";
import { loadReplay } from "./load-replay";
import { BackButton } from "./replay-header";
import { ReplayViewerReady } from "./replay-viewer-ready";

const LOAD_FAILED = "Couldn't load this replay";

export interface ReplayViewerProps {
  source: ReplaySource;
  sessionId: string;
  onBack: () => void;
  compareSessionId: string | null;
  onCompareChange: (sessionId: string | null) => void;
}

export function ReplayViewer({ sessionId, ...props }: ReplayViewerProps) {
  const { source, onBack } = props;
  // Stays the same function while the source does, so a mere rerender doesn't hand useLoaded a new
  // loader.
  const load = useCallback((id: string) => loadReplay(source, id), [source]);
  const replay = useLoaded(load, sessionId);

  if (replay.status === "loading") {
    return <p className="py-24 text-center text-muted-foreground text-sm">Loading replay…</p>;
  }
  if (replay.status === "error") {
    // Whatever was thrown may not be an Error. Then there is no message to show, and the title's
    // words are repeated.
    const { error } = replay;
    return (
      <div className="flex flex-col items-center gap-1.5 py-24 text-center">
        <h2 className="font-semibold">{LOAD_FAILED}</h2>
        <p className="mb-4 max-w-prose text-muted-foreground text-sm">
          {error instanceof Error ? error.message : LOAD_FAILED}
        </p>
        <BackButton onBack={onBack} />
      </div>
    );
  }
  // The key mounts a new viewer for another run, so no state held inside it carries over from the
  // run before.
  return <ReplayViewerReady key={sessionId} {...replay.value} {...props} />;
}
