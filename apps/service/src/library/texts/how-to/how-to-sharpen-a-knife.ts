/*
 * Explains in English how to sharpen a kitchen knife on a whetstone, stored as one typed object.
 * The paragraphs follow the order of the work, and later steps refer back to earlier ones, so they
 * can't be rearranged freely.
 */
import type { WrittenText } from "../written-text";

/**
 * The angle is reached without a tool: 90 degrees halved is 45, halved again is 22.5, and "a very
 * little lower" brings it to roughly 20. The burr is the test for turning the knife over, so the
 * step that feels for it must stay before the second side. The thumb moves out over the edge and
 * not along it, because moving along it would cut.
 */
export const howToSharpenAKnife: WrittenText = {
  id: "how-to-sharpen-a-knife",
  name: "How to sharpen a kitchen knife",
  level: "medium",
  bodies: {
    en: `
      A blunt knife is more dangerous than a sharp one, because you have to push. To sharpen
      it you need a whetstone with a grit of about 1000, some water, and a quarter of an
      hour.

      Put the stone on a damp cloth so that it can't slide, and wet it. If it drinks the
      water, soak it for ten minutes first.

      Now find the angle. Hold the blade upright on the stone: that is ninety degrees. Tip
      it halfway down, which makes forty-five. Halve that again, and then go a very little
      lower. You are there, and the only skill in all of this is to stay there.

      With the edge facing away from you, push the knife forward along the stone as if you
      were trying to shave off a thin slice of it. Begin at the heel of the blade and finish
      at the tip. Press lightly, come back without pressing, and repeat. Keep the stone wet,
      and leave the grey mud where it is, because it does part of the work.

      After twenty strokes or so, stop and feel the other side of the blade. Move your thumb
      from the back of the knife out over the edge, never along it. You are looking for a
      faint roughness, like the rim of a tin. That is the burr, and it tells you that you
      have reached the very edge. When you can feel it all the way from heel to tip, turn
      the knife over and do the same on the other side.

      Finish with a few strokes on each side in turn, more and more lightly, until the burr
      has gone. Wash the knife and dry it. Then rest it on a ripe tomato and draw it towards
      you without pressing at all.
    `,
  },
};
