/*
 * Gives each stage of the course one signal hue, both as a raw colour and as class names. The
 * class names are written out in full because Tailwind finds them by scanning the source text.
 */
import { signal, tint } from "@quillfield/design-system/data-colors";
import type { StageOrdinal } from "../course/course-types";

export const STAGE_HEX: Readonly<Record<StageOrdinal, string>> = {
  1: signal.emerald,
  2: signal.blue,
  3: signal.amber,
  4: signal.purple,
};

export const STAGE_BG: Readonly<Record<StageOrdinal, string>> = {
  1: "bg-signal-emerald",
  2: "bg-signal-blue",
  3: "bg-signal-amber",
  4: "bg-signal-purple",
};

export const STAGE_TEXT: Readonly<Record<StageOrdinal, string>> = {
  1: "text-signal-emerald",
  2: "text-signal-blue",
  3: "text-signal-amber",
  4: "text-signal-purple",
};

export const stageTint = (stage: StageOrdinal, percent = 14): string =>
  tint(STAGE_HEX[stage], percent);
