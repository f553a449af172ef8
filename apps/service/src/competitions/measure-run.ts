import {
  type InputPolicyName,
  type KeystrokeLog,
  type SessionRecord,
  TypingSession,
} from "@quillfield/engine";
import { FASTEST_WPM } from "../sessions/fastest-typist";

/**
 * The figures of a run over the whole text, from its keys alone: the text is typed once more, so
 * neither the app's figures nor its verdict on single keys counts. Null when the keys don't come to
 * the end of the text, or come faster than anybody types. Pauses count as time.
 */
export function measureRun(
  log: KeystrokeLog,
  text: { sourceText: string; inputPolicy: InputPolicyName; language: string },
): SessionRecord | null {
  const session = new TypingSession({ ...text, mode: "challenge" });
  for (const record of log) {
    if (record.kind !== "keystroke") continue;
    const { pressed, timestampMs } = record;
    if (record.composition) session.commitComposition({ text: pressed, timestampMs });
    else session.handleKey({ key: pressed === "\n" ? "Enter" : pressed, timestampMs });
  }
  if (session.status !== "COMPLETE") return null;
  const { record } = session.getResult();
  return record.wpm_gross <= FASTEST_WPM ? record : null;
}
