import type { WrittenLesson } from "../course-types";

export const lesson72: WrittenLesson = {
  title: "The last assessment",
  kind: "assessment",
  skills: ["home_row"],
  passWpm: 101,
  screens: [
    {
      kind: "warmup",
      label: "Old acquaintances",
      note: "This is the last lesson, and its target is a speed that few people ever reach. There's no date on it. If you type 80 clean words a minute without looking, you have what you came for, and this page will wait for the rest.",
      body: [
        "The quick brown fox has retired to the country.",
        "The lazy dog still sleeps beside the gate.",
        "In the mornings they nod to each other, and neither of them jumps.",
      ],
    },
    {
      kind: "timed",
      label: "To whoever starts tomorrow",
      note: "The words are plain and the sentences run straight, so that only your typing is tested. Don't chase the figure. Think of the person the letter is for.",
      body: [
        "Dear friend, you are about to put your fingers on two small ridges and",
        "feel rather foolish. I did. For the first week you will be slower than you",
        "have ever been, and there will be a voice that tells you to go back to the",
        "old way, just for today, because there is so much to do. It is a kind",
        "voice, and it is wrong. Let the letter come out late, and let it come from",
        "the right finger. One evening you will be thinking about what to say, and",
        "you will look up and find that you have said it. No bell will ring for it.",
        "But from then on the keys are gone, and there is only you and the page. I",
        "would like to tell you that it is hard, so that you could be proud of me.",
        "It was a little every day. That was all it was. Now look up, and begin.",
      ],
    },
    {
      kind: "checklist",
      label: "What you keep",
      note: "A skill that isn't used fades, though less than people fear. Once a year, perhaps on your birthday, go through these.\n• I type my ordinary day's work without looking down.\n• A strange keyboard takes me a few minutes, not a week.\n• I know which key is my weakest this year.\n• My wrists and shoulders are comfortable in the evening. If they hurt for longer than a few days, I see a doctor and don't wait for the next birthday.\n• When I write, I think about the sentence.\n\nFor any no, there's a lesson to go back to, and one session a week is enough to keep the rest. If somebody at home still hunts for the letters with two fingers, you know where the two ridges are. Show them.",
    },
  ],
};
