import type { OnboardingProfile } from "@quillfield/validators/roadmap";

export const LEVELS = ["easy", "medium", "hard"] as const;
export type Level = (typeof LEVELS)[number];
export type TextKind = OnboardingProfile["typesMost"];

/** What a language offers to be typed. */
export interface TypingTexts {
  /** Each has every letter of the keyboard, so that it finds the weak ones whichever they are. */
  passages: Record<Level, Record<TextKind, string>>;
  /** Each leans on a few letters; together they are dense in any of them. */
  sentences: readonly string[];
  /** Words of their own, beside those of the sentences. */
  words: readonly string[];
  /** Names, for practising capitals. */
  names: readonly string[];
}

/** Written over several lines here, typed as one. */
export const oneLine = (text: string): string => text.trim().replace(/\s+/g, " ");

export const lines = (text: string): string[] =>
  text
    .trim()
    .split("\n")
    .map((line) => line.trim());

export const split = (text: string): string[] => text.trim().split(/\s+/);
