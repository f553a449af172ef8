/*
 * Typists for tests are made by typing three medium passages with given hands and measuring the
 * logs with the service's own checkRun and measureTyping. Their figures therefore agree with each
 * other as those of a real assessment would.
 */
import { KeystrokeLogSchema, mean } from "@quillfield/engine";
import type { OnboardingProfile } from "@quillfield/validators/roadmap";
import { typedRun } from "@quillfield/validators/testing";
import { checkRun } from "./assessment/check-run";
import { measureTyping } from "./assessment/measure-typing";
import { coachLanguage } from "./languages/languages";
import type { Typist } from "./plan/write-plan";

export const PROFILE: OnboardingProfile = {
  typesMost: "emails",
  goal: "speed",
  minutesPerDay: 10,
  selfRated: "okay",
};

/** What hands do in a test: the letters they miss, with what they hit instead, and how fast. */
export type Hands = Omit<NonNullable<Parameters<typeof typedRun>[1]>, "text">;

/** Somebody who has typed three passages of the assessment. */
export function typist(
  { missEvery = 0, ...hands }: Hands,
  { language = "en", ...profile }: Partial<OnboardingProfile> & { language?: string } = {},
): Typist {
  // Always the medium level, however slow the hands are, so that typists differ by their hands and
  // not by their texts.
  const { emails, chat, essays } = coachLanguage(language).texts.passages.medium;
  const typed = [emails, chat, essays];
  const logs = typed.map((text) =>
    KeystrokeLogSchema.parse(typedRun({}, { text, missEvery, ...hands }).log),
  );
  // Logs and texts are matched by index, so both must keep the same order. A run without a
  // consistency counts as 0 in the mean below.
  const metrics = logs.map((log, index) => checkRun(log, typed[index] ?? "", "standard"));
  return {
    profile: { ...PROFILE, ...profile },
    layout: "qwerty",
    wpm: mean(metrics.map(({ wpmNet }) => wpmNet)),
    accuracy: mean(metrics.map(({ accuracy }) => accuracy)),
    consistency: mean(metrics.map(({ consistency }) => consistency ?? 0)),
    typing: measureTyping(logs, "qwerty"),
    typed,
  };
}
