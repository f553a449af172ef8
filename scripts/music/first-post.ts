/*
 * Writes a piece of 32 bars, four beats each, and returns it as stereo sound. One pass over the
 * chords lays down bass, guitar and brushes bar by bar; the melodies are then sung over them from
 * fixed bars, given in beats. All parts go into one score, whose mix is taken last. The chord list
 * sets the length, so a change of it has to keep the melodies' bars in step.
 */
import { createScore, type Part } from "./score.ts";
import { addRoom, master, type Stereo } from "./synth.ts";

/** Hollow, as reeds are: the odd harmonics alone. */
const CLARINET: Part = {
  instrument: {
    partials: [1, 0.04, 0.5, 0.05, 0.24, 0.04, 0.1, 0.02, 0.04],
    attack: 0.045,
    release: 0.14,
    decay: 3,
  },
  gain: 0.17,
  pan: -0.12,
};
const MARIMBA: Part = {
  instrument: {
    partials: [1, 0, 0.04, 0.34, 0, 0, 0, 0, 0.06],
    attack: 0.004,
    release: 0.35,
    decay: 0.26,
    dulling: 1,
  },
  gain: 0.3,
  pan: 0.28,
};
const BASS: Part = {
  instrument: {
    partials: [1, 0.6, 0.28, 0.12, 0.05],
    attack: 0.008,
    release: 0.12,
    decay: 0.42,
    dulling: 0.8,
  },
  gain: 0.3,
};
const GUITAR: Part = {
  instrument: {
    partials: [1, 0.6, 0.42, 0.28, 0.18, 0.1, 0.06],
    attack: 0.005,
    release: 0.07,
    decay: 0.16,
    dulling: 0.7,
  },
  gain: 0.09,
  pan: 0.35,
};
/** Brushes that go like wheels over joints. */
const BRUSH: Part = {
  instrument: {
    partials: [1, 0.8, 0.7, 0.5],
    attack: 0.008,
    release: 0.05,
    decay: 0.03,
    stretch: 0.11,
  },
  gain: 0.024,
  pan: -0.35,
};

/** The bass's two notes of a bar, then the chord. */
const BARS: Readonly<Record<string, string>> = {
  C: "C3 G2 E4 G4 A4",
  Am: "A2 E3 E4 G4 C5",
  Dm: "D3 A2 F4 A4 C5",
  G: "G2 D3 F4 G4 B4",
  Em: "E3 B2 D4 G4 B4",
  F: "F2 C3 F4 A4 D5",
};
const VERSE = "C Am Dm G Em Am Dm G C Am Dm G Em Am Dm C";
const BRIDGE = "F G Em Am F G C G";
/**
 * 16 + 8 + 8 = 32 bars, or 128 beats: at a tempo of 110 that is about 70 seconds.
 */
const CHORDS = `${VERSE} ${BRIDGE} C Am Dm G Em Am Dm G`.split(" ");

/** The eighths swing: the first of two is twice as long as the second. */
const TUNE = `
-:1 G5:.67 E5:.33 G5:1 A5:1 | G5:.67 E5:.33 C5:1 -:2 |
-:1 A5:.67 F5:.33 A5:1 C6:1 | B5:.67 G5:.33 D5:1 -:2 |
E5:1.67 G5:.33 B5:1 G5:1 | A5:.67 G5:.33 E5:1 C5:2 |
D5:.67 E5:.33 F5:1 A5:1 F5:1 |`;
/**
 * The tune has seven bars, and either ending is its eighth. This one falls on a G chord, in bars 7
 * and 31 counted from 0; the closed one falls on the C of bar 15.
 */
const OPEN = "G5:2 -:2";
const CLOSED = "C5:2 -:2";
const MIDDLE = `
A5:1 C6:1 A5:.67 F5:.33 A5:1 | B5:1 D6:1 B5:.67 G5:.33 B5:1 |
G5:1 B5:1 G5:.67 E5:.33 G5:1 | A5:2 E5:1 C5:1 |
F5:.67 A5:.33 C6:1 A5:1 F5:1 | G5:.67 B5:.33 D6:1 B5:1 G5:1 |
C6:1.67 G5:.33 E5:1 G5:1 | D5:1 G5:1 -:2`;

/** Seventy seconds at an easy trot, for a morning's work with both hands. */
export function composeFirstPost(): Stereo {
  const score = createScore({ tempo: 110, beats: CHORDS.length * 4 });
  for (const [bar, name] of CHORDS.entries()) {
    const start = bar * 4;
    // "Am" gives A2 as the root, E3 as the fifth, and E4, G4 and C5 as the chord.
    const [root = "C3", fifth = "G2", ...chord] = (BARS[name] ?? "").split(" ");
    score.play(BASS, root, start, 0.8);
    score.play(BASS, fifth, start + 2, 0.8, 0.85);
    // A pick-up into the next group of four bars, on the swung second eighth: bar 3 starts at beat
    // 12, so it sounds at 15.67.
    if (bar % 4 === 3) score.play(BASS, root, start + 3.67, 0.25, 0.6);
    for (const tone of chord) {
      score.play(GUITAR, tone, start + 1, 0.2);
      score.play(GUITAR, tone, start + 3, 0.2, 0.9);
      if (bar % 2 === 1) score.play(GUITAR, tone, start + 3.67, 0.12, 0.55);
    }
    for (let beat = 0; beat < 4; beat++) {
      // The stronger strokes fall on beats 1 and 3, counted from 0, together with the guitar.
      score.play(BRUSH, "A8", start + beat, 0.05, beat % 2 === 0 ? 0.6 : 1);
      score.play(BRUSH, "A8", start + beat + 0.67, 0.03, 0.5);
    }
  }
  score.sing(CLARINET, `${TUNE} ${OPEN}`, 0);
  score.sing(MARIMBA, `${TUNE} ${CLOSED}`, 8 * 4);
  // One long note for each of eight bars, taken from that bar's chord: E5 over C, C5 over Am.
  score.sing(
    { ...CLARINET, gain: 0.07, pan: -0.4 },
    "E5:4 C5:4 F5:4 D5:4 G5:4 E5:4 F5:4 E5:3 -:1",
    8 * 4,
  );
  score.sing(MARIMBA, MIDDLE, 16 * 4);
  score.sing(CLARINET, `${TUNE} ${OPEN}`, 24 * 4);
  // Four bars only. In the second and fourth, it fills the two beats where the clarinet rests.
  score.sing(
    { ...MARIMBA, gain: 0.14 },
    "-:2 E5:.67 G5:.33 C6:1 | -:2 C5:.67 E5:.33 A5:1 | -:2 F5:.67 A5:.33 D6:1 | -:2 G5:.67 B5:.33 D6:1",
    24 * 4,
  );
  return master(addRoom(score.mix, 0.35, 0.8));
}
