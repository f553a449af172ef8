import type { WrittenLesson } from "../course-types";

export const lesson24: WrittenLesson = {
  title: "The apostrophe",
  kind: "punct",
  newKeys: ["'"],
  skills: ["punctuation", "right_pinky"],
  passWpm: 22,
  screens: [
    {
      kind: "warmup",
      label: "Start from the semicolon",
      note: "The apostrophe lies next to the semicolon, one key to the right. The little finger will step across while the hand stays, so first let it feel where it stands.",
      body: [
        "Paul sleeps; Polly paints; Philip peels apples.",
        "I came; I saw; I had a nap.",
        "Up the hill; past the chapel; left at the pump; stop.",
      ],
    },
    {
      kind: "isolate",
      label: "One key to the right",
      note: "Step across, tap, step back. The next key out is Enter on many keyboards, so keep the step small. If the index finger has lost J, the whole hand went along.",
      body: [
        ";' ;' ';' ;'; ';' ;' ;';",
        "I'm late, I know, but I'll be there",
        "he's out, she's in, and that's all",
        "we've paid, we'd like to go, and it's raining",
        "fish 'n' chips, rock 'n' roll, two o'clock",
      ],
    },
    {
      kind: "blend",
      label: "Where letters fell out",
      note: 'The mark stands where letters are missing. That settles the old question of its and it\'s: in "its tail" nothing is missing, so nothing marks the place.',
      body: [
        "do not, don't; will not, won't; could not, couldn't",
        "they are, they're; you have, you've; let us, let's",
        "of the clock, o'clock; madam, ma'am",
        "It's late, and the cat wants its supper.",
      ],
    },
    {
      kind: "timed",
      label: "The sandwich",
      note: "Owners and missing letters, both from the same small step. Accuracy here is mostly that finger coming back to the semicolon.",
      body: [
        "My sister's dog ate Dad's sandwich.",
        "It wasn't sorry. It didn't even look away.",
        "Mum's view is that the dog's hungry. Dad's is that it's a thief.",
        "They've asked the vet, who says it's a dog.",
        "Dad's new sandwich is on top of the fridge.",
        "So's the cat.",
      ],
    },
  ],
};
