export { ThrowdownRaceOverlay } from "@quillfield/throwdowns";
