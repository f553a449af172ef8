import type { QuizQuestion } from "../book-types";

export const QUIZ_CH3: readonly QuizQuestion[] = [
  {
    id: "ch3-q1",
    sectionId: "ch3-s1",
    prompt:
      "Your right hand is at home. Which keys are under its fingers, from the index finger out?",
    options: ["H J K L", "K L ; '", "J K L ;", "J K L P"],
    answerIndex: 2,
    explanation:
      "The index fingers leave a gap of two keys between them, G and H, and each reaches sideways for its own. If your hands touch, one of them has wandered.",
  },
  {
    id: "ch3-q2",
    sectionId: "ch3-s1",
    prompt:
      'By mistake your left middle finger sits on F, with the others beside it. What do you get when you type "sad"?',
    options: ["dsf", "wqe", "l;k", "xzc"],
    answerIndex: 0,
    explanation:
      "Every finger did its job, one key too far to the right. When a whole line turns to nonsense, look for a hand in the wrong place before you blame your typing.",
  },
  {
    id: "ch3-q3",
    sectionId: "ch3-s2",
    prompt: "On this map, which of these words does the left hand type alone?",
    options: ["letter", "street", "winter", "sisters"],
    answerIndex: 1,
    explanation:
      "QWERTY gives the left hand 59 of every 100 letters, so whole words fall to it. If you're right-handed, your weaker hand does most of the typing.",
  },
  {
    id: "ch3-q4",
    sectionId: "ch3-s2",
    prompt: "You've always typed B with your right index finger. Whose key is it here?",
    options: [
      "The right index finger's",
      "The left middle finger's",
      "Whichever finger is nearer",
      "The left index finger's",
    ],
    answerIndex: 3,
    explanation:
      "B lies almost exactly halfway between F and J, so this is custom more than anatomy. What you gain is that B stops being a choice.",
  },
  {
    id: "ch3-q5",
    sectionId: "ch3-s2",
    prompt: "Which finger has the most keys on the map, and very few letters among them?",
    options: [
      "The left little finger",
      "The right little finger",
      "The left index finger",
      "The right ring finger",
    ],
    answerIndex: 1,
    explanation:
      "Its real work is Enter, Backspace, Shift and punctuation. Those keys lie far out, so this is the finger that most often drags the whole hand off its place.",
  },
  {
    id: "ch3-q6",
    sectionId: "ch3-s3",
    prompt: "Your right hand comes back from the mouse. How does it find home while you read on?",
    options: [
      "The thumb feels for the end of the space bar",
      "The little finger feels for the edge of Enter",
      "The index finger feels for the ridge on J",
      "The palm feels for the front of the keyboard",
    ],
    answerIndex: 2,
    explanation:
      "F has the same ridge for the other hand. Make the touch a habit each time you return, and a line of nonsense typed one key out becomes rare.",
  },
  {
    id: "ch3-q7",
    sectionId: "ch3-s3",
    prompt: "Your left index finger reaches up for T. What does the little finger of that hand do?",
    options: [
      "It stays on A and holds the hand in place",
      "It lifts a little to give the hand more room",
      "It moves along towards T with the others",
      "It waits over Shift in case of a capital",
    ],
    answerIndex: 0,
    explanation:
      "A finger that still touches its home key shows the others the way back. On the longest reaches, such as 5 or 6, one finger left at home is enough.",
  },
  {
    id: "ch3-q8",
    sectionId: "ch3-s3",
    prompt:
      "You've known T for months, and after it comes an R. Does your finger have to go home in between?",
    options: [
      "Yes, or the hand begins to wander",
      "Yes, but only from the upper row",
      "No, fingers never need to go home",
      "No, that's for learning a new key",
    ],
    answerIndex: 3,
    explanation:
      "Teachers have long asked for it after every stroke, and nobody has put that to the test. It's a good crutch for as long as the way is new.",
  },
  {
    id: "ch3-q9",
    sectionId: "ch3-s4",
    prompt: "Which of these pairs will a practised typist probably type quickest?",
    options: ["ed", "ll", "un", "th"],
    answerIndex: 3,
    explanation:
      "It changes hands, while each of the others keeps one finger busy twice. Doubles such as ll are a beginner's fastest pairs and among an expert's slowest, one study found.",
  },
  {
    id: "ch3-q10",
    sectionId: "ch3-s4",
    prompt:
      "You practise to a steady beat that you can just follow. What does the beat do to your quick pairs?",
    options: [
      "It makes them quicker still",
      "It holds them back",
      "It makes them more exact",
      "It leaves them as they are",
    ],
    answerIndex: 1,
    explanation:
      "The beat has to suit your slowest pair, so all the others wait for it. As a brake, that can be useful for a minute when you're rushing and missing keys.",
  },
  {
    id: "ch3-q11",
    sectionId: "ch3-s4",
    prompt: "Why are pairs that change hands so quick?",
    options: [
      "The second hand can set off early",
      "The eyes read them as one letter",
      "Their keys lie closer to each other",
      "The stronger hand leads the weaker",
    ],
    answerIndex: 0,
    explanation:
      "The gain is 30 to 60 thousandths of a second a pair, too little to notice. Over a page of 2,000 letters it adds up to half a minute or more.",
  },
  {
    id: "ch3-q12",
    sectionId: "ch3-s5",
    prompt: "You know all the letters and have one spare minute. Which line is worth most to you?",
    options: [
      "quiz jazz waxy fjord",
      "apple hobby puppy lolly",
      "then there the other",
      "zebra vexed oxen jump",
    ],
    answerIndex: 2,
    explanation:
      "It's full of th, he and er, which turn up in nearly every sentence. Lines of rare letters feel like harder work, and that's easily taken for better practice.",
  },
  {
    id: "ch3-q13",
    sectionId: "ch3-s5",
    prompt: "You hit every single key surely, yet whole words come slowly. Where does the time go?",
    options: [
      "Into pressing each key down far enough",
      "Into the ways between one key and the next",
      "Into reading the text a second time",
      "Into the space bar at the end of a word",
    ],
    answerIndex: 1,
    explanation:
      "That's why your results list weak pairs as well as weak keys. A letter can be quick after one neighbour and slow after another.",
  },
  {
    id: "ch3-q14",
    sectionId: "ch3-s6",
    prompt: "How much of an ordinary English text do the hundred commonest words make up?",
    options: ["About half", "About a tenth", "About a quarter", "Nearly all of it"],
    answerIndex: 0,
    explanation:
      "It was counted in two billion words of text. The other half is spread over many thousands of words, which is why you train those through their pairs.",
  },
  {
    id: "ch3-q15",
    sectionId: "ch3-s6",
    prompt: 'You stumble over "because" every time. What do you practise?',
    options: [
      "Each of its seven letters by itself, quickly",
      "Long texts, in which it will turn up sometimes",
      "The whole word and its space, slowly, in one go",
      "Other words, until your fingers have forgotten it",
    ],
    answerIndex: 2,
    explanation:
      "Skilled typists start a word as a unit and leave the letters to their fingers. Slow repetition shows you which of its pairs is the one that trips you.",
  },
];
