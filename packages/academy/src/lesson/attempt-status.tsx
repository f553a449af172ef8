import { Icon } from "@quillfield/design-system";
import type { AcademyVerdict } from "@quillfield/validators/academy";
import { specByOrdinal } from "../course/lesson-specs";
import { useAcademy } from "../store/use-academy";

export const VERDICT_SHORT: Readonly<Record<AcademyVerdict, string>> = {
  passed: "passed",
  accuracy_short: "accuracy short",
  speed_short: "speed short",
  both_short: "speed and accuracy short",
  incomplete: "ended early",
};

const verdicts: ReadonlyMap<string, string> = new Map(Object.entries(VERDICT_SHORT));

interface AttemptStatusProps {
  lessonOrdinal: number;
  screenOrdinal: number;
}

/** How a drill stands: passed, the last run at it, or what it asks for. */
export function AttemptStatus({ lessonOrdinal, screenOrdinal }: AttemptStatusProps) {
  const passed = useAcademy((state) =>
    state.progressFor(lessonOrdinal)?.passedScreens.includes(screenOrdinal),
  );
  const last = useAcademy((state) =>
    state.dashboard?.recentAttempts.find(
      (attempt) =>
        attempt.lessonOrdinal === lessonOrdinal && attempt.screenOrdinal === screenOrdinal,
    ),
  );
  const spec = specByOrdinal(lessonOrdinal);
  if (passed) {
    return (
      <span className="inline-flex items-center gap-1.5 font-semibold text-signal-emerald">
        <Icon name="check" size="sm" strokeWidth={3} />
        Passed
      </span>
    );
  }
  if (last) {
    const verdict = verdicts.get(last.verdict) ?? "not passed";
    return (
      <span className="tabular-nums">
        Last run {Math.round(last.wpmNet)} WPM · {Math.round(last.accuracy)}% — {verdict}
      </span>
    );
  }
  return (
    <span className="tabular-nums">
      Target {spec?.passWpm} WPM · {spec?.passAccuracy}% accuracy
    </span>
  );
}
