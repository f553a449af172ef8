import type { WrittenText } from "../written-text";

export const theWidthOfTheAtlantic: WrittenText = {
  id: "the-width-of-the-atlantic",
  name: "The width of the Atlantic",
  level: "easy",
  bodies: {
    en: `
      Europe and North America are drifting apart, roughly as fast as your fingernails grow.
      When you next cut them, look at the pieces. The Atlantic has become about that much
      wider since the last time.
    `,
  },
};
