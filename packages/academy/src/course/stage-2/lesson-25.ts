import type { WrittenLesson } from "../course-types";

export const lesson25: WrittenLesson = {
  title: "Four marks that need Shift",
  kind: "punct",
  skills: ["punctuation"],
  passWpm: 22,
  screens: [
    {
      kind: "warmup",
      label: "The same keys without Shift",
      note: "Three of the four new marks sit on keys you know: the colon above the semicolon, the double quote above the apostrophe, the question mark above the slash. Type them plain once more.",
      body: [
        "his/hers; on/off; now/never; mine/yours",
        "It's Pat's turn; it isn't Kim's; it's nobody's fault.",
        "Tea and/or coffee; milk if there's any; Jo's biscuits.",
      ],
    },
    {
      kind: "isolate",
      label: "Three on the right, one on the left",
      note: 'Left Shift for : " and ?, as they\'re struck by the right hand. The exclamation mark is Shift and 1: right Shift, and the left little finger climbs past Q to the top row. On British keyboards " is Shift and 2.',
      body: [
        ";;:: ''\"\" //??",
        "What is it? Where is it? Whose is it?",
        "Wanted: a pen. Needed: some ink.",
        "Stop! I said stop, and the whole bus stopped!",
        'Who said "never"? It was the man in the hat.',
      ],
    },
    {
      kind: "blend",
      label: "Notices",
      note: "One space after a colon, none before it. The exclamation mark is a long way off: let the left hand go up with the finger, then find F again.",
      body: [
        "Wanted: one cat. Duties: none.",
        "Stop! Look! Was that our bus?",
        "Lost: my patience. Found: your umbrella. Whose turn is it?",
        'The sign says "Back soon!" Since when?',
      ],
    },
    {
      kind: "timed",
      label: "Lost property",
      note: 'When speech ends in ?" one hold of the left Shift serves both marks. When it ends in !" the hands change over between them, so give that one time.',
      body: [
        '"Lost property, good morning!"',
        '"Good morning. Has anybody handed in a trombone?"',
        '"We have several. What does yours look like?"',
        '"Like a trombone, with a long slide and a dent in it."',
        '"They all say that, sir. Is there anything else?"',
        '"Yes: there\'s a sock in it, because of the neighbours."',
        '"Ah! That one. Please come and take it today."',
      ],
    },
  ],
};
