/**
 * Holds the fixed quotations for quote mode, each filed under a length class. The text provider
 * filters by the class that the config asks for, picks one match at random and puts its source in
 * the run's label. The class is written by hand on each entry and not computed, so the type
 * checker won't notice when an edited text outgrows it; the tests check the ranges.
 */
export type QuoteLength = "short" | "medium" | "long";

/**
 * Only `text` is typed by the user; `source` ends up in the label after `quote · `.
 */
export interface Quote {
  text: string;
  source: string;
  /**
   * Compared by strict equality with `config.quoteLength`. A class without a quote would leave an
   * empty pool, on which `pickRandom` throws.
   */
  length: QuoteLength;
}

/**
 * Each text has to stay on one line of printable ASCII, hence the straight apostrophes and the
 * plain hyphens in the Melville quote. The tests also expect exactly three entries per class, so
 * adding one means changing them.
 */
export const QUOTES: readonly Quote[] = [
  {
    length: "short",
    source: "Jane Austen, Pride and Prejudice",
    text: "It is a truth universally acknowledged, that a single man in possession of a good fortune, must be in want of a wife.",
  },
  {
    length: "short",
    source: "William Shakespeare, The Tempest",
    text: "We are such stuff as dreams are made on, and our little life is rounded with a sleep.",
  },
  {
    length: "short",
    source: "Lewis Carroll, Alice's Adventures in Wonderland",
    text: "It's no use going back to yesterday, because I was a different person then.",
  },
  {
    length: "medium",
    source: "Henry David Thoreau, Walden",
    text: "I went to the woods because I wished to live deliberately, to front only the essential facts of life, and see if I could not learn what it had to teach, and not, when I came to die, discover that I had not lived.",
  },
  {
    length: "medium",
    source: "George Eliot, Middlemarch",
    text: "If we had a keen vision and feeling of all ordinary human life, it would be like hearing the grass grow and the squirrel's heart beat, and we should die of that roar which lies on the other side of silence.",
  },
  {
    length: "medium",
    source: "Abraham Lincoln, The Gettysburg Address",
    text: "Four score and seven years ago our fathers brought forth on this continent, a new nation, conceived in Liberty, and dedicated to the proposition that all men are created equal.",
  },
  {
    length: "long",
    source: "Charles Darwin, On the Origin of Species",
    text: "There is grandeur in this view of life, with its several powers, having been originally breathed into a few forms or into one; and that, whilst this planet has gone cycling on according to the fixed law of gravity, from so simple a beginning endless forms most beautiful and most wonderful have been, and are being, evolved.",
  },
  {
    length: "long",
    source: "Charles Dickens, David Copperfield",
    text: "Whether I shall turn out to be the hero of my own life, or whether that station will be held by anybody else, these pages must show. To begin my life with the beginning of my life, I record that I was born (as I have been informed and believe) on a Friday, at twelve o'clock at night.",
  },
  {
    length: "long",
    source: "Herman Melville, Moby-Dick",
    text: "Call me Ishmael. Some years ago - never mind how long precisely - having little or no money in my purse, and nothing particular to interest me on shore, I thought I would sail about a little and see the watery part of the world. It is a way I have of driving off the spleen and regulating the circulation.",
  },
];
