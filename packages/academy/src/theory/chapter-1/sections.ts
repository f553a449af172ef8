/*
 * Holds the first chapter's reading text as nested data: an object with a list of sections, each
 * an ordered list of blocks. A block's type field decides which other fields it carries, for
 * example stats for a statgrid or head and body for a table. The section ids are the keys by which
 * the chapter's questions and slides refer back to this text. Unlike those two, this module has a
 * real run-time import, because signal.emerald and its neighbours are read while the constant is
 * being built. The design system must therefore have finished loading first, and an import cycle
 * through it could break that.
 */
import { signal } from "@quillfield/design-system";
import type { TheorySection } from "../book-types";

/**
 * Several strings contain inline tags (em, strong, and span with class mono or k), so they're
 * markup, and a literal angle bracket or ampersand added to one needs escaping. The opening
 * section has a null heading, and the four myth sections repeat the same parentHeading, which must
 * stay identical in spelling to read as one group. Table rows need three cells to match the three
 * head entries. The timetable assumes five lessons a week: lesson 20 ends week 4 and lesson 40
 * ends week 8. Forty lessons of 20 minutes make 800 minutes, the "about 13 hours" in the closing
 * box.
 */
export const THEORY_CH1: { sections: readonly TheorySection[] } = {
  sections: [
    {
      id: "ch1-s1",
      heading: null,
      blocks: [
        {
          type: "lede",
          text: "You can already type. You look down, find the letter, look up to see what came out, and look down again. Touch typing is the same job without the journeys: every finger has its own keys and a place to come home to, and your eyes stay on the words.",
        },
        {
          type: "p",
          text: "It has been taught since the 1890s, and most people who type today have never had a lesson. They use whatever fingers turned up, anything from two to ten, and some of them are quick. If you're one of those, you may wonder what you're doing here. This chapter says what the training will give you, what it probably won't, and which stories about typing you can stop believing.",
        },
      ],
    },
    {
      id: "ch1-s2",
      heading: "What fast typists do",
      blocks: [
        {
          type: "p",
          text: "In 2018 a research team published what it had learned from the keystrokes of 168,000 volunteers, each copying sentences. Most of them typed between 30 and 60 words a minute. People who volunteer for a typing test are probably keener than your colleagues, so 35 is nothing to hide.",
        },
        {
          type: "statgrid",
          stats: [
            {
              color: signal.emerald,
              value: "52 WPM",
              label:
                "The average of all 168,000. A word counts as five characters, spaces included.",
            },
            {
              color: signal.blue,
              value: "120+ WPM",
              label: "The fastest people in the same test.",
            },
            {
              color: signal.amber,
              value: "40–70%",
              label:
                "The share of a fast typist's strokes that begin <em>before</em> the last key is let go.",
            },
            {
              color: signal.purple,
              value: "5 characters",
              label:
                "How far ahead a typist needs to see to keep up full speed, in a study of 29 people.",
            },
          ],
        },
        {
          type: "p",
          text: "Watch a fast typist's hands and they look almost idle. A closer study, of 30 people, found three habits that went with speed: a letter always gets the same finger, the next finger sets off while the last one is still working, and the hands hardly travel. The first makes the second possible. A finger can't leave early if you haven't decided which one is going.",
        },
        {
          type: "p",
          text: 'Type <span class="mono">minimum</span> three times at your normal pace and watch who presses what. If the cast changes between performances, you\'ve found something to fix. And if your excuse for typos is that you type so fast, the large study is against you: the faster people in it made fewer.',
        },
      ],
    },
    {
      id: "ch1-s3",
      heading: "Ten fingers make you fast",
      parentHeading: "Four myths",
      blocks: [
        {
          type: "p",
          text: "Perhaps you type with four fingers, and somebody with a certificate has told you it's wrong. The evidence is kinder. In one comparison self-taught typists, who used six fingers on average, were as fast and as accurate as people who'd had lessons. In another the trained ones led by 80 words a minute to 72. So the gain in speed is small, or there is none.",
        },
        {
          type: "p",
          text: "What differs is where people look. The untrained looked at their keys about twice as often, and they needed to: when the second study hid the keyboard, they dropped to about 45 words a minute.",
        },
        {
          type: "p",
          text: "Nobody hides your keyboard at work. But while you look at it, nobody is reading the screen, and that's when Caps Lock, the missing <em>not</em> and the message typed into the wrong window get past you. Looking down also interrupts the sentence you were making up. Slow typists do pause more and write in shorter runs, though the studies can't say which causes which.",
        },
        {
          type: "box",
          variant: "truth",
          title: "The gain is in where you look",
          body: "People who learned the full method look down about half as often. If it makes you faster as well, call that interest.",
        },
      ],
    },
    {
      id: "ch1-s4",
      heading: "Good typists know the keyboard by heart",
      parentHeading: "Four myths",
      blocks: [
        {
          type: "p",
          text: 'Don\'t look: which letter is to the left of <span class="k">C</span>? People who type all day are bad at this. In one study typists who managed 72 words a minute got a blank keyboard and 80 seconds to fill it in. They placed about 15 letters of the 26.',
        },
        {
          type: "p",
          text: "One part of you picks the words. Another picks the keys, and it doesn't answer questions. Two researchers showed the split by cheating: their software quietly repaired some of the typists' errors on the screen and slipped in others. The typists believed the screen, and took credit and blame for things they hadn't done. Their fingers weren't fooled. They slowed down after the real errors only.",
        },
        {
          type: "p",
          text: "So there's no point in learning the keyboard as a map. You could recite the top row tonight and type no better in the morning. What you need is a link from each letter to a movement, and you lay it by making the movement, slowly, without looking. It's called muscle memory, which is unfair to the brain: that's where it is kept, in a form you can use but can't read out.",
        },
      ],
    },
    {
      id: "ch1-s5",
      heading: "QWERTY was built to slow you down",
      parentHeading: "Four myths",
      blocks: [
        {
          type: "p",
          text: "The story says that typists were too quick for the early machines, so the inventors scattered the letters to hold them back. The inventors left no explanation of any kind. Some historians think letters were placed so that the type bars wouldn't clash, which would let people type <em>faster</em>. Two in Kyoto see the wishes of telegraph operators in it. They disagree about nearly everything except the slowing down, which neither side believes. The layout can't have been much of a brake in any case: in 1923 Albert Tangora kept up 147 words a minute on it for an hour, on a machine without a motor.",
        },
        {
          type: "box",
          variant: "caution",
          title: "Typing history likes a hero",
          body: "Another favourite: Frank McGurrin won the famous contest in Cincinnati on 25 July 1888 because he alone could type by touch. He did win. But the man he beat had typed on blank keys too, and a week later a rival came within one word a minute of him.",
        },
      ],
    },
    {
      id: "ch1-s6",
      heading: "A better layout would make you fast",
      parentHeading: "Four myths",
      blocks: [
        {
          type: "p",
          text: "August Dvorak patented a tidier keyboard in 1936. Its home row, where your fingers rest, holds the letters for 71% of English text; QWERTY's holds 34%. If finger travel were all that counted, you'd be right to close this book and switch.",
        },
        {
          type: "p",
          text: "The speed was never shown to follow. The impressive early results came from tests that Dvorak ran himself. A US government test in 1956 found no gain worth the retraining, which took about 100 hours, and people still argue over that test too. Meanwhile most keyboards you ever borrow will be QWERTY.",
        },
        {
          type: "evidence",
          grade: "Evidence gap",
          text: "There seems to be no large, independent trial on modern keyboards. Another layout may suit you better, and some people enjoy the change. Nobody can promise you that it's faster.",
        },
      ],
    },
    {
      id: "ch1-s7",
      heading: "Why a free Saturday won't do it",
      blocks: [
        {
          type: "p",
          text: "There's a free Saturday coming, and you could get this over with: one long day, one sore neck, done. In the 1970s British postal workers who had to learn a keyboard were put on different timetables. Some trained for one hour a day, others for four.",
        },
        {
          type: "bignum",
          value: "55 h",
          color: signal.blue,
          label:
            "is what it took at <strong>one hour a day</strong>. At four hours a day the same standard took <strong>80</strong>.",
        },
        {
          type: "p",
          text: "The one-hour group also remembered it better afterwards. And they liked their timetable least of all, because they saw the others finish weeks before them. You'll have that feeling too, somewhere in the third week. It tells you about the calendar and nothing about your typing.",
        },
        {
          type: "p",
          text: "This was one study, of 72 people, and nobody has tried the 20 minutes a day that this course asks for. Twenty is a guess at what fits into a day that's already full. If you have a whole hour, take it in two or three parts with something else between them.",
        },
      ],
    },
    {
      id: "ch1-s8",
      heading: "What the weeks feel like",
      blocks: [
        {
          type: "table",
          head: ["What you can do", "At the earliest", "How it feels"],
          body: [
            {
              cells: [
                "Type the home row without looking",
                "Week 1, lesson 4",
                "Slow and slightly silly. Your old way would be done by now.",
              ],
            },
            {
              cells: [
                "Find every letter by touch",
                "Week 4, lesson 18",
                'You hesitate before <span class="k">B</span> and <span class="k">X</span>, and your head wants to tip forward.',
              ],
            },
            {
              cells: [
                "Write a short message at 20 words a minute",
                "End of week 4, lesson 20",
                "Good enough for a reply to a friend. Maddening with a deadline.",
              ],
            },
            {
              cells: [
                "Type capitals, figures and signs at 30",
                "End of week 8, lesson 40",
                "Whole short words come out in one go. You look down for the percent sign.",
              ],
            },
            {
              cells: [
                "Copy running text at 60",
                "Lesson 56, and nobody can say when",
                "You notice the sentence and forget the fingers.",
              ],
            },
          ],
        },
        {
          type: "box",
          variant: "caution",
          title: "A guide, and an optimistic one",
          body: "The weeks assume a lesson on every working day and none repeated. You'll repeat some: eight weeks of lessons come to about 13 hours, and the postal workers needed 55. No study gives a timetable to hold you to. What has been seen is people going back to looking at the keys, because on any single day that's quicker. And a skill left alone for a month or more loses about 30% of its speed, so finish before you take the long holiday.",
        },
      ],
    },
  ],
};
