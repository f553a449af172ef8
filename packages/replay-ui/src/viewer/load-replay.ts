import type { ReplaySessionDetail, ReplaySource } from "../source/replay-source";
import { buildTimeline, type ReplayTimeline } from "../timeline/build-timeline";
import { textFromLog } from "../timeline/text-from-log";
import { textStateAt } from "../timeline/text-state";

export interface LoadedReplay {
  detail: ReplaySessionDetail;
  timeline: ReplayTimeline;
}

/** Reads a run whole. Rejects for a run that can't be played, so that drawing it never fails. */
export async function loadReplay(source: ReplaySource, sessionId: string): Promise<LoadedReplay> {
  const [stored, log] = await Promise.all([source.getSession(sessionId), source.getLog(sessionId)]);
  const detail = { ...stored, sourceText: stored.sourceText || textFromLog(log) };
  const timeline = buildTimeline(log, detail);
  textStateAt(timeline, 0);
  return { detail, timeline };
}
