import { signal } from "@quillfield/design-system";
import type { TheorySection } from "../book-types";
import { FINGER_TABLE } from "./finger-table";

const FROM_KEYS_TO_WORDS = "From keys to words";

export const THEORY_CH3: { sections: readonly TheorySection[] } = {
  sections: [
    {
      id: "ch3-s1",
      heading: null,
      blocks: [
        {
          type: "lede",
          text: "Thirty keys sound like a lot to remember. Deal them out to your fingers and it's a smaller job: six fingers look after three each, and the two index fingers after six.",
        },
        {
          type: "p",
          text: 'Every finger has a colour, and it keeps that colour in every picture of the course. The left hand is blue and green, the right hand is warm, and both thumbs are slate, since they share the space bar: nine colours for ten fingers. You needn\'t learn them by heart. Put your fingers on <span class="k">A</span> <span class="k">S</span> <span class="k">D</span> <span class="k">F</span> and <span class="k">J</span> <span class="k">K</span> <span class="k">L</span> <span class="k">;</span>, compare them with the picture once, and use the colours only when a finger is in doubt.',
        },
        { type: "figure", kind: "hands", label: "Hand and finger colour map" },
      ],
    },
    {
      id: "ch3-s2",
      heading: "Every key has one owner",
      blocks: [
        {
          type: "p",
          text: 'You have a map already. It just changes its mind: <span class="k">B</span> goes to whichever index finger is free, and <span class="k">C</span> to whichever finger is passing. Each time, somebody has to decide, and that somebody is you. The fast typists of chapter one had stopped deciding, because with them a letter always got the same finger. The map below is the usual way to share out the keys. It shows QWERTY; on another layout the fingers keep their places and the letters change.',
        },
        { type: "figure", kind: "keyboard", label: "Complete QWERTY finger map" },
        FINGER_TABLE,
      ],
    },
    {
      id: "ch3-s3",
      heading: "Out and back",
      blocks: [
        {
          type: "p",
          text: 'Type a <span class="k">T</span> and watch your left hand. If the whole hand went, it now has to find its way home, and you\'ll look down to help it. Send one finger instead. The ridges on <span class="k">F</span> and <span class="k">J</span> tell you where home is, and a hand that never left needn\'t ask.',
        },
        {
          type: "figure",
          kind: "reach",
          label: "Reach and return motion",
          steps: [
            {
              n: 1,
              title: "Anchor",
              body: "The other fingers stay where they are, touching their home keys.",
              color: signal.teal,
            },
            {
              n: 2,
              title: "Reach",
              body: "One finger stretches or curls towards its key, and the palm hardly moves.",
              color: signal.amber,
            },
            {
              n: 3,
              title: "Strike",
              body: "A light tap is enough, since a hard one types the same letter.",
              color: signal.blue,
            },
            {
              n: 4,
              title: "Return",
              body: "The finger goes back until it feels its home key again.",
              color: signal.emerald,
            },
          ],
        },
        {
          type: "p",
          text: "Does a finger really have to come home after every stroke? Teachers have always said so, and nobody has tested it. What has been measured is that fast typists keep their hands nearly still, and a finger that keeps coming home can't take the hand far. So come home every time while you learn a key. Later, when the next letter is already waiting, your finger will go there directly, and you can let it.",
        },
      ],
    },
    {
      id: "ch3-s4",
      heading: "An uneven beat",
      blocks: [
        {
          type: "p",
          text: "Generations of pupils have typed to a metronome or a march. It sounds disciplined, and it isn't how good typists type. Their strokes come at uneven intervals, because some pairs of keys are quicker than others: when the second letter belongs to the other hand, that hand is on its way before the first has finished, which saves 30 to 60 thousandths of a second. An even beat makes the quick pairs wait for the slow ones.",
        },
        {
          type: "table",
          head: ["The next key belongs to", "For example", "What to expect"],
          body: [
            {
              cells: [
                "<strong>The other hand</strong>",
                '<span class="mono">th</span>, <span class="mono">he</span>, <span class="mono">an</span>',
                "About half of all pairs, and the quickest. Let them run.",
              ],
            },
            {
              cells: [
                "<strong>Another finger of the same hand</strong>",
                '<span class="mono">in</span>, <span class="mono">re</span>, <span class="mono">ou</span>',
                "Most of the rest. They become quick once the two fingers move as one roll.",
              ],
            },
            {
              cells: [
                "<strong>The same finger</strong>",
                '<span class="mono">ed</span>, <span class="mono">un</span>, <span class="mono">my</span>',
                "Six or seven pairs in 100. One finger has to be in two places, so give it the time.",
              ],
            },
          ],
        },
      ],
    },
    {
      id: "ch3-s5",
      heading: "Pairs before words",
      parentHeading: FROM_KEYS_TO_WORDS,
      blocks: [
        {
          type: "p",
          text: 'Once you know the keys, the time goes into getting from one to the next. English is kind about this, because it uses a few pairs over and over. <span class="mono">th</span> and <span class="mono">he</span> alone make up one pair in fifteen, and <span class="mono">in</span>, <span class="mono">er</span>, <span class="mono">re</span> and <span class="mono">an</span> follow close behind. A minute spent on <span class="mono">th</span> comes back to you in every line you\'ll ever write. A minute on <span class="mono">qu</span> has to wait for the next queue.',
        },
      ],
    },
    {
      id: "ch3-s6",
      heading: "A hundred words, half the page",
      parentHeading: FROM_KEYS_TO_WORDS,
      blocks: [
        {
          type: "p",
          text: "Ten words, from <em>the</em> and <em>be</em> to <em>have</em> and <em>I</em>, make up a quarter of written English, if you count <em>is</em> and <em>was</em> as forms of <em>be</em>. A hundred make up half. The hundred fit on a postcard, and at ten a day you're through them in ten days. After that every second word is one your fingers have met before, and you can save your attention for the others.",
        },
        {
          type: "box",
          variant: "rule",
          title: "Type the word, not its letters",
          body: "When a common word trips you, don't spell it out faster. Type it slowly in one movement, from its first letter to the space after it, five times running. The space belongs to the word.",
        },
      ],
    },
  ],
};
