/*
 * Turns the settings of a race into one line of text, with the parts that are absent left out.
 */
import type { ThrowdownFeedEntry } from "@quillfield/validators/throwdowns";
import { MINUTE_MS } from "../time/countdown";

const SOURCE_LABEL: Readonly<Record<ThrowdownFeedEntry["textSource"], string>> = {
  ai: "AI Generated",
  library: "Library",
  custom: "Custom",
};

/**
 * Null makes describeRace drop the part. A mode not named here counts as timed, and a duration of
 * null or 0 gives a bare "Timed".
 */
function modeLabel({ mode, raceDurationMs }: Pick<ThrowdownFeedEntry, "mode" | "raceDurationMs">) {
  if (mode === "wait_for_all") return null;
  if (mode === "open_join") return "Open join";
  return raceDurationMs ? `Timed · ${Math.round(raceDurationMs / MINUTE_MS)} min` : "Timed";
}

/**
 * The mode is optional, so a race without one is described by language and source alone.
 */
type Described = Pick<ThrowdownFeedEntry, "language" | "textSource"> &
  Partial<Pick<ThrowdownFeedEntry, "mode" | "raceDurationMs">>;

/** The language, where the text comes from and, where it is known, how the race ends. */
export const describeRace = ({ language, textSource, mode, raceDurationMs = null }: Described) =>
  [language, SOURCE_LABEL[textSource], mode && modeLabel({ mode, raceDurationMs })]
    .filter(Boolean)
    .join(" · ");
