import { useAcademy } from "../store/use-academy";

export interface DrillPlace {
  lessonOrdinal: number;
  screenOrdinal: number;
}

/** How a drill stands: whether it is passed, and the last run at it. */
export function useDrill({ lessonOrdinal, screenOrdinal }: DrillPlace) {
  const isPassed = useAcademy(
    (state) => state.progressFor(lessonOrdinal)?.passedScreens.includes(screenOrdinal) ?? false,
  );
  const lastRun = useAcademy((state) =>
    state.dashboard?.recentAttempts.find(
      (attempt) =>
        attempt.lessonOrdinal === lessonOrdinal && attempt.screenOrdinal === screenOrdinal,
    ),
  );
  return { isPassed, lastRun };
}
