import type { ReplayListItem } from "@quillfield/validators/sessions";
import type { ReplaySessionDetail } from "../source/replay-source";

export type ComparedRun = Pick<ReplaySessionDetail, "sessionId" | "sourceText">;

/** The other runs of a text, as far as their previews tell. */
export function sameTextCandidates(
  items: readonly ReplayListItem[],
  { sessionId, sourceText }: ComparedRun,
): ReplayListItem[] {
  return items.filter(
    (item) =>
      item.sessionId !== sessionId &&
      item.textPreview !== "" &&
      sourceText.startsWith(item.textPreview),
  );
}
