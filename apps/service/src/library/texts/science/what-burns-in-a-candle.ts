import type { WrittenText } from "../written-text";

export const whatBurnsInACandle: WrittenText = {
  id: "what-burns-in-a-candle",
  name: "What burns in a candle",
  level: "medium",
  bodies: {
    en: `
      Light a candle and ask somebody what is burning. They will say the wick, or else the
      wax. The wick hardly burns at all, or it would be gone in a minute. And wax doesn't
      burn either, as you can find out by holding a match to the side of the candle. It only
      melts.

      Here is an experiment that gives the answer. Let the candle burn for a few minutes, so
      that there is a good pool of wax. Light a match and have it ready. Now blow the candle
      out gently. A thread of white smoke rises from the wick. Hold the match in that smoke,
      two or three centimetres above the wick, and watch. The flame runs down the thread and
      the candle is alight again, though you never touched it.

      The white smoke was wax. The heat of the flame melts it, the wick draws it up as a
      cloth draws up water, and at the top it gets so hot that it turns into a gas. That gas
      is what burns. A candle is a little gasworks that makes exactly as much as it needs.

      And the light? That comes from soot. In the yellow part of the flame there are
      countless specks of it, too small to see, glowing with heat. Hold the back of an old
      spoon in the yellow for a moment and you will have caught some. The blue flame of a
      gas cooker, which makes no soot, gives far more heat than a candle, and you couldn't
      read a letter by it.
    `,
  },
};
