/*
 * Shows in one line how a drill stands. The drill hook supplies the pass flag and the last run,
 * and the lesson's spec supplies the targets. The pass flag is tested first, so a weaker run after
 * a pass still reads as passed.
 */
import { Icon } from "@quillfield/design-system";
import { roundBelow } from "@quillfield/engine";
import type { AcademyVerdict } from "@quillfield/validators/academy";
import { specByOrdinal } from "../course/lesson-specs";
import { type DrillPlace, useDrill } from "./use-drill";

export const VERDICT_SHORT: Readonly<Record<AcademyVerdict, string>> = {
  passed: "passed",
  accuracy_short: "accuracy short",
  speed_short: "speed short",
  both_short: "speed and accuracy short",
  incomplete: "ended early",
};

/**
 * Lets a plain string be looked up. A verdict that has no entry gives undefined, and the line then
 * says "not passed".
 */
const verdicts: ReadonlyMap<string, string> = new Map(Object.entries(VERDICT_SHORT));

/** Passed, the last run, or what the drill asks for. */
export function AttemptStatus({ lessonOrdinal, screenOrdinal }: DrillPlace) {
  const { isPassed, lastRun } = useDrill({ lessonOrdinal, screenOrdinal });
  const spec = specByOrdinal(lessonOrdinal);
  if (isPassed) {
    return (
      <span className="inline-flex items-center gap-1.5 align-top font-semibold text-signal-emerald">
        <Icon name="check" size="sm" strokeWidth={3} />
        Passed
      </span>
    );
  }
  if (lastRun) {
    const verdict = verdicts.get(lastRun.verdict) ?? "not passed";
    // Each figure is rounded against its own target, so a run that just missed does not display
    // the target itself.
    return (
      <span className="tabular-nums">
        Last run {roundBelow(lastRun.wpmNet, spec?.passWpm)} WPM ·{" "}
        {roundBelow(lastRun.accuracy, spec?.passAccuracy)}% — {verdict}
      </span>
    );
  }
  return (
    <span className="tabular-nums">
      Target {spec?.passWpm} WPM · {spec?.passAccuracy}% accuracy
    </span>
  );
}
