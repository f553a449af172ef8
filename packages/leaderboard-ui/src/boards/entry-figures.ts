/*
 * Formats speed and accuracy as one text: 60 and 97.25 give 60 wpm · 97.3%.
 */
import type { CompetitionLeaderboardEntry } from "@quillfield/validators/competitions";

type Figures = Pick<CompetitionLeaderboardEntry, "wpm" | "accuracy">;

export const entryFigures = ({ wpm, accuracy }: Figures): string =>
  `${wpm} wpm · ${accuracy.toFixed(1)}%`;
