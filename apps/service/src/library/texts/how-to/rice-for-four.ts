/*
 * Gives an English recipe for basmati rice as a typed object, with its quantities and times in
 * digits.
 */
import type { WrittenText } from "../written-text";

/**
 * All the amounts keep one ratio, 1 to 1.5 by weight: 300 g takes 450 ml, 150 g takes 225 and 450
 * g takes 675. Change one and the others must follow, along with the closing summary.
 */
export const riceForFour: WrittenText = {
  id: "rice-for-four",
  name: "Rice for four",
  level: "numbers",
  bodies: {
    en: `
      For 4 people, weigh 300 g of basmati rice. Wash it in 3 or 4 changes of cold water,
      until you can see your fingers through it. Cover it with fresh water and leave it for
      20 minutes, then drain it well.

      Put the rice into a heavy pan with 450 ml of water and 1 level teaspoon of salt. Bring
      it to the boil with the lid off, stir it once, and put the lid on. Turn the heat down
      as low as it will go. Set a clock for 10 minutes, and don't lift the lid.

      After 10 minutes, turn off the heat and wait for another 10. The lid stays on. Now
      take a fork, not a spoon, and loosen the grains from the edge inwards.

      For 2 people, take 150 g and 225 ml; for 6, take 450 g and 675 ml. The times stay the
      same. It's always 1 part of rice to 1 1/2 parts of water by weight, 20 minutes to
      soak, 10 to cook and 10 to rest. After 5 or 6 dinners you can put the scales away.
    `,
  },
};
