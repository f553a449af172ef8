import type { BadgeCategory } from "@quillfield/badges";
import { signal } from "@quillfield/design-system";

export const BADGE_CATEGORY_TONE = {
  speed: "blue",
  accuracy: "cyan",
  volume: "purple",
  consistency: "amber",
  competition: "emerald",
  journey: "pink",
} as const satisfies Record<BadgeCategory, keyof typeof signal>;

export type BadgeTone = (typeof BADGE_CATEGORY_TONE)[BadgeCategory];

export const TONE_HEX: Readonly<Record<BadgeTone, string>> = signal;

/** The colours of medals and share images, which are the same wherever they are seen. */
export const GROUND = "#10151D";
export const PLATE = "#111722";
export const INK = "#F4F7FB";
export const BODY = "#C3CBD6";
export const QUIET = "#A4AEBB";

const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

/** The colour on its way to white, which is at 1. */
export const tint = (hex: string, toWhite: number): string =>
  `#${channels(hex)
    .map((channel) => Math.round(channel + (255 - channel) * toWhite))
    .map((channel) => channel.toString(16).padStart(2, "0"))
    .join("")}`;

export const alpha = (hex: string, opacity: number): string =>
  `rgba(${[...channels(hex), opacity].join(", ")})`;
