import type { WrittenText } from "../written-text";

export const theFrogThatFreezes: WrittenText = {
  id: "the-frog-that-freezes",
  name: "The frog that freezes",
  level: "medium",
  bodies: {
    en: `
      The wood frog lives in the forests of North America, as far north as Alaska, and it
      doesn't dig itself in for the winter. It sits down under some leaves. When the frost
      reaches it, it freezes.

      As soon as ice forms on its skin, the frog's liver begins to pour sugar into the
      blood, far more than would be healthy for you or me. The sugar gets into the cells and
      keeps the water inside them liquid. Between the cells it is allowed to freeze, and it
      does. Up to two thirds of the water in the animal turns to ice. The eyes go white. The
      breathing stops, and then the heart. If you picked the frog up, it would lie in your
      hand like a stone, and if you dropped it, it would clink.

      It can stay like that for weeks. No blood moves, no breath is drawn, and there is
      nothing that a doctor would call a sign of life.

      Then comes a mild day in spring. The ice melts, and after some hours, without anything
      to start it but the warmth, the heart gives a beat. A long pause, and another. By the
      next day the frog can sit up. Soon afterwards it sets off for the nearest pond, where
      there may still be ice at the edges, because wood frogs breed early and are done
      within days.
    `,
  },
};
