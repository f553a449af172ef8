import type { WrittenText } from "../written-text";

export const thePriceOfAPlane: WrittenText = {
  id: "the-price-of-a-plane",
  name: "The price of a plane",
  level: "medium",
  bodies: {
    en: `
      "How much is the plane?"

      "Which one?"

      "The little wooden one with the brass."

      "Ten."

      "Ten? It's worth sixty."

      "Is it? I only want the shed empty."

      "Look at the blade. That's forged by hand."

      "You aren't very good at this, are you?"

      "I'm a joiner. If I paid ten for that I'd feel like a thief. Forty."

      "Twelve."

      "Thirty-five, and I'm still robbing you."

      "It was my father's. He made stairs."

      "I can tell. See where it's worn, here on the side? That's his thumb."

      "He never let me touch it. What is it for?"

      "Handrails. It cuts the round part, where your palm goes."

      "Show me."

      "What, now?"

      "There's a bit of oak behind you."

      "Hold that end, then. You go with the grain. It shouldn't dig, it should... there."

      "Do that again."

      "What's the matter?"

      "I did my homework to that. Every night, through the floor. I'd forgotten that it was
      a sound."

      "Maybe you don't want to sell it."

      "I'd put it on a shelf, and then it would be quiet. How often would you use it?"

      "Most weeks."

      "Then it's fifteen."

      "Thirty."

      "Fifteen. And you finish that piece of oak before you go."
    `,
  },
};
