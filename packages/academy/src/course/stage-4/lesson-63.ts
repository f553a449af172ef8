import type { WrittenLesson } from "../course-types";

export const lesson63: WrittenLesson = {
  title: "One long breath",
  kind: "sustained",
  skills: ["home_row"],
  passWpm: 78,
  screens: [
    {
      kind: "warmup",
      label: "Before you leave the ground",
      note: "A speed is yours when you can hold it while nothing special happens. Today there's one text, and you type it three times in a row. The first run shows what you can do, the third what you have.",
      body: [
        "Swallows gather on the wires for days before they go.",
        "They fidget, they change places, they talk all at once.",
        "Then one morning the wire is empty, and it is autumn.",
      ],
    },
    {
      kind: "prose",
      label: "The bird that doesn't land",
      note: "Type it, take Repeat, and type it again until you have three runs. Write down the speeds. If the third is within three words a minute of the first, you may trust that figure. If it drops, your shoulders probably know why.",
      body: [
        "A swift does nearly everything in the air. It eats there, catching",
        "insects and small spiders that drift on the wind. It drinks by",
        "skimming a pond with its beak open. It gathers feathers and bits of",
        "straw for its nest as they float by, and it even sleeps on the wing:",
        "in the evening the flock climbs until it is out of sight, and comes",
        "down in the morning. A young bird drops out of the nest one summer",
        "day, without a lesson or a rehearsal, and it may not touch anything",
        "solid again until it is old enough to build a nest of its own. By",
        "then it has been to Africa and back, perhaps on a single flight.",
        "Only on the ground is it clumsy. Its legs are short, its wings are",
        "long, and from a flat lawn it can hardly get up. So it nests high,",
        "under the roofs of old houses, where it only has to let go and fall.",
      ],
    },
  ],
};
