/*
 * Supplies the second chapter's multiple-choice questions, on posture, equipment, breaks and pain,
 * in the same entry shape as the first chapter's quiz. The entries run in section order from
 * ch2-s1 to ch2-s10, with two or three for each section. An entry stands on its own as data, but
 * the advice overlaps: ch2-q8, ch2-q13 and ch2-q15 all depend on fitting the chair to the desk,
 * then the feet, then the screen. Changing the advice in one of them means reading the others
 * again. Ids carry the chapter prefix, which keeps them distinct from the first chapter's when
 * both lists are used together.
 */
import type { QuizQuestion } from "../book-types";

/**
 * Each entry has four options, so answerIndex has to lie between 0 and 3, and a value outside that
 * range would point at no option. An explanation often deals with a tempting wrong option as well:
 * ch2-q7 says why sliding forward fails, and ch2-q2 why larger letters don't help the neck.
 * Rewording such an option can leave its explanation without a target. Check the sums when a
 * figure changes. In ch2-q18, Q to P is nine steps, and 9 times 17 mm gives 153 mm. In ch2-q23,
 * four breaks of five minutes are 20 of 480 minutes, about 4%.
 */
export const QUIZ_CH2: readonly QuizQuestion[] = [
  {
    id: "ch2-q1",
    sectionId: "ch2-s1",
    prompt:
      "Monday you practise at a desk, Tuesday in bed, Wednesday on a train. What does that do to your typing?",
    options: [
      "It strains the back before long",
      "It makes every key harder to find",
      "It trains the hands to adapt sooner",
      "It changes little, as the keys don't move",
    ],
    answerIndex: 1,
    explanation:
      "Your fingers learn the way from where the hands are, and each place starts them somewhere else. Once the method is firm you can take it on the train.",
  },
  {
    id: "ch2-q2",
    sectionId: "ch2-s1",
    prompt: "You have no budget and a laptop that sits too low. What is worth doing first?",
    options: [
      "Putting it on a pile of books",
      "Tilting its screen further back",
      "Sitting on a lower, softer chair",
      "Making the letters on it larger",
    ],
    answerIndex: 0,
    explanation:
      "The books bring the screen up to your eyes, and any old keyboard you can borrow then stays down by your elbows. Larger letters are good too, but your neck stays where it was.",
  },
  {
    id: "ch2-q3",
    sectionId: "ch2-s2",
    prompt: "What does research say about sitting upright and back pain?",
    options: [
      "Upright sitting prevents it if you start young",
      "Leaning back prevents it better than upright",
      "Upright sitting causes it after a few hours",
      "No way of sitting is known to prevent it",
    ],
    answerIndex: 3,
    explanation:
      "That's a reason to stop feeling guilty, and no reason to stay folded over a laptop. A position that's uncomfortable now needs no study against it.",
  },
  {
    id: "ch2-q4",
    sectionId: "ch2-s2",
    prompt: "You've found a position in which nothing hurts. What should you do with it?",
    options: [
      "Hold it for as long as you can",
      "Use it for typing and nothing else",
      "Leave it before it gets stiff",
      "Check it against an upright one",
    ],
    answerIndex: 2,
    explanation:
      "A comfortable position is the easiest one to forget about, which is how an hour goes by in it. Put the phone or the printer out of reach and you'll be made to move.",
  },
  {
    id: "ch2-q5",
    sectionId: "ch2-s2",
    prompt:
      "You copy the drawing in a safety agency's guide to the centimetre, and it feels wrong. What does the guide itself say?",
    options: [
      "That you have to get used to it first",
      "That the chair must be to blame",
      "That it holds for all but the tallest",
      "That no posture fits everybody",
    ],
    answerIndex: 3,
    explanation:
      "The measurements come from comfort and mechanics, and few trials have put them to the test. They give you a neutral place to start from, and where they feel wrong, trust your joints.",
  },
  {
    id: "ch2-q6",
    sectionId: "ch2-s3",
    prompt: "The top edge of your screen is a hand's width above your eyes. What would you change?",
    options: [
      "Move the screen further away",
      "Lower the screen a little",
      "Raise the screen a little",
      "Move the chair a little closer",
    ],
    answerIndex: 1,
    explanation:
      "The top edge belongs just under eye level, so that you look slightly down. With bifocals it goes lower still, as you read through the lower half of the lenses.",
  },
  {
    id: "ch2-q7",
    sectionId: "ch2-s3",
    prompt:
      "You sit right back, and the edge of the seat presses into the back of your knees. How do you get to the posture in the drawing?",
    options: [
      "Slide forward, away from the backrest",
      "Put a cushion between you and the backrest",
      "Raise the seat until your feet hang free",
      "Stretch your legs out under the desk",
    ],
    answerIndex: 1,
    explanation:
      "The seat is too deep for you, and a cushion makes it shorter while your lower back keeps its support. Sliding forward clears the knees as well, but then nothing holds you up.",
  },
  {
    id: "ch2-q8",
    sectionId: "ch2-s3",
    prompt:
      "Your desk is so high that the keyboard lies well above your elbows. Which point of the drawing do you miss?",
    options: [
      "Feet flat on the floor, without a box",
      "The B key on the midline of the body",
      "The keyboard at the elbow or just below",
      "The top of the screen under eye level",
    ],
    answerIndex: 2,
    explanation:
      "The shoulders make up the difference, and you'll feel them by evening. If the desk can't come down, the chair goes up, and a box under your feet puts the rest right.",
  },
  {
    id: "ch2-q9",
    sectionId: "ch2-s4",
    prompt: "You fold out the feet at the back of the keyboard. What happens at your wrists?",
    options: [
      "They bend back further",
      "They straighten a little",
      "They turn towards the thumbs",
      "They sink below the desk",
    ],
    answerIndex: 0,
    explanation:
      "The fingers have to climb to the upper rows, and the back of the hand tips up with them. Some keyboards have feet at the front edge instead, and those work in your favour.",
  },
  {
    id: "ch2-q10",
    sectionId: "ch2-s4",
    prompt: "You pause to think of a word. Where do the hands go?",
    options: [
      "They stay in the air above the keys",
      "They rest on the inside of the wrists",
      "They press lightly on the home row",
      "They rest on the heels of the palms",
    ],
    answerIndex: 3,
    explanation:
      "The heel of the palm is padded and the wrist isn't: tendons and a nerve run just under the skin there. Holding the hands up while nothing is typed only tires the shoulders.",
  },
  {
    id: "ch2-q11",
    sectionId: "ch2-s5",
    prompt: "A shop says that its wrist rest prevents injury. What can you say to that?",
    options: [
      "That nobody has shown it so far",
      "That trials bear it out for heavy typists",
      "That trials show it does more harm",
      "That it's true if the hands lie on it",
    ],
    answerIndex: 0,
    explanation:
      "The studies contradict each other. One small test did find less work for the shoulders, which is comfort and worth paying for, but it isn't what the box promises.",
  },
  {
    id: "ch2-q12",
    sectionId: "ch2-s5",
    prompt:
      "Keyboard users had 1.11 times the odds of carpal tunnel syndrome, and the true figure may lie between 0.62 and 1.98. How do you read that?",
    options: [
      "Typing raises the risk by a tenth",
      "Typing nearly doubles the risk",
      "Typing lowers the risk a little",
      "Typing may do either, or nothing",
    ],
    answerIndex: 3,
    explanation:
      'A range that includes 1 includes "no difference". When a headline gives you a single figure for a risk, the range is the thing to ask for.',
  },
  {
    id: "ch2-q13",
    sectionId: "ch2-s6",
    prompt:
      "You've raised the chair so that your hands meet the keys, and now your heels are off the floor. What next?",
    options: [
      "Lower the chair about halfway",
      "Sit nearer the edge of the seat",
      "Put something under your feet",
      "Tuck your feet under the chair",
    ],
    answerIndex: 2,
    explanation:
      "If the chair goes down, the desk is too high again and your shoulders make up the difference. Desks are often built for somebody taller than you; boxes are free.",
  },
  {
    id: "ch2-q14",
    sectionId: "ch2-s6",
    prompt: "Your keyboard has a number pad on the right. How do you place it for typing text?",
    options: [
      "With its outer edges the same distance from you",
      "With the space bar against the edge of the desk",
      "With the B key in front of your navel",
      "With the number pad in front of your right arm",
    ],
    answerIndex: 2,
    explanation:
      "The letters aren't in the middle of such a keyboard, so one that looks centred makes both hands work off to the left. Pull it over and it will look wrong for a day.",
  },
  {
    id: "ch2-q15",
    sectionId: "ch2-s6",
    prompt:
      "You set the screen to your eyes first and raise the chair afterwards. What have you gained?",
    options: [
      "Nothing, as the screen has to move again",
      "A better view of the keys from above",
      "A lower back that reaches the backrest",
      "A shorter way from the keys to the mouse",
    ],
    answerIndex: 0,
    explanation:
      "Your eyes went up with the chair. Do the whole round for comfort, which you can judge this afternoon: of 15 trials on pain and injury, only one was well enough made to trust.",
  },
  {
    id: "ch2-q16",
    sectionId: "ch2-s7",
    prompt:
      "A friend swaps a keyboard with 2 mm of travel for one with 4 mm. What will the speed test show?",
    options: [
      "No difference that you could put down to travel",
      "A clear gain, as the keys give more feedback",
      "A clear loss, as the fingers have further to go",
      "A gain in speed that's paid for with errors",
    ],
    answerIndex: 0,
    explanation:
      "That's what a test of 2, 2.5 and 4 mm found. If your friend does speed up, ask how much more typing the new toy has led to.",
  },
  {
    id: "ch2-q17",
    sectionId: "ch2-s7",
    prompt: "Which keyboard would cost you the most typing?",
    options: [
      "One with keys 17 mm apart",
      "One drawn on a sheet of glass",
      "One with very short travel",
      "One that slopes away from you",
    ],
    answerIndex: 1,
    explanation:
      "A key that moves tells the finger that it has done its work. On glass only the eye can confirm it, which is the habit you're trying to lose.",
  },
  {
    id: "ch2-q18",
    sectionId: "ch2-s7",
    prompt:
      "You have large hands and like a small travel keyboard. Which measurement decides whether you can type on it?",
    options: [
      "The height of the keys above the desk",
      "The width of the keyboard as a whole",
      "The force it takes to press a key down",
      "The distance between two key centres",
    ],
    answerIndex: 3,
    explanation:
      "Men with large fingers typed as well at 17 mm as at 19, and worse at 16. Take a ruler to the shop and measure from Q to P: nine steps, so 153 mm or more will do.",
  },
  {
    id: "ch2-q19",
    sectionId: "ch2-s8",
    prompt:
      "You learned on a keyboard with a flat Enter and now type on one with a tall Enter. Which fingers will miss?",
    options: [
      "The little fingers, at the outer edges",
      "The index fingers, on the middle columns",
      "The thumbs, on a shorter space bar",
      "The ring fingers, in the bottom row",
    ],
    answerIndex: 0,
    explanation:
      "Both forms have the letters in the same places, but on the European one an extra key stands before Enter and another before the left Shift. If you get a stray backslash for a capital, that's why.",
  },
  {
    id: "ch2-q20",
    sectionId: "ch2-s8",
    prompt: "Why do F and J have small ridges?",
    options: [
      "They show where the two halves of the board meet",
      "They stop the index fingers from slipping off",
      "They mark the two letters that are typed most",
      "They let the fingers find home without the eyes",
    ],
    answerIndex: 3,
    explanation:
      "Close your eyes, lift your hands off and put them back: you should land by touch within a second or two. Number pads have one as well, on the 5.",
  },
  {
    id: "ch2-q21",
    sectionId: "ch2-s8",
    prompt:
      "An advertisement says that a split keyboard cures painful hands. What do you make of it?",
    options: [
      "It's true, but only for people who type a lot",
      "It's true, once you're used to the two halves",
      "It promises more than anybody has shown",
      "It has things the wrong way round",
    ],
    answerIndex: 2,
    explanation:
      "In one test some people with pain had less of it after six months, while the doctors found no change. That's a reason to try one if your hands hurt, and to keep the receipt.",
  },
  {
    id: "ch2-q22",
    sectionId: "ch2-s9",
    prompt: "You have four hours at the screen ahead. Which plan follows the official advice?",
    options: [
      "Five minutes off in every hour",
      "Half an hour off in the middle",
      "Twenty minutes off every two hours",
      "No break, and an early finish",
    ],
    answerIndex: 0,
    explanation:
      "A break works better before you need it than after. Other work away from the screen counts too, so save up the phone calls and the filing.",
  },
  {
    id: "ch2-q23",
    sectionId: "ch2-s9",
    prompt:
      "What became of the output when office workers got four extra breaks of five minutes a day?",
    options: [
      "It fell by the 20 minutes they were away",
      "It stayed the same as it had been before",
      "It fell at first and rose in the second month",
      "It rose by more than the 20 minutes lost",
    ],
    answerIndex: 1,
    explanation:
      "Twenty minutes of an eight-hour day is about 4%, and it was won back somewhere in the rest. That's a useful sum to have ready for a manager.",
  },
  {
    id: "ch2-q24",
    sectionId: "ch2-s10",
    prompt:
      "After a week of lessons your fingertips tingle in the evening, and it hasn't gone by morning. What now?",
    options: [
      "Halve the sessions until it goes",
      "Stop typing and see a doctor",
      "Change to a softer keyboard",
      "Type on, more slowly than before",
    ],
    answerIndex: 1,
    explanation:
      "Tingling that stays can come from a nerve, and nerves are best looked at early. Note which fingers it is: it's the first thing you'll be asked.",
  },
  {
    id: "ch2-q25",
    sectionId: "ch2-s10",
    prompt: "Your neck is sore after every morning at the computer. What do you look at first?",
    options: [
      "The force with which you strike the keys",
      "The number of lessons you do in a week",
      "The height of the screen and of the desk",
      "The shape of the keyboard and its keys",
    ],
    answerIndex: 2,
    explanation:
      "A low screen pulls the head down, and a high desk pushes the shoulders up. If it's the forearms that tire, press more softly: a key needs no more than the weight of an egg.",
  },
];
