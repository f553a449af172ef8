import type { WrittenLesson } from "../course-types";

export const lesson70: WrittenLesson = {
  title: "Typing what you think",
  kind: "compose",
  skills: ["home_row"],
  passWpm: 96,
  screens: [
    {
      kind: "warmup",
      label: "The blank page",
      note: "Copying is only half of typing. In one study people copied 33 words a minute and composed 19, since the head had become the slow part. This run is the only one today that's graded. After it you write something of your own.",
      body: [
        "There is an old trick for people who cannot begin a letter. You",
        'write, "Dear Anna, I don\'t know how to begin this letter," and then',
        "you tell her why. You say that it has been too long, and that you",
        "were ashamed of that, and so it became longer. You say that the",
        "plum tree came down in the storm, and that you thought of her when",
        "you saw it lying there, because she once fell out of it. After a",
        "page or so you notice that you are writing the letter. Then you may",
        "go back and cross out the first line. Most people leave it in.",
      ],
    },
    {
      kind: "prose",
      label: "Write first, mend later",
      note: 'Most people write a sentence, dislike it, delete half, and start again. Watch yourself for five minutes: you may find that Backspace is your favourite key.\n\nTry it the other way round. For ten minutes you only go forward. Wrong word? Leave it and type a better one after it. Stuck? Type "what I want to say is" and finish the sentence. Don\'t read what you have until the time is up.\n\nThen mend it, slowly, with all the deleting you like.\n\nIt pays to be able to type without thinking because thinking has other things to do. Slow typists write in shorter runs with more pauses. Yours can now be as long as the thought.',
    },
    {
      kind: "checklist",
      label: "Something to write about",
      note: "Open an empty document, take the first of these that makes you think of something, and write for ten minutes without going back.\n• A smell that belongs to one particular house.\n• Something you were certain of, and how you found out.\n• Directions to your home for somebody who arrives by boat.\n• A letter to the person who had your job before you.\n• An argument you won, and what that cost you.\n• What is in the kitchen drawer that holds everything else.\n\nAfterwards ask yourself:\n• Did I keep going when a sentence was bad?\n• Did my eyes stay off the keys while I was thinking?\n• Is there one line in it that I didn't know I would write?",
    },
  ],
};
