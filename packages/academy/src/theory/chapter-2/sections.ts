/*
 * Holds the long-form text of the chapter on workstation setup as plain data, with no functions
 * and no state that changes. The text is an ordered list of sections, and a section is an ordered
 * list of blocks told apart by their type field: opening paragraph, paragraph, boxed advice,
 * figure, table, numbered list or source note. Array order is reading order, from posture and
 * measurements through wrists, furniture and keyboards to breaks and pain. The slide deck in
 * slides.ts refers to these sections by id. The import is type-only and is erased on compilation,
 * so loading this module pulls in nothing else.
 */
import type { TheorySection } from "../book-types";

/**
 * Keep ids stable, because slides use the same strings. Only the first section has a null heading;
 * sections sharing a parentHeading, such as ch2-s4 and ch2-s5 under "Your wrists", stand next to
 * each other. A table row needs as many cells as its head has entries: "Seat edge" fills Part,
 * Target and Source. Some strings carry inline strong and span markup, so they must be rendered as
 * HTML or the tags will show. Order matters to the wording too: ch2-s2 points to "the next
 * section", and the seat row mentions "the drawing above", so the figure must precede its table.
 */
export const THEORY_CH2: { sections: readonly TheorySection[] } = {
  sections: [
    {
      id: "ch2-s1",
      heading: null,
      blocks: [
        {
          type: "lede",
          text: "Perhaps you're reading this on a sofa, with the laptop on your knees and your shoulders somewhere near your ears. It won't ruin you. But it does make every key a little harder to find, because your hands arrive from somewhere new each evening. This chapter takes about ten minutes of moving furniture. Most of it costs nothing, and one pile of books does more than any gadget.",
        },
      ],
    },
    {
      id: "ch2-s2",
      heading: "Sitting up straight",
      blocks: [
        {
          type: "p",
          text: "You were told to sit up straight at school, and you still do it for about a minute whenever somebody mentions posture. You can stop. There's no strong evidence that any one way of sitting prevents back pain, the upright one included.",
        },
        {
          type: "p",
          text: "Comfort and change matter more. OSHA, the US agency for safety at work, publishes a guide to the workstation, and it says itself that no single posture fits everybody. Lean back to read, sit forward to type, stand up for a phone call. The position to be wary of is the one you've held since lunch.",
        },
        {
          type: "box",
          variant: "truth",
          title: "Have a place to start from, and leave it often",
          body: "The measurements in the next section are that place. They rest on comfort and mechanics more than on trials. Set the furniture by them, then move about as you like.",
        },
      ],
    },
    {
      id: "ch2-s3",
      heading: "The measurements",
      blocks: [
        {
          type: "figure",
          kind: "posture",
          label: "Seated typing posture with measurements",
        },
        {
          type: "table",
          head: ["Part", "Target", "Source"],
          body: [
            {
              cells: ["Head", "Level and facing forward", "OSHA"],
            },
            {
              cells: ["Shoulders", "Loose, with the upper arms hanging down", "OSHA"],
            },
            {
              cells: ["Elbows", "Close to the ribs, bent 90–120°", "OSHA"],
            },
            {
              cells: ["Forearms and hands", "In one line, about level", "OSHA"],
            },
            {
              cells: ["Lower back", "Touching the backrest or a cushion", "OSHA"],
            },
            {
              cells: ["Thighs", "About level", "OSHA"],
            },
            {
              cells: ["Knees", "About as high as the hips", "OSHA"],
            },
            {
              cells: [
                "Seat edge",
                "About 5 cm short of the back of the knee",
                "California State University asks for 5–10 cm, the drawing above for 1–5",
              ],
            },
            {
              cells: ["Feet", "Flat on the floor or on a rest", "OSHA"],
            },
            {
              cells: ["Screen, sideways", "Straight ahead of you", "OSHA"],
            },
            {
              cells: [
                "Screen, distance",
                "50 cm at least; an arm's length is a good measure",
                "OSHA for the figure, the UK's HSE for the arm",
              ],
            },
            {
              cells: [
                "Screen, height",
                "Top edge at eye height or just under; lower if you wear bifocals",
                "OSHA",
              ],
            },
          ],
        },
      ],
    },
    {
      id: "ch2-s4",
      heading: "The little feet under the keyboard",
      parentHeading: "Your wrists",
      blocks: [
        {
          type: "p",
          text: "Feel under the back edge of your keyboard. If the two little feet are folded out, you probably did that to see the letters better, which you're about to stop needing. Meanwhile they bend your wrists. With a keyboard sloping up by 15°, a study of 30 typists measured wrists bent back by 22°. Sloping the other way, away from the typist, it was 9°. Nobody has shown that the difference injures people, but a straighter hand has less to hold up.",
        },
        {
          type: "box",
          variant: "rule",
          title: "Feet folded in, hands in the air",
          body: "While you type, the hands float. When you stop to think, set them down on the <strong>heel of the palm</strong> and keep the weight off the wrist.",
        },
      ],
    },
    {
      id: "ch2-s5",
      heading: "Wrist rests and carpal tunnel",
      parentHeading: "Your wrists",
      blocks: [
        {
          type: "p",
          text: "A wrist rest is sold as protection, and the studies don't agree that it protects. In one small test the shoulders did less work with the wrists supported. If you like yours, keep it for the pauses. Typing with the wrists parked on it pins the hands down, and then the little finger has to stretch for what the arm could have brought closer.",
        },
        {
          type: "p",
          text: "You may also have heard that typing causes carpal tunnel syndrome, a squeezed nerve in the wrist. The evidence doesn't settle it. One analysis that pooled several studies put the odds for keyboard users at 1.11 times those of other people, with so much uncertainty that the true figure could be anywhere from 0.62 to 1.98: fewer cases or nearly twice as many. Another, of office workers, found more against the mouse, at 1.93. If a hand worries you, look at the one on the mouse first.",
        },
      ],
    },
    {
      id: "ch2-s6",
      heading: "Ten minutes of moving furniture",
      blocks: [
        {
          type: "p",
          text: "Go in this order, because each step sets the height for the next. Do it to be comfortable. Whether it also prevents pain has been tested in 15 trials with over 2,000 office workers, and only one of them was sound enough to lean on. Anybody who promises you protection is guessing.",
        },
        {
          type: "numlist",
          items: [
            "<strong>Chair.</strong> Sit right back, let your arms hang, bend the elbows. Raise or lower the seat until your hands come out level with the keys.",
            "<strong>Feet.</strong> If they now dangle, put a box or a thick parcel under them. Don't lower the chair again: that lifts your shoulders.",
            '<strong>Keyboard.</strong> Pull it close enough for the elbows to stay by your ribs, and put <span class="k">B</span> in front of your navel. The number pad may stick out to the right. Let it.',
            "<strong>Screen.</strong> An arm's length away, top edge at eye height. A laptop can't have both screen and keys in the right place, so stand it on books and plug in a keyboard. On the sofa, keep it to reading.",
            "<strong>Light.</strong> Windows to the side. If you can see a lamp in the dark screen, move one of the two.",
          ],
        },
      ],
    },
    {
      id: "ch2-s7",
      heading: "Would a better keyboard help?",
      parentHeading: "Your keyboard",
      blocks: [
        {
          type: "src",
          text: "Preferred values from US (ANSI) guidance. The tests behind the other columns had between 15 and 37 people each.",
        },
        {
          type: "table",
          head: ["What", "Preferred", "Trouble starts", "What that means"],
          body: [
            {
              cells: [
                "Force to press a key",
                "0.5–0.6 N",
                "Below 0.25 N or above 1.5 N, by the same guidance",
                "About the weight of an egg on the key",
              ],
            },
            {
              cells: [
                "Travel, from top to bottom",
                "2–4 mm",
                "At 0.55 mm one keyboard made people 8% slower; another didn't",
                "A thin laptop keyboard can be fine, so try it before you blame it",
              ],
            },
            {
              cells: [
                "Spacing, from centre to centre",
                "19 mm",
                "At 16 mm; at 17 mm even large fingers did well",
                "Measure a small travel keyboard before you buy it",
              ],
            },
          ],
        },
        {
          type: "p",
          text: "You'd like to hear that a new keyboard will make you faster. Between 2 mm and 4 mm of travel, a test found no difference in speed or errors. Buy the one you enjoy, by all means, and expect to type on it as you did before.",
        },
        {
          type: "p",
          text: 'Glass is the exception. On a flat screen without moving keys people got 60% less done. It also has no ridges on <span class="k">F</span> and <span class="k">J</span>, so your fingers can\'t find home by touch. Don\'t do the lessons on a tablet\'s screen.',
        },
      ],
    },
    {
      id: "ch2-s8",
      heading: "Which keyboard have you got?",
      parentHeading: "Your keyboard",
      blocks: [
        {
          type: "table",
          head: ["What you see", "What it means for your fingers"],
          body: [
            {
              cells: [
                'A wide, flat <span class="k">Enter</span> and a long left <span class="k">Shift</span>',
                "The American form (ANSI). Both keys start where the little fingers' own characters end.",
              ],
            },
            {
              cells: [
                'A tall <span class="k">Enter</span> and a short left <span class="k">Shift</span>',
                "The European form (ISO). An extra key stands in front of each, so both little fingers reach one key further.",
              ],
            },
            {
              cells: [
                "No number pad",
                "The mouse can come closer. You won't miss the pad before lesson 67.",
              ],
            },
            {
              cells: [
                "Two halves, apart or at an angle",
                "The hands can stay in line with the forearms. Each half keeps to its own side of the finger map.",
              ],
            },
            {
              cells: [
                'No ridges on <span class="k">F</span> and <span class="k">J</span>',
                "Stick a dot of tape on each. Without something to feel you'll have to look.",
              ],
            },
          ],
        },
        {
          type: "p",
          text: "ANSI and ISO say where the keys are. What's printed on them is another matter, and the letters are in the same places on a British and an American QWERTY. If you're thinking of changing from one form to the other, do it before you train the little fingers.",
        },
        {
          type: "p",
          text: "Split keyboards come with large promises. In a test with 80 people who already had pain, some had less of it after six months on one, while what the doctors could measure hadn't changed. It's a reason to try one if your hands hurt. If they don't, learn on the keyboard you own.",
        },
      ],
    },
    {
      id: "ch2-s9",
      heading: "Breaks you'll actually take",
      blocks: [
        {
          type: "p",
          text: "You know that you should take breaks, and you take them when the work is finished. The UK's Health and Safety Executive advises short ones, often: 5 to 10 minutes after 50 or 60 at the screen beat 15 to 20 minutes after two hours. A lesson here ends long before that. The rest of your working day doesn't.",
        },
        {
          type: "numlist",
          items: [
            "Tie the break to something that happens anyway: a call ends, a file is sent, the kettle is empty.",
            "Stand up. Changing from the work screen to the one in your pocket gives your neck the same job in a worse position.",
            "Let your arms hang and shake out the hands. It looks odd and takes five seconds.",
            "Look out of the window while you're up. The rule of 20 seconds every 20 minutes did nothing measurable in one test and helped a little in another, so don't set an alarm for it.",
          ],
        },
        {
          type: "p",
          text: "And the work? In two studies office workers got four extra five-minute breaks a day, had less discomfort, and got as much done. A later review of six trials was less impressed: the evidence was poor, and breaks may do nothing for pain. They cost you nothing, at any rate.",
        },
      ],
    },
    {
      id: "ch2-s10",
      heading: "When something hurts",
      blocks: [
        {
          type: "p",
          text: "Learning to type means using some fingers that have had an easy life, and a tired little finger in the first week is no surprise. Pain is something else. Don't type through it to save a streak: the lesson will be there next week.",
        },
        {
          type: "table",
          head: ["What you notice", "Look at this first", "If it stays"],
          body: [
            {
              cells: [
                "Sore neck or shoulders",
                "A screen that's too low, or a desk that lifts your elbows",
                "Change the chair's height again, and break up the long stretches",
              ],
            },
            {
              cells: [
                "Tired forearms",
                "Hitting the keys harder than they need, or hands held bent back",
                "Halve the session and type softly; the letters come out the same",
              ],
            },
            {
              cells: [
                "Dry or aching eyes",
                "A lamp or a window mirrored in the screen, or a screen too close",
                "Have your eyes tested, and mention how far away you sit",
              ],
            },
            {
              cells: [
                "Numbness, tingling or lasting pain",
                "Nothing. <strong>Stop typing</strong>",
                "See a doctor, and don't wait for it to get worse",
              ],
            },
          ],
        },
      ],
    },
  ],
};
