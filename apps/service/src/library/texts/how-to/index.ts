/*
 * Brings the practical guides together in one exported array, built once when the module loads.
 */
import { howToFindNorthWithAStick } from "./how-to-find-north-with-a-stick";
import { howToSharpenAKnife } from "./how-to-sharpen-a-knife";
import { howToTieABowline } from "./how-to-tie-a-bowline";
import { paoDeQueijo } from "./pao-de-queijo";
import { riceForFour } from "./rice-for-four";
import { theTwentyOneCards } from "./the-twenty-one-cards";
import { whatToSayAfterADeath } from "./what-to-say-after-a-death";

/**
 * Order is by hand, not alphabetical. A guide left out here is missing from HOW_TO.
 */
export const HOW_TO = [
  howToSharpenAKnife,
  howToTieABowline,
  howToFindNorthWithAStick,
  whatToSayAfterADeath,
  theTwentyOneCards,
  riceForFour,
  paoDeQueijo,
];
