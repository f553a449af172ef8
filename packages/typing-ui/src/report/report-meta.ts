import type { CharacterBreakdown } from "../store/typing-state";

/** The headline figures of a report. */
export interface ReportMeta {
  wpm: number;
  accuracy: number;
  /** The text's label, or the run's mode. */
  mode: string;
  /** The day, as "YYYY-MM-DD". */
  dateLabel: string;
  rawWpm: number;
  consistency: number | null;
  durationSeconds: number;
  characters: CharacterBreakdown;
}
