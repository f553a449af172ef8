import { leLucciole } from "./le-lucciole";
import { theFrogThatFreezes } from "./the-frog-that-freezes";
import { theWidthOfTheAtlantic } from "./the-width-of-the-atlantic";
import { twentySevenBones } from "./twenty-seven-bones";
import { twentyThreeGuests } from "./twenty-three-guests";
import { whatALeafDoesInAutumn } from "./what-a-leaf-does-in-autumn";
import { whatBurnsInACandle } from "./what-burns-in-a-candle";
import { whyTheSkyIsBlue } from "./why-the-sky-is-blue";

export const SCIENCE = [
  whyTheSkyIsBlue,
  whatALeafDoesInAutumn,
  theFrogThatFreezes,
  whatBurnsInACandle,
  twentyThreeGuests,
  theWidthOfTheAtlantic,
  twentySevenBones,
  leLucciole,
];
