import type { OnboardingProfile } from "@quillfield/validators/roadmap";
import { LEVELS, type Level, type TypingTexts } from "../languages/texts/typing-texts";
import { density } from "../plan/write-drill";

const LEVEL_OF_RATING: Record<OnboardingProfile["selfRated"], Level> = {
  beginner: "easy",
  okay: "medium",
  fast: "hard",
};

export function levelOf(wpm: number): Level {
  if (wpm < 25) return "easy";
  return wpm < 55 ? "medium" : "hard";
}

export const levelsBetween = (one: Level, other: Level): number =>
  Math.abs(LEVELS.indexOf(one) - LEVELS.indexOf(other));

/**
 * The next passage to type: the one that tells most about the keys under suspicion, at the level
 * that was measured. Before anything is known, the typist's own answers decide.
 */
export function choosePassage(
  { passages }: TypingTexts,
  {
    profile,
    measured,
    typed,
  }: {
    profile: OnboardingProfile;
    measured: { wpm: number; suspects: readonly string[] } | null;
    /** What the user has typed before, the latest last. */
    typed: readonly string[];
  },
): string {
  const level = measured ? levelOf(measured.wpm) : LEVEL_OF_RATING[profile.selfRated];
  const value = (passage: string) =>
    measured ? density(passage, measured.suspects) : Number(passage === own);
  const own = passages[level][profile.typesMost];
  const candidates = LEVELS.flatMap((other) =>
    Object.entries(passages[other])
      // Brackets and underscores say little about somebody who never needs them.
      .filter(([kind]) => kind !== "code" || profile.typesMost === "code")
      .map(([, passage]) => ({
        passage,
        lastTyped: typed.lastIndexOf(passage),
        distance: levelsBetween(other, level),
      })),
  );
  const [best] = candidates.sort(
    (a, b) =>
      // A neighbouring level before a passage that is still in the fingers.
      a.distance + 3 * Number(a.lastTyped >= 0) - (b.distance + 3 * Number(b.lastTyped >= 0)) ||
      a.lastTyped - b.lastTyped ||
      value(b.passage) - value(a.passage),
  );
  return best?.passage ?? own;
}
