/*
 * Holds the search to its answers over the real help documents, with one index that the tests
 * share. Each question in QUESTIONS must bring its page to the very top. Those in ASKED need only
 * reach the first three, and the ones that fail must be exactly those in UNANSWERED. A change to
 * the search or its words can therefore fail here by losing an answer or by gaining one.
 */
import { expect, test } from "vitest";
import { HELP_DOCS } from "../documents/help-docs";
import { ASKED } from "../testing/asked";
import { createHelpSearch } from "./create-help-search";
import { WAYS_OF_ASKING } from "./ways-of-asking";

/** What people type when they need a document, in their own words. */
const QUESTIONS: Readonly<Record<string, readonly string[]>> = {
  "choose-a-theme": ["is there a dark mode", "change the colours"],
  "create-a-league": ["how do I invite somebody to my league", "how do league points work"],
  "create-a-throwdown": [
    "race against my friends",
    "schedule a race",
    "notifications",
    "turn off notifications",
  ],
  "deep-link-did-not-open": [
    "I signed in but nothing happens",
    "stuck on waiting for browser",
    "code rejected",
    "my login link has expired",
  ],
  "earn-badges": [
    "why didn't I get a badge",
    "where did my badge picture go",
    "how do I get more badges",
  ],
  "enter-a-competition": [
    "why is my score lower than I typed",
    "how many attempts do I have",
    "I'm not on the leaderboard",
  ],
  "follow-your-roadmap": [
    "why is this drill locked",
    "how do I get a new plan",
    "change the language of my roadmap",
    "can I start the roadmap again",
  ],
  "join-a-throwdown": [
    "the race code doesn't work",
    "what does dnf mean",
    "my friend can't join my race",
  ],
  "play-a-game": ["turn off the game music", "how do I pause a game", "game won't install"],
  "practice-from-the-library": [
    "why is the library empty",
    "practise in german",
    "how do I type é",
    "typing test in spanish",
  ],
  "read-your-dashboard": [
    "why did I lose my streak",
    "why is my average going down",
    "what do the colours on the keyboard mean",
    "which keys do I get wrong",
  ],
  "sign-in": [
    "how do I log in",
    "create an account",
    "can I use it offline",
    "is it private",
    "does it work without internet",
    "stop tracking me",
    "logout",
  ],
  "start-a-warm-up": [
    "can I type my own text",
    "why is my wpm lower than raw",
    "where is my pdf",
    "I'm stuck at the end of a line",
    "export my results",
    "what does wpm mean",
    "how do I stop a test",
  ],
  "switch-profile": ["my runs are gone", "use it for my school"],
  "typing-settings": [
    "backspace doesn't work",
    "turn off the click sound",
    "make the text bigger",
    "change to dvorak",
    "change the font size",
    "restart a test quickly",
    "my cursor disappeared",
    "it's too loud",
  ],
  "watch-a-replay": [
    "where are my old tests",
    "how do I compare two runs",
    "runs from my other computer are missing",
    "delete a replay",
    "why don't my results show on my other computer",
  ],
  "work-through-the-academy": [
    "why is the next lesson locked",
    "can I skip lessons",
    "what does accuracy short mean",
    "finger positions",
  ],
};

/** What they ask in vain, or find too far down. Nothing may be added. */
const UNANSWERED = [
  "why did i drop down a level",
  "colors on the keyboard picture",
  "practiced ofline will it save",
  "red keys on the keybord picture",
  "how to leave an organistion",
  "i failed the quizz can i retry",
];

/**
 * Without videos, places are counted among documents alone.
 */
const { search } = createHelpSearch({ docs: HELP_DOCS, videos: [] });

// Both sides are sorted, so only the sets of slugs count. A new document fails here until it has
// an entry in both records, and so does an entry whose document is gone.
test("every document is asked for, in the questions here and in the search's words", () => {
  const slugs = HELP_DOCS.map(({ slug }) => slug).sort();
  expect(Object.keys(QUESTIONS).sort()).toEqual(slugs);
  expect(Object.keys(WAYS_OF_ASKING).sort()).toEqual(slugs);
});

/**
 * Turns the record into pairs, such as "logout" with "sign-in", so that each question becomes a
 * test of its own. The tuple keeps question and slug in the order that the test's name and
 * parameters take them.
 */
const asked = Object.entries(QUESTIONS).flatMap(([slug, questions]) =>
  questions.map((question) => [question, slug] as const),
);
test.each(asked)("“%s” finds %s first", (question, slug) => {
  const [first] = search(question);
  // Without a hit, or with a video first, the left side is false and can't equal a slug.
  expect(first?.kind === "doc" && first.doc.slug).toBe(slug);
});

test("what people ask in their own words finds its page among the first three", () => {
  const missed = Object.entries(ASKED).flatMap(([slugs, questions]) =>
    questions.filter((question) => {
      const best = search(question).slice(0, 3);
      // A key of ASKED may name several slugs with spaces between them, and one of them among the
      // three is enough. A question without hits counts as missed.
      return !best.some((hit) => hit.kind === "doc" && slugs.split(" ").includes(hit.doc.slug));
    }),
  );
  // Equality works both ways: a question that finds its page again has to leave UNANSWERED, or
  // this fails.
  expect(missed.toSorted()).toEqual(UNANSWERED.toSorted());
});
