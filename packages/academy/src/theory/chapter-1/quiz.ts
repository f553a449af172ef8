/*
 * Supplies the first chapter's multiple-choice questions as one constant array, with no logic of
 * its own. An entry carries its wording, its possible answers, the position of the right one and a
 * text that adds to that answer. The entries follow the chapter's reading order, from ch1-s1 to
 * ch1-s8, and each section has at least two. The sectionId strings match the ids in the chapter's
 * THEORY_CH1, and several answers rest on figures printed there, so the two have to be edited
 * together. The import is type-only and vanishes at compile time, which leaves this module with
 * nothing to load at run time.
 */
import type { QuizQuestion } from "../book-types";

/**
 * answerIndex counts from zero: in ch1-q4 the value 0 picks "It stays about where it was before",
 * and in ch1-q5 the value 3 picks the fourth option. Moving, inserting or removing an option
 * therefore means correcting the index too, and the compiler won't notice if it's forgotten.
 * Explanations speak of options by content, not by position, so they survive a reshuffle. Some
 * wording hides a sum. In ch1-q6, 400 words take 5 minutes at 80 a minute and about 5.6 at 72,
 * hence "half a minute". In ch1-q14 all four plans add up to ten hours, so that only the spread
 * differs.
 */
export const QUIZ_CH1: readonly QuizQuestion[] = [
  {
    id: "ch1-q1",
    sectionId: "ch1-s1",
    prompt:
      "A colleague types 60 words a minute with ten fingers, each on its own keys, and checks the keyboard now and then. Why isn't that touch typing?",
    options: [
      "Touch typing starts at a higher speed",
      "The eyes still leave the words",
      "The fingers have no place to return to",
      "The method was never properly taught",
    ],
    answerIndex: 1,
    explanation:
      "Speed isn't part of the definition, so somebody doing 15 words a minute with their eyes on the screen has the better claim. A finger that can count on the eye's help has no reason to learn the way alone.",
  },
  {
    id: "ch1-q2",
    sectionId: "ch1-s1",
    prompt: "How have most of today's typists come by their way of typing?",
    options: [
      "From lessons they had at school",
      "From using a keyboard until it worked",
      "From a course that an employer paid for",
      "From a parent who typed for a living",
    ],
    answerIndex: 1,
    explanation:
      "That's why you'll see everything from two fingers to ten in one office. A home-made method is still a practised one, so expect it to put up a fight when you replace it.",
  },
  {
    id: "ch1-q3",
    sectionId: "ch1-s2",
    prompt: "What do fast typists do in about half of all their strokes?",
    options: [
      "Bring the finger home before the next key",
      "Glance one word back to catch a mistake",
      "Press the next key before the last one is up",
      "Hit the key harder to be sure that it counts",
    ],
    answerIndex: 2,
    explanation:
      'The overlap comes by itself once each finger knows early that it\'s next. If you force it, expect letters in the wrong order, "teh" above all.',
  },
  {
    id: "ch1-q4",
    sectionId: "ch1-s2",
    prompt:
      "You copy a text through a narrow window that shows only the next five characters. What happens to a practised typist's speed?",
    options: [
      "It stays about where it was before",
      "It falls to about half of what it was",
      "It rises, since there's less to distract",
      "It holds for short words and then breaks",
    ],
    answerIndex: 0,
    explanation:
      "Five are enough to keep the fingers supplied. The head holds more than that, though: when the text vanished altogether, typists went on for about 13 characters.",
  },
  {
    id: "ch1-q5",
    sectionId: "ch1-s2",
    prompt:
      'You press C with your middle finger in "nice" and with your index finger in "cat". What does the habit cost you?',
    options: [
      "One of the two fingers is weaker and slows the key",
      "The hand has to turn further for one of the words",
      "The wrong finger wears out sooner on a long day",
      "Neither finger can set off until you've chosen one",
    ],
    answerIndex: 3,
    explanation:
      "The choice takes no effort you'd notice, only time, and you pay it at every C. Which finger you settle on probably matters less than settling.",
  },
  {
    id: "ch1-q6",
    sectionId: "ch1-s3",
    prompt:
      "A self-taught typist with six fingers and a trained one with ten copy the same page. What do the studies lead you to expect?",
    options: [
      "The trained one wins by a wide margin",
      "The trained one leads by little or nothing",
      "The self-taught one wins on short words",
      "The trained one is slower but more exact",
    ],
    answerIndex: 1,
    explanation:
      "The one study that found a lead put it at 80 words a minute to 72. On a 400-word email that's worth about half a minute, so speed alone would be a thin reason for this course.",
  },
  {
    id: "ch1-q7",
    sectionId: "ch1-s3",
    prompt:
      "You lay a tea towel over your hands and type on in your usual six-finger way. What is likely?",
    options: [
      "Speed stays, but the errors double",
      "Speed drops for a line and recovers",
      "Speed rises, as you stop checking",
      "Speed drops by more than a third",
    ],
    answerIndex: 3,
    explanation:
      "In the study it went from 72 words a minute to about 45. Try it today and note the figure: it shows how much of your typing your eyes are doing, and it's a good one to beat.",
  },
  {
    id: "ch1-q8",
    sectionId: "ch1-s4",
    prompt:
      "Somebody types fast but can't tell you which key is to the left of V. What does that show?",
    options: [
      "Their skill isn't stored as a picture",
      "They must find that key by looking",
      "They left out a part of the course",
      "They only know the keys in words",
    ],
    answerIndex: 0,
    explanation:
      'Ask the hand instead: type "vice" on the tabletop and watch where the C goes. The movement is there even when the picture isn\'t.',
  },
  {
    id: "ch1-q9",
    sectionId: "ch1-s4",
    prompt: "You have ten minutes tonight to get surer of the keys. What will help most?",
    options: [
      "Saying the three rows aloud by heart",
      "Filling in a blank keyboard on paper",
      "Fast typing, with a glance now and then",
      "Slow typing, with the eyes off the keys",
    ],
    answerIndex: 3,
    explanation:
      "The fingers learn from strokes, and they know more than you do. When software secretly mended typists' errors on the screen, the typists noticed nothing, yet their fingers slowed down after each real slip.",
  },
  {
    id: "ch1-q10",
    sectionId: "ch1-s5",
    prompt: "Which account of the QWERTY layout do both camps of historians reject?",
    options: [
      "It was meant to hold typists back",
      "It kept the type bars from clashing",
      "It suited the telegraph operators",
      "It was settled before anyone typed fast",
    ],
    answerIndex: 0,
    explanation:
      "The legend probably grew out of the type bars. Clashing bars did stop the work, but a layout that avoids them lets people type faster.",
  },
  {
    id: "ch1-q11",
    sectionId: "ch1-s5",
    prompt: "What reason did the inventors themselves give for the order of the letters?",
    options: [
      "None that anybody has found",
      "That it would save the machine",
      "That telegraph offices wanted it",
      "That common letters lie together",
    ],
    answerIndex: 0,
    explanation:
      "An empty place like that fills up with stories, and typing has others. McGurrin is praised as the only man of 1888 who could type blind, though his opponent could do it as well.",
  },
  {
    id: "ch1-q12",
    sectionId: "ch1-s6",
    prompt:
      "Dvorak's home row holds 71% of the letters in English text and QWERTY's 34%. What follows from these two figures alone?",
    options: [
      "Its users reach higher speeds",
      "Its users' fingers travel less",
      "Its users make fewer mistakes",
      "Its users' wrists are safer",
    ],
    answerIndex: 1,
    explanation:
      "Travel is only one of the costs, and fast typists hide much of it by starting the next stroke early. To learn about speed you have to time people.",
  },
  {
    id: "ch1-q13",
    sectionId: "ch1-s6",
    prompt: "Why do the first tests in favour of Dvorak's layout convince so few people?",
    options: [
      "They compared children with trained typists",
      "They were made on machines without a motor",
      "They were run by the man who held the patent",
      "They measured errors but never measured speed",
    ],
    answerIndex: 2,
    explanation:
      "He needn't have cheated: somebody who hopes for a result tends to find it. The test of 1956, run by others, found no worthwhile gain, and its fairness is disputed in turn.",
  },
  {
    id: "ch1-q14",
    sectionId: "ch1-s7",
    prompt:
      "You have ten hours to spend on practice. Which plan fits the postal workers' results best?",
    options: [
      "Five hours on each of two Sundays",
      "Two hours a day from Monday to Friday",
      "Half an hour a day for twenty days",
      "One day of seven hours, one of three",
    ],
    answerIndex: 2,
    explanation:
      "Their skill came cheaper the more days it was spread over. The study went no lower than one hour a day, so the half-hour is a reasonable guess beyond what was tested.",
  },
  {
    id: "ch1-q15",
    sectionId: "ch1-s7",
    prompt: "What did the postal workers with the most efficient timetable think of it?",
    options: [
      "They liked it better than the others liked theirs",
      "They liked it at first and lost patience later",
      "They liked it only once they saw their results",
      "They liked it less than the others liked theirs",
    ],
    answerIndex: 3,
    explanation:
      "They counted in days, and in days they came last. Count the hours you've practised, and you'll judge your own progress more fairly.",
  },
  {
    id: "ch1-q16",
    sectionId: "ch1-s8",
    prompt: "Why do people who've learned to type by touch so often go back to looking?",
    options: [
      "Their fingers forget the outer keys first",
      "Their hands get tired in the new position",
      "Their old way is quicker on any given day",
      "Their new speed stops growing after a month",
    ],
    answerIndex: 2,
    explanation:
      "The bargain is bad over a month, but the email is due now. It helps to decide in advance where the new way applies, such as the first message of each morning.",
  },
  {
    id: "ch1-q17",
    sectionId: "ch1-s8",
    prompt:
      "It's week 6, and you still haven't met every letter. What does the timetable tell you?",
    options: [
      "That you repeated lessons, as people do",
      "That you should do two lessons a day",
      "That your old way suits you better",
      "That you've started too late in life",
    ],
    answerIndex: 0,
    explanation:
      "Its weeks are the earliest possible ones. If you have to stop for a while, try to reach 20 words a minute first: in one small study, pupils who had got that far mostly kept it for two years.",
  },
];
