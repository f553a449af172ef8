import type { KeystrokeLog, KeystrokeRecord, SessionConfig } from "@quillfield/engine";
import type { KeystrokeEvent, RunTelemetry, StimulusEvent } from "@quillfield/validators/games";

/** What is shown as these can be laid end to end as one typed text. */
const LINEAR_GRAINS: ReadonlySet<StimulusEvent["grain"]> = new Set(["char", "word", "text"]);

/**
 * The run as if it had been typed on one text, each key judged anew by that text; null when its
 * keys belong to no text.
 */
export function telemetryToEngineLog({
  context,
  events,
}: RunTelemetry): { log: KeystrokeLog; config: SessionConfig } | null {
  let sourceText = "";
  /** Where the next key on each stimulus lands in the text. */
  const carets = new Map<string, number>();
  const linear = new Set<string>();
  for (const event of events) {
    if (event.kind !== "stimulus") continue;
    carets.set(event.id, sourceText.length);
    if (LINEAR_GRAINS.has(event.grain)) linear.add(event.id);
    else linear.delete(event.id);
    sourceText += event.expected;
  }

  const log: KeystrokeLog = [];
  for (const event of events) {
    if (event.kind !== "keystroke") continue;
    const { stimulusId = "" } = event;
    const index = carets.get(stimulusId);
    if (index === undefined || !linear.has(stimulusId)) return null;
    // A key too many runs on into the text of the next stimulus.
    carets.set(stimulusId, index + 1);
    log.push(toRecord(event, index, sourceText));
  }
  if (log.length === 0) return null;

  const end = events.findLast((event) => event.kind === "control" && event.action === "complete");
  const endedAt = end?.kind === "control" ? end.atMs : (log.at(-1)?.timestampMs ?? 0);
  log.push({ kind: "control", action: "complete", timestampMs: endedAt });

  const { language, keyboardLayout } = context;
  const config = { sourceText, inputPolicy: "standard", mode: "game", language, keyboardLayout };
  return { log, config: config as SessionConfig };
}

function toRecord(
  { actual: pressed, atMs: timestampMs }: KeystrokeEvent,
  index: number,
  sourceText: string,
): KeystrokeRecord {
  const key = { kind: "keystroke", pressed, timestampMs } as const;
  const end = sourceText.length;
  // Past the end there is no character to compare with.
  if (index >= end) return { ...key, index: end, expected: "", category: "extra" };
  const expected = sourceText.charAt(index);
  return { ...key, index, expected, category: pressed === expected ? "correct" : "incorrect" };
}
