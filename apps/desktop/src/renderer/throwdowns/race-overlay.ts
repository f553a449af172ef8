import { useThrowdown } from "@quillfield/throwdowns";

export { ThrowdownRaceOverlay } from "@quillfield/throwdowns";

export const leaveTrack = (): void => useThrowdown.getState().leaveTrack();
