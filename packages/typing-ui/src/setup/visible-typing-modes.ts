import type { SetupMode } from "./setup-modes";

/** Code mode is offered only while its feature flag is on. */
export function visibleTypingModes(
  modes: readonly SetupMode[],
  { isCodeModeAvailable }: { isCodeModeAvailable: boolean },
): readonly SetupMode[] {
  return isCodeModeAvailable ? modes : modes.filter((mode) => mode !== "code");
}
