/*
 * Retells a famous chess game move by move in English, with comments between the moves, and
 * exports it as a typed object.
 */
import type { WrittenText } from "../written-text";

/**
 * The moves are in algebraic notation and depend on one another, so one changed square makes the
 * later ones wrong. Line wrapping may split a number from its move, as with "14." and "Qf3". The
 * final count can be checked against the score: Black loses pawns on b5, f4 and g7, which makes
 * the three that the text gives.
 */
export const theImmortalGame: WrittenText = {
  id: "the-immortal-game",
  name: "The immortal game",
  level: "super_hard",
  bodies: {
    en: `
      London, 21 June 1851. Between two rounds of a tournament, Adolf Anderssen, a
      schoolmaster from Breslau, sat down with Lionel Kieseritzky, who gave chess lessons in
      Paris, for a game that counted for nothing.

      1. e4 e5 2. f4 exf4 3. Bc4 Qh4+ 4. Kf1 b5: the King's Gambit, as wild as it was
      fashionable. 5. Bxb5 Nf6 6. Nf3 Qh6 7. d3 Nh5 8. Nh4 Qg5 9. Nf5 c6 10. g4 Nf6. White's
      bishop is attacked; he leaves it where it is. 11. Rg1! cxb5 12. h4 Qg6 13. h5 Qg5 14.
      Qf3, and suddenly it is the black queen who is short of air. 14... Ng8 15. Bxf4 Qf6
      16. Nc3 Bc5 17. Nd5 Qxb2.

      Now comes the move that people still argue about: 18. Bd6. It offers both rooks at
      once, and Kieseritzky takes them. 18... Bxg1 19. e5! (a quiet pawn, which shuts the
      queen out from the defence of her king) 19... Qxa1+ 20. Ke2 Na6.

      White has now given up a bishop and two rooks, and he hasn't finished. 21. Nxg7+ Kd8
      22. Qf6+!! The queen as well. 22... Nxf6 is forced; 23. Be7 is mate.

      Count what is left. Black has lost three pawns, and nothing else: his queen, both
      rooks, both bishops and both knights are still on the board, looking on. White has two
      knights and a bishop, and needs all three.

      Kieseritzky did not hide the game. He printed it himself, a few weeks later, in the
      chess magazine that he edited.
    `,
  },
};
