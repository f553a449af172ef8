/*
 * Tells how two bond traders used the French optical telegraph for their own news, as a typed
 * constant with an English body. The paragraphs build on one another: the first explains how
 * towers copy signals blindly, and the later ones rely on it.
 */
import type { WrittenText } from "../written-text";

/**
 * The trick in the third paragraph depends on two signals in a fixed order, a wrong one and then
 * the sign that cancels it. Every tower copies both, so a watcher near the end sees the mistake,
 * while the clerk strikes it out and the official message arrives intact. Leave out either half
 * and the story stops making sense.
 */
export const theBrothersAndTheTelegraph: WrittenText = {
  id: "the-brothers-and-the-telegraph",
  name: "The brothers and the telegraph",
  level: "hard",
  bodies: {
    en: `
      Forty years before the telephone, and before there was a single telegraph wire in the
      country, a message could cross France in minutes. On hills and church towers, each
      within sight of the next, stood masts with movable wooden arms. A man with a telescope
      read the signal from the tower behind him, set his own arms in the same position, and
      checked that the next tower had copied it. He did not know what it meant. Only the
      officials at each end had the code book, and only the government was allowed to use
      the line.

      In Bordeaux lived two brothers by the name of Blanc, who traded in government bonds.
      Prices in Bordeaux followed those in Paris, but the news of them came by mail coach,
      and the coach took days. Whoever knew sooner could not lose.

      The brothers couldn't send a message. So they thought of sending a mistake. The code
      had a sign for correcting slips; it meant, roughly, "ignore the last one", and did
      what the Backspace key does today. At Tours, halfway down the line, they bribed an
      operator. When the price in Paris had moved, an accomplice let him know by post, and
      he slipped one wrong signal into whatever official message was passing, followed by
      the sign that cancelled it. Tower after tower copied both, faithfully, all the way to
      Bordeaux. There a clerk struck out the error, and the minister's message arrived in
      perfect order. But near the last tower somebody had been watching the arms through a
      window, and had seen the mistake go by.

      It went on for two years. Then the operator at Tours fell ill, confided in a
      colleague, and was reported. The brothers were put on trial in 1837, and the court had
      a difficulty. No law forbade anybody to send a private message over the state's
      telegraph. It had not occurred to anyone that it could be done.
    `,
  },
};
