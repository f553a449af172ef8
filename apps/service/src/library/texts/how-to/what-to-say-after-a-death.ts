/*
 * Offers English advice on what to say to the bereaved, as a typed constant. Short imperative
 * sentences suit its level, "easy".
 */
import type { WrittenText } from "../written-text";

/**
 * Quotation marks separate words to be spoken aloud from the advice around them, so they carry
 * meaning. "Don't say" and "Say" stand close together in places, and losing a pair of quotes could
 * blur which phrase is recommended. Tuesday is named twice on purpose, as the promise and then the
 * keeping of it.
 */
export const whatToSayAfterADeath: WrittenText = {
  id: "what-to-say-after-a-death",
  name: "What to say after a death",
  level: "easy",
  bodies: {
    en: `
      Say something. You are afraid of the wrong words, and there are a few, but saying
      nothing is worse. People remember who crossed the street.

      Keep it short. "I'm so sorry" is enough. So is "I don't know what to say", if that is
      the truth.

      Say the name of the person who died. You will not remind anybody of anything. They are
      thinking of it already, and it is good to hear the name in somebody else's mouth.

      If you have a story, tell it, even a small one. He once lent me his gloves. She always
      waved from the bus. The family knew one part of the person, and you have another, and
      now they can have that too.

      Don't explain. Don't say that it was for the best, or that time will heal it, or that
      you know how it feels.

      Don't say, "Call me if you need anything." They won't. Say, "I'm going to the shop,
      what shall I bring you?" Say, "I'll walk the dog on Tuesday," and be there on Tuesday.

      If they cry, stay where you are. If they laugh, laugh with them.

      Write in the first week, as everybody does. Then put a mark in your calendar and write
      again after three months, when the house has gone quiet.
    `,
  },
};
