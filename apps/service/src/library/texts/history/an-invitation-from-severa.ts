/*
 * Tells in English the story of a birthday invitation written on wood at a Roman fort, and exports
 * it as one typed object. The facts, the quoted letter and the closing Latin all live in the body
 * string, so a correction to any of them is an edit to that text.
 */
import type { WrittenText } from "../written-text";

export const anInvitationFromSevera: WrittenText = {
  id: "an-invitation-from-severa",
  name: "An invitation from Severa",
  level: "hard",
  bodies: {
    en: `
      Around the year 100, in a fort at the northern edge of the Roman Empire, an officer's
      wife called Sulpicia Lepidina received an invitation. It was written in ink on two
      slivers of wood, each as thin as a postcard, and folded shut. Her friend Claudia
      Severa, whose husband commanded another fort, was going to celebrate her birthday on
      the 11th of September, and wanted her to come; the day, she said, would be so much
      happier if Lepidina were there. Greetings followed from the husband, and from the
      little son.

      All this is in the neat handwriting of a clerk. But at the bottom of the page the
      writing changes. The new hand is less practised, and the letters wander a little. "I
      shall expect you, sister," it says. "Farewell, sister, my dearest soul, as I hope to
      prosper, and hail." Severa had taken the pen herself.

      We don't know whether Lepidina went. When the garrison moved on, the letter was thrown
      on a rubbish heap with hundreds of others: lists of beer and bacon, requests for
      leave, a note about socks and underpants. Somebody tried to burn them. It may have
      rained. Then the ground closed over them, wet and airless, and nothing decayed.

      In the 1980s archaeologists at Vindolanda, as the fort was called, opened two pieces
      of wood that were stuck together. The lines at the foot of the page are among the
      oldest words known to have been written in Latin by a woman's own hand. "Sperabo te,
      soror," they begin. I shall expect you, sister.
    `,
  },
};
