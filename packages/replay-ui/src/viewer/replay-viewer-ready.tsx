/*
 * Lays out a whole replay around one playback controller. The buttons, the shortcuts and the
 * timeline all move the same playhead, and each move renders this view again with a new time,
 * cursor and text. The live parts read their values from those three, while the heatmap, the
 * weakness tables and the comparison show the finished run. The run to compare with is held by the
 * caller; whether the picker is open is held here.
 */
import { AiReviewRegion } from "@quillfield/typing-ui";
import { memo, useCallback, useState } from "react";
import { ComparePanel } from "../compare/compare-panel";
import { ComparePicker } from "../compare/compare-picker";
import type { ReplaySource } from "../source/replay-source";
import { errorsAt } from "../timeline/timeline-position";
import { usePlayback } from "../timeline/use-playback";
import { useReplayShortcuts } from "../timeline/use-replay-shortcuts";
import { wpmAt } from "../timeline/wpm-at";
import { charToKey } from "./letter-keys";
import { LiveStats } from "./live-stats";
import type { LoadedReplay } from "./load-replay";
import { ReplayHeader } from "./replay-header";
import { ReplayKeyboard } from "./replay-keyboard";
import { TextReplay } from "./text-replay";
import { Timeline } from "./timeline";
import { TransportControls } from "./transport-controls";
import { WeaknessTables } from "./weakness-tables";

/** The playback around it draws on every frame. */
const Review = memo(AiReviewRegion);

/**
 * Detail and timeline must come from the same loaded run. Loading reads the text once beforehand,
 * so a text that the engine refuses fails there and not while this view renders.
 */
export interface ReplayViewerReadyProps extends LoadedReplay {
  source: ReplaySource;
  onBack: () => void;
  /**
   * Null when no run is compared; clearing the panel reports null through the callback below.
   */
  compareSessionId: string | null;
  onCompareChange: (sessionId: string | null) => void;
}

export function ReplayViewerReady({
  detail,
  timeline,
  source,
  onBack,
  compareSessionId,
  onCompareChange,
}: ReplayViewerReadyProps) {
  const controller = usePlayback(timeline);
  // The shortcuts act on the same controller as the buttons, so both see the same playhead.
  useReplayShortcuts(controller);
  const [isPicking, setIsPicking] = useState(false);
  // Stays the same function between frames, so that it gives no child a reason to draw again.
  const openPicker = useCallback(() => setIsPicking(true), []);

  const { analysis, keyboardLayout } = detail;
  // The playhead is in milliseconds of active time, whereas the speed samples are looked up in
  // seconds: 1250 is passed on as 1.25.
  const { elapsedMs, snapshot, seek } = controller;
  // Counts the events that have happened, so it serves the key count, the error count and the
  // lookup of the last key alike.
  const { eventCursor } = controller.state;
  // The last event lies one before the cursor. With a cursor of 0 the index is -1, which gives
  // undefined, and no key lights up. A character outside the layout's letters, such as a space,
  // lights none either.
  const pressed = timeline.events[eventCursor - 1]?.record.pressed;

  return (
    <div className="flex flex-col gap-4">
      <ReplayHeader detail={detail} onBack={onBack} />
      <TextReplay sourceText={detail.sourceText} snapshot={snapshot} />
      <Timeline timeline={timeline} series={analysis.series} elapsedMs={elapsedMs} onSeek={seek} />
      {isPicking && (
        <ComparePicker
          source={source}
          current={detail}
          onPick={(sessionId) => {
            // Closes the picker here, since the caller learns just which run was picked.
            setIsPicking(false);
            onCompareChange(sessionId);
          }}
          onClose={() => setIsPicking(false)}
        />
      )}
      <ComparePanel
        source={source}
        current={detail}
        compareSessionId={compareSessionId}
        onClear={() => onCompareChange(null)}
      />
      <TransportControls
        controller={controller}
        totalActiveMs={timeline.totalActiveMs}
        onCompare={openPicker}
      />
      <div className="grid gap-4 lg:grid-cols-[minmax(220px,1fr)_auto_auto]">
        <LiveStats
          elapsedMs={elapsedMs}
          eventCursor={eventCursor}
          errorCount={errorsAt(timeline, eventCursor)}
          netWpm={wpmAt(analysis.series, elapsedMs / 1000)}
          slowestBigrams={analysis.weakBigrams.slice(0, 3)}
        />
        <div className="rounded-xl border bg-card p-4">
          <ReplayKeyboard
            layout={keyboardLayout}
            activeKey={pressed === undefined ? null : charToKey(pressed, keyboardLayout)}
            caption="Playback"
          />
        </div>
        <div className="rounded-xl border bg-card p-4">
          <ReplayKeyboard
            layout={keyboardLayout}
            heatmap={analysis.heatmap}
            showHeatmap
            caption="Heatmap"
          />
        </div>
      </div>
      <WeaknessTables
        weakKeys={analysis.weakKeys}
        weakBigrams={analysis.weakBigrams}
        weakWords={analysis.weakWords}
      />
      {source.aiReview && detail.mode !== "assessment" && (
        <Review aiReview={source.aiReview} sessionId={detail.sessionId} />
      )}
    </div>
  );
}
