/**
 * Holds a small hand-written Lottie document that the decorations section plays. The two helpers
 * shorten it: still wraps a value that doesn't animate, and ease holds the curve handles that the
 * keyframes share.
 */
const still = (k: unknown) => ({ a: 0, k });
/**
 * Slow at both ends and fast in the middle. The last keyframe goes without it, as no movement
 * follows. At 30 frames a second the 60 frames last two seconds; the 80-pixel dot goes from 40 to
 * 80 and back to 40, so a loop shows no jump.
 */
const ease = { i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } };

/** A dot that swells and shrinks, as an animation document. */
export const sampleAnimation = {
  v: "5.7.0",
  fr: 30,
  ip: 0,
  op: 60,
  w: 96,
  h: 96,
  assets: [],
  layers: [
    {
      ty: 4,
      ip: 0,
      op: 60,
      st: 0,
      ks: {
        o: still(100),
        r: still(0),
        p: still([48, 48, 0]),
        a: still([0, 0, 0]),
        s: {
          a: 1,
          k: [
            { t: 0, s: [50, 50, 100], ...ease },
            { t: 30, s: [100, 100, 100], ...ease },
            { t: 60, s: [50, 50, 100] },
          ],
        },
      },
      shapes: [
        { ty: "el", p: still([0, 0]), s: still([80, 80]) },
        { ty: "fl", c: still([0.93, 0.73, 0.13, 1]), o: still(100) },
      ],
    },
  ],
};
