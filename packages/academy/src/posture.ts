/** The posture figure without its measurements, for a printed page. */
export { colour } from "./figures/posture/palette";
export { typistAtDesk } from "./figures/posture/posture-figure";
