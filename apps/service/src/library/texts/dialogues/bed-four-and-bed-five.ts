import type { WrittenText } from "../written-text";

export const bedFourAndBedFive: WrittenText = {
  id: "bed-four-and-bed-five",
  name: "Bed four and bed five",
  level: "easy",
  bodies: {
    en: `
      FOUR: Are you awake?

      FIVE: I am now.

      FOUR: Sorry.

      FIVE: It's all right. What time is it?

      FOUR: Ten past three. They're doing me at eight.

      FIVE: Hip?

      FOUR: Hip.

      FIVE: I had mine on Monday.

      FOUR: What's it like?

      FIVE: They ask you your name. Then someone else comes and asks you your name. After
      the fourth time you start to wonder.

      FOUR: And then?

      FIVE: Then there's a woman with cold hands who tells you to think of somewhere nice. I
      was still choosing, and it was over.

      FOUR: Did it hurt?

      FIVE: Afterwards, yes. It hurt on Tuesday. By Wednesday I was cross about the soup.

      FOUR: I've never been put to sleep before. I keep thinking, what if that's it?

      FIVE: I thought that too.

      FOUR: What did you do?

      FIVE: I lay here and thought it. There was nobody in your bed.

      FOUR: Oh.

      FIVE: Shall I talk, or shall I be quiet?

      FOUR: Talk, if you don't mind. It doesn't matter what about.

      FIVE: My brother keeps pigeons.

      FOUR: How many?

      FIVE: Nineteen. I know all their names. I'll start with the grey one.
    `,
  },
};
