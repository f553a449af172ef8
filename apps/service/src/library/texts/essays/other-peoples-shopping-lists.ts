/*
 * Supplies an English essay by a collector of found shopping lists, stored as one typed constant.
 * The annotation makes the compiler check the shape of the object here, where it is written, and
 * not at some later use.
 */
import type { WrittenText } from "../written-text";

/**
 * The name needs double quotes because of its apostrophe, while the body can mix both kinds of
 * quote freely inside backticks. A backtick or a dollar sign followed by a brace would need
 * escaping there. In the last paragraph "she" is the writer seen through her own old lists, so
 * changing the pronoun to "I" would lose the turn.
 */
export const otherPeoplesShoppingLists: WrittenText = {
  id: "other-peoples-shopping-lists",
  name: "Other people's shopping lists",
  level: "medium",
  bodies: {
    en: `
      I collect shopping lists. People leave them in the trolley, or drop them by the tills,
      and I take them home and put them in a shoebox. I have about three hundred. I have
      never shown them to anybody, and I don't think I could say what they are for.

      You learn to read them. A list in the order of the shelves was written by someone who
      has done this for twenty years. A list that starts again at the bottom in a different
      pen belongs to two people. There are lists with little drawings beside the words, for
      a child or for somebody who can't read, and I like those best: a fish, an egg, a thing
      with legs that may be a cauliflower.

      Most are dull in a way that I find restful. Milk, bread, bin bags. But once in a while
      a whole evening looks out at you. Candles, lemons, the good butter. Or: soup, soup,
      soup, tissues, something nice for D. One says only "ask about the job", and under it
      "eggs". On another, "wine" has been crossed out, written again, and crossed out again,
      harder.

      Nobody writes a shopping list for a reader. We write them without wondering how we
      sound, which we can't say of our letters, or even of our diaries.

      Lately I have begun to keep my own. I put them in the box with the others and wait
      until I've forgotten them, and then I try to guess what sort of person that was. She
      is always out of soap. She buys plums in every month of the year, and I had no idea
      that I was so fond of plums. On nearly every list, at the bottom, it says "ring
      Teresa".
    `,
  },
};
