/*
 * Holds the choices of the onboarding form as pairs of a value and its label, shown in this order.
 * The profile's field types check the values, so a misspelt one doesn't compile.
 */
import { KEYBOARD_LAYOUTS, type KeyboardLayout, LAYOUT_NAMES } from "@quillfield/engine";
import type { OnboardingProfile } from "@quillfield/validators/roadmap";

export type Options<Value> = readonly (readonly [value: Value, label: string])[];

export const TYPES_MOST: Options<OnboardingProfile["typesMost"]> = [
  ["code", "Code"],
  ["emails", "Emails"],
  ["essays", "Essays"],
  ["chat", "Chat"],
];

export const GOALS: Options<OnboardingProfile["goal"]> = [
  ["speed", "Speed"],
  ["accuracy", "Accuracy"],
  ["comfort", "Comfort"],
];

/**
 * A choice of 0 would count as unanswered, since RoadmapOnboarding tests the answers for truth.
 */
export const MINUTES: Options<OnboardingProfile["minutesPerDay"]> = [
  [5, "5 minutes"],
  [10, "10 minutes"],
  [20, "20 minutes"],
];

export const SELF_RATED: Options<OnboardingProfile["selfRated"]> = [
  ["beginner", "Beginner"],
  ["okay", "Okay"],
  ["fast", "Fast already"],
];

export const LAYOUTS: Options<KeyboardLayout> = KEYBOARD_LAYOUTS.map((layout) => [
  layout,
  LAYOUT_NAMES[layout],
]);

/** Until the service's languages are known. */
export const ENGLISH_ONLY: Options<string> = [["en", "English"]];
