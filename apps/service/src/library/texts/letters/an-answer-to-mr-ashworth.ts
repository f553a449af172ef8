/*
 * Contains a fictional letter in which a woman who studies mosses declines a proposal of marriage.
 * It is a typed constant with one English body, and its old-fashioned, long sentences go with the
 * level "hard".
 */
import type { WrittenText } from "../written-text";

/**
 * The refusal is set at the start of the second paragraph, and the letter says why, so it should
 * stay there. The semicolons and inverted forms such as "Had you asked" belong to the period voice
 * and are not slips to modernise. The closing formula ends in a comma because the signature
 * completes its sentence.
 */
export const anAnswerToMrAshworth: WrittenText = {
  id: "an-answer-to-mr-ashworth",
  name: "An answer to Mr Ashworth",
  level: "hard",
  bodies: {
    en: `
      My dear Mr Ashworth,

      You did me the honour of asking a question, and the kindness of not waiting for the
      answer; I have now considered it for nine days, which is longer than I have ever
      considered anything that was not a moss.

      I shall not marry you. I set it down at once, since I know that you will look for it
      first, and I would not have you hunt for it among compliments. The compliments are
      true nevertheless. You are the only man of my acquaintance who, on being told that a
      thing is not known, looks pleased.

      You spoke of a house, and of a room in it that should be mine, with a north light and
      a good table. I believe you. I even believe that for a year or two I should be left in
      peace there. But a room that is given may be wanted back: for a nursery, for an aunt,
      for a fever; and nobody would be at fault, and the specimens would go up to the attic.
      Here I have a poor light and a bad table, and no one living has the right to move
      them.

      You will say that I choose mosses before a husband, and your sister will say it with
      less charity. It is not so. I choose to find out what I am able to do, and I have
      begun late, and it wants all of me. Had you asked for less I might have given it
      gladly.

      I return your Linnaeus with this letter. I do not return the hand lens, because you
      said that it was a present, and because I am using it.

      I remain, with more regard than this page will hold,

      Harriet Lyle
    `,
  },
};
