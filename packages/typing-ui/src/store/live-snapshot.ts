import type { InputSnapshot, TypingSession } from "@quillfield/engine";

/**
 * Reads a running session at a cost that doesn't grow with its text. Each read gives a new
 * snapshot, but `statuses` is the session's own list and goes on changing: what one input changed
 * lies between the carets of the snapshots before and after it, both included.
 */
export function createLiveSnapshot(session: TypingSession): () => InputSnapshot {
  const { state, log } = session;
  let overflow: InputSnapshot["overflow"] = [];
  let recordsRead = 0;

  const overflowMayDiffer = () => {
    const fresh = log.slice(recordsRead);
    recordsRead = log.length;
    return fresh.some(
      (record) =>
        record.kind === "keystroke" &&
        (record.category === "extra" || record.category === "backspace"),
    );
  };

  return () => {
    if (overflowMayDiffer()) {
      overflow = [...state.overflow]
        .map(([boundaryIndex, text]) => ({ boundaryIndex, text }))
        .sort((a, b) => a.boundaryIndex - b.boundaryIndex);
    }
    return { statuses: state.statuses, caret: state.caret, overflow };
  };
}
