import type { WrittenLesson } from "../course-types";

export const lesson69: WrittenLesson = {
  title: "Typing what you hear",
  kind: "dictation",
  skills: ["home_row"],
  passWpm: 93,
  screens: [
    {
      kind: "warmup",
      label: "Hold the line",
      note: "When somebody speaks, the text doesn't wait for you. The skill is to stay a few words behind and keep them in your ear, as you keep a telephone number until you've found a pen. Read each of these lines once, then type it from memory.",
      body: [
        "Could you bring the blue chairs in before it rains?",
        "Tell your father that the man came about the roof.",
        "I will be on the second train, if there is a second train.",
      ],
    },
    {
      kind: "prose",
      label: "A few words behind",
      note: 'Let the speaker begin, and wait. Start when you have the first phrase, and keep that distance: close enough to remember, far enough to know where the sentence is going. People who type along word by word write "there" and find out too late that it was "their".\n\nMissed a word? Type two hyphens and go on. Whoever stops for one word loses the next ten.\n\nPunctuation is in the voice. A drop is a full stop, a short wait is a comma, and you can be wrong about both and mend it afterwards.\n\nWith a recording, play it at a speed at which you never have to stop it. If that\'s three quarters, start there, and raise it week by week.',
    },
    {
      kind: "prose",
      label: "Read this to your telephone",
      note: "Record yourself reading the text below aloud, as you would to a friend. Then put this page away, open an empty document and type what you hear.\n\n\"I meant to ring you yesterday, but there was a sheep in the hall. Their gate had blown open, it turned out, and she'd followed the postman in. He was very good about it. We gave her some porridge, which she didn't care for, and then she found the mirror. Well, that was that. She stood there for an hour. I've never seen anyone so pleased with company. In the end we had to carry the mirror down the lane, and she walked after it the whole way home.\"\n\nCompare the two. Count words, not commas. Under five wrong is good for a first time.",
    },
    {
      kind: "timed",
      label: "A message after the tone",
      note: "Spoken English, written down. Speech goes round in circles and changes its mind, so the next word is harder to guess than in a book. Say it under your breath as you type, and follow the voice.",
      body: [
        "Hello, it's only me. Don't pick up if you're eating. I'm ringing about the",
        "parrot. You said he doesn't talk, and I want you to know that he does, he",
        "just didn't have anything to say to you. I mean that in the nicest way. He",
        "started on Tuesday, while I was doing the crossword. I said, a river in",
        "France, five letters, and he said, well, don't look at me. I nearly fell",
        "off my chair. Since then we've hardly stopped. He doesn't like the new",
        "curtains. He thinks you work too hard, and I must say I agree with him.",
        "Anyway, the thing is, when you come back on Sunday, could you perhaps not",
        "come back on Sunday? Stay a few more days. See some churches. We're in the",
        "middle of a very interesting conversation, and he says that he'll call you",
        "when we're done. All right. Bye. He says bye too.",
      ],
    },
  ],
};
