/*
 * Teaches a card trick in English and then explains why it works, as one typed constant. The
 * explanation relies on the exact dealing and gathering rules given before it.
 */
import type { WrittenText } from "../written-text";

/**
 * With the chosen column in the middle, its seven cards take places 8 to 14. The next deal and
 * gathering bring the card to place 10, 11 or 12. Those three are dealt into one row, the fourth,
 * so the last gathering puts the card at 7 + 4 = 11. With twenty-seven cards the choices shrink
 * from 9 to 3 to 1.
 */
export const theTwentyOneCards: WrittenText = {
  id: "the-twenty-one-cards",
  name: "The twenty-one cards",
  level: "hard",
  bodies: {
    en: `
      This trick needs no quick fingers. It works by itself, provided that you count
      properly, and you can learn it in the time it takes to read this page.

      Count off twenty-one cards and put the rest away. Ask somebody to think of one of
      them, and to tell you nothing. Now deal the cards face up in three columns: one to the
      left, one to the middle, one to the right, then left again, and so on, row by row,
      until there are seven in each. Ask only this: "Which column is it in?"

      Push each column together without changing its order, and pick them up one after
      another, taking care that the column with the card goes between the other two. Deal
      again, exactly as before; ask again; gather again, with the chosen column in the
      middle. Do it a third time. (By now your friend will be watching your sleeves. Roll
      them up.)

      After the third gathering, turn the packet face down. The card is the eleventh: ten
      lie above it, ten below. How you produce it is your own affair. You can spell out
      "ABRACADABRA", which has eleven letters, turning over one card for each.

      And why does it work? After the first answer there are seven cards left that it could
      be, and by putting their column in the middle you have placed them all in the centre
      of the packet. The next deal spreads those seven over three columns, so that the
      second answer leaves three at most; the third leaves one. Three plain questions are
      enough to find one card among twenty-one. They would, in fact, be enough for
      twenty-seven.
    `,
  },
};
