import type { LibraryCategory, TextLevel } from "@quillfield/validators/library";
import type { ServedLanguage } from "../../languages/languages";
import { DIALOGUES } from "./dialogues";
import { ESSAYS } from "./essays";
import { HISTORY } from "./history";
import { HOW_TO } from "./how-to";
import { LETTERS } from "./letters";
import { ONE_MINUTE } from "./one-minute";
import { SCIENCE } from "./science";
import { STORIES } from "./stories";
import type { WrittenText } from "./written-text";

export interface LibraryVariant {
  language: ServedLanguage;
  body: string;
  wordCount: number;
  difficultyMultiplier: number;
}

export interface LibraryText {
  id: string;
  name: string;
  level: TextLevel;
  category: LibraryCategory;
  variants: LibraryVariant[];
}

const DIFFICULTY: Record<TextLevel, number> = {
  easy: 1,
  medium: 1.1,
  hard: 1.2,
  numbers: 1.3,
  super_hard: 1.4,
};

const SHELVES: { category: LibraryCategory; texts: WrittenText[] }[] = [
  { category: { id: "stories", name: "Stories" }, texts: STORIES },
  { category: { id: "letters", name: "Letters" }, texts: LETTERS },
  { category: { id: "dialogues", name: "Dialogues" }, texts: DIALOGUES },
  { category: { id: "how-to", name: "How to" }, texts: HOW_TO },
  { category: { id: "science", name: "Science" }, texts: SCIENCE },
  { category: { id: "history", name: "History" }, texts: HISTORY },
  { category: { id: "essays", name: "Essays" }, texts: ESSAYS },
  { category: { id: "one-minute", name: "One minute" }, texts: ONE_MINUTE },
];

const asTyped = (written: string) =>
  written
    .trim()
    .split(/\n\s*\n/)
    .map((line) => line.trim().replace(/\s+/g, " "))
    .join("\n");

function variantsOf({ bodies, level }: WrittenText): LibraryVariant[] {
  const written = Object.entries(bodies) as [ServedLanguage, string][];
  return written.map(([language, text]) => {
    const body = asTyped(text);
    const wordCount = body.split(/\s+/).length;
    return { language, body, wordCount, difficultyMultiplier: DIFFICULTY[level] };
  });
}

/** The texts that everybody finds in the library, for practice, races and competitions. */
export const LIBRARY_TEXTS: LibraryText[] = SHELVES.flatMap(({ category, texts }) =>
  texts.map((text) => ({
    id: text.id,
    name: text.name,
    level: text.level,
    category,
    variants: variantsOf(text),
  })),
);
