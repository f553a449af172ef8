export { BadgeMedallion } from "./art/badge-medallion";
export { BadgesScreen } from "./screen/badges-screen";
