import type { WrittenLesson } from "../course-types";

export const lesson32: WrittenLesson = {
  title: "Numbers in running text",
  kind: "numbers-flow",
  skills: ["number_row"],
  passWpm: 26,
  screens: [
    {
      kind: "warmup",
      label: "In twos and threes",
      note: "Long numbers go in as they're said on the phone, two or three digits at a breath. Read a group, type it, read the next; your memory does the rest.",
      body: [
        "30 60 90, 100 200 300, 12 34 56 78",
        "My number is 555 0142. No, wait, that's the dentist.",
        "Platform 12, coach 7, seat 63, and not a minute to spare.",
      ],
    },
    {
      kind: "prose",
      label: "Soda bread",
      note: "A recipe is the fairest test of digits: a wrong one can be tasted. This one makes a plain loaf, if you'd like to check your typing that way.",
      body: [
        "Heat the oven to 200 degrees. Flour a tray.",
        "Mix 450 g of flour, 1 teaspoon of salt and 1 of baking soda.",
        "Stir in 400 ml of buttermilk and stop as soon as it holds together.",
        "Shape a loaf about 4 cm high and cut a deep cross in it.",
        "Bake for 35 to 40 minutes; it's done when it sounds hollow.",
      ],
    },
    {
      kind: "timed",
      label: "Fast hands, 1888 to 1946",
      note: "Years come in twos: eighteen, eighty-eight. The figures are real, and the speed you need for this screen is below every one of them.",
      body: [
        "On 25 July 1888 two typists met for a contest in Cincinnati.",
        "McGurrin, who typed by touch, won. People still tell the story.",
        "In 1923 Tangora kept up 147 words a minute for a whole hour.",
        "In 1946 Pajunas is said to have reached 216, for 1 minute.",
        "Of 168,000 people tested since, most typed 30 to 60.",
      ],
    },
  ],
};
