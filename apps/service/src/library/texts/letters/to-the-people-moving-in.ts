import type { WrittenText } from "../written-text";

export const toThePeopleMovingIn: WrittenText = {
  id: "to-the-people-moving-in",
  name: "To the people moving in",
  level: "medium",
  bodies: {
    en: `
      To the people who are moving in,

      The agent has given you the keys and the papers, but there are things that aren't in
      the papers.

      The hot tap in the kitchen is the one on the right. Everyone gets it wrong for a
      month. The third stair creaks on its left side only, which you will be glad to know if
      you ever come home late, and so will your children. In February, for about ten days,
      the sun comes through the landing window at breakfast time and goes all the way down
      the hall to the front door. We used to stop and look at it. It isn't worth rearranging
      your morning for, but don't hang a curtain there before you've seen it.

      The apple tree gives a great deal one year and almost nothing the next. It isn't ill.
      Mrs Pereira next door will say that it shades her beans, and she is right, and if you
      take her a bag of apples she'll say no more about it until the following autumn.

      I would like to tell you about the small room at the back, because you'll notice that
      the paint is newer there, and you may wonder. My wife was ill in it for most of a
      year. She chose it herself because of the tree. It is a good room. It was our son's
      before that, and he learned the trumpet there, and if you have anybody who wants to do
      something loud, I'd be pleased to think of them in it.

      The bathroom window has to be lifted a little before you push. The man who reads the
      meter likes to be asked about his boat.

      I walked through this morning with the lights off and found that I didn't need them.
      It'll take you a winter or so.

      With good wishes,

      Edmund Farrow
    `,
  },
};
