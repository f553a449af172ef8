import type { WrittenText } from "../written-text";

export const whyIsItDark: WrittenText = {
  id: "why-is-it-dark",
  name: "Why is it dark?",
  level: "medium",
  bodies: {
    en: `
      "Why is it dark at night?"

      "Because the sun is on the other side of the world."

      "But the stars are suns. You said."

      "They are. They're very far away, so they look small."

      "How many are there?"

      "More than anyone can count."

      "Then they should fill it up."

      "Fill what up?"

      "The sky. If you're in a wood and it's a big wood, there's a tree everywhere you look.
      Little ones in the gaps. You can't see out."

      "That's right."

      "So there should be a star everywhere I look."

      "You know, grown-up people worried about that for hundreds of years."

      "And what did they say?"

      "All sorts of things. That there was dust in the way. But the dust would have got hot
      in the end, and then it would shine as well."

      "So what is it?"

      "The stars haven't always been there. Everything had a beginning, a very long time
      ago. And light is fast, but it isn't that fast. From the ones that are furthest away,
      it hasn't got here yet."

      "It's still coming?"

      "It's been on its way since before there was an Earth."

      "So when I look at a dark bit..."

      "You're looking back to before there were any stars. There's some light from that time
      too, but it has been stretched so much on the way that our eyes can't see it."

      "Will it ever be all filled up?"

      "No. The far ones are moving away from us too fast for that."

      "Good."

      "Why good?"

      "I wouldn't be able to sleep."
    `,
  },
};
