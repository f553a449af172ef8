import type { WrittenText } from "../written-text";

export const whatALeafDoesInAutumn: WrittenText = {
  id: "what-a-leaf-does-in-autumn",
  name: "What a leaf does in autumn",
  level: "easy",
  bodies: {
    en: `
      The yellow of an autumn leaf was there all summer. You couldn't see it for the green,
      which wears out quickly and has to be made afresh every day. When the days grow short,
      the tree stops making it.

      Before it lets the leaf go, the tree takes back what it can use again and keeps it in
      the wood until spring. Then it closes the wound in advance, with a thin layer of cork
      across the foot of the stalk. From now on the leaf hangs by a few threads, and any
      breath of wind will do.

      Sometimes there is no wind. After the first hard frost, go and stand under a ginkgo
      when the sun comes up. They fall straight down, hundreds of them, and you can hear
      each one land.
    `,
  },
};
