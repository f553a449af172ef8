import type { WrittenLesson } from "../course-types";

export const lesson61: WrittenLesson = {
  title: "Slower than you can",
  kind: "paced",
  skills: ["home_row"],
  passWpm: 72,
  screens: [
    {
      kind: "warmup",
      label: "The speed of a horse",
      note: "Last time you ran, today you hold back. Choose a pace a little under your best and stay on it, through easy words and awkward ones. At that pace you have time to notice which words make you hesitate.",
      body: [
        "A canal boat moves at the speed of a horse that is thinking.",
        "You can step off, buy an egg from the farmer, and step on again.",
        "You will arrive late, but not out of breath.",
      ],
    },
    {
      kind: "prose",
      label: "Walking through the hill",
      note: 'For this run, let the easy words wait for the hard ones. The figure to look at afterwards is "consistency", and in the chart a line without towers. If you catch yourself racing through a THE or an AND, you\'ve found where the unevenness comes from.',
      body: [
        "Before there were engines, a horse on the path beside the water pulled",
        "the boat, and one horse could move more on a canal than a whole team",
        "on the road. The trouble began at a hill. Many tunnels were dug just",
        "wide enough for a boat, with no room for a path. So the horse was",
        "untied and led over the top, where it had grass and a view, and the",
        "crew had to get the boat through the dark by themselves. Two men lay",
        "down on their backs on a plank across the bow, with their feet against",
        "the tunnel walls, and walked. They walked sideways, lying down, for as",
        "long as the hill lasted, by the light of one lantern. It was called",
        "legging, and at the longer tunnels you could hire people who did",
        "nothing else. On the far side they found the horse waiting, well",
        "rested, and looking at them with what one can only call interest.",
      ],
    },
  ],
};
