import type { SessionMode } from "@quillfield/engine";

/** The modes that a setup screen can offer, in the order shown. */
export const SETUP_MODES = [
  "timed",
  "word_count",
  "quote",
  "paragraph",
  "custom",
  "code",
] as const satisfies readonly SessionMode[];
export type SetupMode = (typeof SETUP_MODES)[number];

export const isSetupMode = (mode: SessionMode): mode is SetupMode =>
  (SETUP_MODES as readonly SessionMode[]).includes(mode);

/** The mode to show for a configured one: itself if it is offered, else the first that is. */
export function asSetupMode(
  mode: SessionMode,
  offered: readonly SetupMode[] = SETUP_MODES,
): SetupMode {
  if (isSetupMode(mode) && offered.includes(mode)) return mode;
  return offered[0] ?? "timed";
}
