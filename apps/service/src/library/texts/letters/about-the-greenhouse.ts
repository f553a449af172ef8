/*
 * Stores a fictional English letter of confession as a typed object. Greeting, paragraphs and
 * signature are all part of the one body string, with no separate field for sender or recipient.
 */
import type { WrittenText } from "../written-text";

/**
 * The greeting and the signature are paragraphs of their own, held apart by blank lines. The
 * admission comes in the second paragraph, before any explanation, and the age given later
 * explains without excusing. Moving the reasons ahead of the admission would change the tone of
 * the whole letter.
 */
export const aboutTheGreenhouse: WrittenText = {
  id: "about-the-greenhouse",
  name: "About the greenhouse",
  level: "medium",
  bodies: {
    en: `
      Dear Rafiq,

      You will remember the greenhouse. I have thought for some time about how to begin
      this, and there is no way round it: I threw the stone.

      I was standing behind the bicycle shed. You were standing on the path, with your hands
      in your pockets, when Mr Coles came out, and he took you by the collar because you
      were there. I could have said something then. I could have said it the next morning,
      when you were told that you wouldn't be playing on Saturday, or on Saturday, when they
      gave me your place. I had the whole spring to say it in.

      I was eleven, and afraid of my father. That's how it happened. It doesn't make it any
      better for the boy on the path, and I have noticed that I was still keeping quiet at
      thirty, when my father was dead and I was afraid of nobody.

      I don't know what it cost you. Perhaps you had forgotten it by the summer. But I saw
      you look round at the rest of us, one face after another, and I have never been sure
      that you didn't know.

      The medal from that season is in the envelope. I should like you to have it or throw
      it away, whichever you prefer. I've written to the school as well, so that it stands
      in their book, for whatever that is worth after all this time.

      You needn't answer. I'm sorry, Rafiq.

      Martin Hale
    `,
  },
};
