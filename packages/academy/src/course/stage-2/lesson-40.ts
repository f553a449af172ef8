import type { WrittenLesson } from "../course-types";

export const lesson40: WrittenLesson = {
  title: "Thirty words a minute, signs and all",
  kind: "assessment",
  skills: ["home_row"],
  passWpm: 30,
  screens: [
    {
      kind: "warmup",
      label: "Every letter, every digit",
      note: "This lesson teaches nothing new; it shows you what has stayed. The first line holds the whole alphabet, the second all ten digits. Notice which of them you had to think about.",
      body: [
        "Quick, Zoe: fix my wig and help Dad bury the jar of olives.",
        "It's 48 Park Row, 3rd floor: ring 2 or 7, not 9, by 16:05.",
      ],
    },
    {
      kind: "prose",
      label: "Seven minutes fast",
      note: "A rehearsal with the same mix as the assessment, at less than half its length. Find a pace here that you could keep up for five minutes.",
      body: [
        "The clock on our town hall runs 7 minutes fast.",
        "A mayor set it so in 1962, to help people catch their trains.",
        "They soon learned to subtract. \"It's 8:07,\" they'd say,",
        "\"so it's 8 o'clock: there's time for a coffee.\"",
        "Last spring somebody put the clock right.",
        "On the first morning 40 people missed the train.",
      ],
    },
    {
      kind: "timed",
      label: "The piano has to come down",
      note: "About five minutes at thirty words a minute. Sit well, start slower than you'd like and stay there. Mend a slip when you feel it; if one gets away, leave it and go on.",
      body: [
        "Wanted: four strong people and one calm one.",
        "My grandmother's piano (built in 1911, weight 240 kg) has to",
        "come down from the 3rd floor by 30 June. There's a lift, but",
        'the piano is bigger. We asked a removal firm. "No problem!"',
        "they said, until they saw the stairs. Then they said $950,",
        "plus 20% for the corner on the 2nd floor.",
        "So here's our own plan. On Saturday at 9:45 we take off the",
        "doors. At 10:30 we lift; Uncle Viktor is the calm one and",
        "gives directions. Halfway down we rest at Mrs Quigley's.",
        "She has baked, and she'd like a waltz while the piano stands",
        "in her hall: please say yes.",
        "Lunch is at 1 o'clock, with soup and Jo's well-known bread.",
        "If you can come, write to piano@example.com and bring gloves.",
        "If you can't, don't worry - you'll hear us.",
      ],
    },
    {
      kind: "checklist",
      label: "What your hands know now",
      note: "Answer for yourself; nobody else reads this.\n• Did you look at the keys? Once or twice for a rare sign is normal. For letters, go back to the lesson of that letter.\n• Did both Shifts get used, each for the other hand's letters?\n• Which digit did you search for? Its lesson is one of 28 to 31, and a run of its drill each day this week will do it good.\n• Were the shoulders down and the wrists level at the end, or only at the start?\n\nStage 3 asks for speed. It rests on all of this being dull by now, so if some of it still isn't, a few more days here are well spent.",
    },
  ],
};
