import type { WrittenLesson } from "../course-types";

export const lesson42: WrittenLesson = {
  title: "Pairs that stay in one hand",
  kind: "bigram",
  skills: ["home_row"],
  passWpm: 34,
  screens: [
    {
      kind: "warmup",
      label: "Two fingers fall in turn",
      note: "Some pairs never leave one hand: ER, AS, ON. Let one finger fall and then the other, close together. The work is all in the fingers, so check now and then that the wrist is loose.",
      body: [
        "A hare is born with its eyes open and its coat on.",
        "A rabbit is born bare and blind, in a warm hole.",
        "By early summer both of them are out in the grass.",
      ],
    },
    {
      kind: "ngram",
      label: "Left hand, then right hand",
      note: "The first six pairs belong to the left hand, the last six to the right. While one hand works, feel where the other one is: resting on its home keys, or hovering with its fingers up? Put it down.",
      deck: ["er", "re", "as", "st", "at", "ea", "on", "in", "ou", "io", "il", "po"],
      body: [
        "er er her over after winter letter",
        "re re red tree dream secret square",
        "as as ask last glass basket season",
        "st st step nest frost street dust",
        "at at ate late water potato theatre",
        "ea ea eat tea beach meadow weather",
        "on on one moon honey pocket-money",
        "in in ink rain dinner engine violin",
        "ou ou out soup cloud journey trousers",
        "io io lion radio violin region onion",
        "il il oil mild silver pencil daffodil",
        "po po pot spoon potato report pony",
      ],
    },
    {
      kind: "words",
      label: "One hand at a time",
      note: "Every word here is typed by one hand alone: three lines for the left, then three for the right. It's the hardest work a single hand gets, so let the speed drop and keep the letters apart.",
      body: [
        "we were served sweet tea at a street feast",
        "a starved bear rested at a great water gate",
        "we dared a few free desserts after tea",
        "you pull my pony uphill",
        "look, only my pink onion",
        "join my holy union, you monk",
      ],
    },
    {
      kind: "timed",
      label: "The onion's defence",
      note: "Real text again, with both hands in it. When a one-hand pair comes along, the other hand uses the time to get ready. You need not plan that: keep the hands low and it happens.",
      body: [
        "An onion defends itself. When you cut it, the broken cells give",
        "off a gas, and the gas drifts up until it meets your eyes. It",
        "stings, and the eyes call for water to wash it away. A keen",
        "knife breaks fewer cells, and a cold onion gives off less gas,",
        "so sharpen the one and chill the other. Swimming goggles work",
        "too, if nobody else is at home.",
      ],
    },
  ],
};
