import type { CompletedSession } from "../ports/typing-ports";
import { normalizeCustomText } from "../texts/custom-text";

/**
 * Whether a finished run typed this drill. A host that had opened it can't be sure: after an error
 * the setup offers any text.
 */
export const isDrillOf = ({ record, sourceText }: CompletedSession, drill: string): boolean =>
  record.mode === "drill" && sourceText === normalizeCustomText(drill);
