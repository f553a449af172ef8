/*
 * Carries a fictional English letter from the cook of a polar station to someone at home, as one
 * typed object. The letter answers questions from earlier post, on what he misses and on whether
 * it is quiet, so phrases such as "You also asked" refer to letters the reader doesn't see.
 */
import type { WrittenText } from "../written-text";

/**
 * Several details have to agree. Thirteen people live there, so the egg is cut in thirteen, and
 * four lettuce leaves each makes 52 on a Saturday. Nine letters at one a fortnight last eighteen
 * weeks, which is why the news in them is months old. The noon light lies along the north and the
 * sun is away until August, and both fit a station in the far south.
 */
export const fromTheWinterStation: WrittenText = {
  id: "from-the-winter-station",
  name: "From the winter station",
  level: "hard",
  bodies: {
    en: `
      Dear Jo,

      The sun went down three weeks ago and won't be back until August. People imagine that
      it must be like one long night, but at noon there is still a red line along the north,
      as if somebody had left a door ajar, and all thirteen of us find a reason to be near a
      window.

      You asked what I miss. I thought that it would be trees. It's smell. There is nothing
      out there for a nose to work on: no soil, no leaves, no rain, and it is too cold for
      anything to rot. The ice smells of nothing, and it does so for a thousand miles. So
      the kitchen has become a sort of theatre. When I grate a lemon, the glaciologist comes
      in and asks whether I've seen his pencil. Last Sunday I fried cumin seeds, and by the
      time they had begun to jump there were six people leaning against the wall, holding
      mugs, not talking.

      Cooking here is mostly arithmetic. The last fresh egg was eaten in April (we drew
      lots; the plumber won, and cut it in thirteen). What I have left is flour, tins, dried
      everything, and a cabinet with lamps in it where lettuces grow in water. They are
      pale, serious little plants. Each of us gets four leaves on a Saturday, and I have
      seen a grown man put one aside for later.

      You also asked whether it is quiet. Yesterday I went out with the meteorologist to see
      to her instruments. You follow a rope from the kitchen to the hut, even when it's
      clear, because it may not be clear when you come back. It was minus sixty-one. Halfway
      there she stopped and put up her hand, and we stood still, and I heard a faint
      rustling beside my ear, as if someone were pouring out rice a long way off. It was my
      breath. It froze as it left me, and I was listening to it fall.

      I keep your letters in the flour store, where it's dry. There were nine in the last
      bag, and I allow myself one a fortnight. Don't tell me that the news in them is old.
      In the one I opened yesterday you were about to paint the boat, and couldn't decide
      between green and blue. You have known the answer for months. Here it's still
      undecided, and I've been thinking about it all day while I knead. Blue, I'd say. But I
      can wait.

      Your loving brother,

      Anders
    `,
  },
};
