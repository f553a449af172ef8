import type { WrittenLesson } from "../course-types";

export const lesson60: WrittenLesson = {
  title: "Faster than you can",
  kind: "burst",
  skills: ["home_row"],
  passWpm: 70,
  screens: [
    {
      kind: "warmup",
      label: "Fast, and not for long",
      note: "For a few seconds you can type faster than you can type. Short sprints show your fingers what the next speed feels like, and ordinary text feels slow afterwards. They're spice: a few minutes a day, with plain careful typing around them.",
      body: [
        "A cheetah is the fastest runner on land, though not for long.",
        "After a few hundred metres it has to give up the chase.",
        "Many a gazelle gets away by lasting a moment longer.",
      ],
    },
    {
      kind: "burst",
      label: "Twelve sprints",
      note: "First pass: a line flat out, mistakes and all, then five slow breaths. Second pass, through Repeat: a little slower and clean. Third pass: straight through, no rests. Only that one has to meet the target.",
      body: [
        "they left before it got dark",
        "put the kettle on for me",
        "no one told the horse",
        "we can see the sea from here",
        "the boat is late again",
        "her brother has the other key",
        "turn left at the old mill",
        "all my friends are in bed",
        "this is how the cat got out",
        "what did you do with the ham",
        "it was fine when I last saw it",
        "send them home with some cake",
      ],
    },
    {
      kind: "prose",
      label: "Sprints of your own",
      note: "The best sprint text is a line you know by heart, so that reading can't hold you back. A proverb will do, or your own address.\n\nType it as fast as you can, ten seconds at most. Rest as long again. After six rounds stop, even if it's going well: what follows is practice at typing badly.\n\nThen take an ordinary text at your ordinary speed and type it clean. Don't leave this out. A sprint loosens the fingers, and also the discipline.\n\nDo the short rests make you faster? You'll feel that they do, as each sprint begins fresh. In one recent test, though, the gain was gone as soon as the training was over. So rest because it's pleasant, and judge by next week's runs.",
    },
  ],
};
