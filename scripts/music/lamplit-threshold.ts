/*
 * Writes a piece of 36 bars, three beats each, and returns it as stereo sound. Each chord gives
 * its bar the strings, the bass and a harp figure; the music box melody and a second line of
 * strings are sung over that afterwards. Melody and chords match bar for bar, so adding or
 * removing a bar in one means doing the same in the other.
 */
import { createScore, type Part } from "./score.ts";
import { addRoom, master, type Stereo } from "./synth.ts";

const MUSIC_BOX: Part = {
  instrument: {
    partials: [1, 0.12, 0.42, 0.05, 0.2, 0.1, 0.06],
    attack: 0.008,
    release: 1.6,
    decay: 0.75,
    dulling: 0.9,
    stretch: 0.0016,
  },
  gain: 0.26,
  pan: 0.12,
  echo: { beats: 1.5, share: 0.2, times: 1 },
};
const STRINGS: Part = {
  instrument: {
    partials: [1, 0.5, 0.3, 0.2, 0.12, 0.08, 0.04],
    attack: 0.8,
    release: 1.3,
    spread: 11,
  },
  gain: 0.075,
};
const BASS: Part = {
  instrument: {
    partials: [1, 0.36, 0.14, 0.05],
    attack: 0.03,
    release: 0.6,
    decay: 0.9,
    dulling: 0.8,
  },
  gain: 0.2,
};
const HARP: Part = {
  instrument: {
    partials: [1, 0.4, 0.2, 0.1],
    attack: 0.01,
    release: 0.8,
    decay: 0.5,
    dulling: 0.8,
  },
  gain: 0.12,
  pan: -0.35,
};

/** One for each bar: the bass, then three tones from low to high. */
const CHORDS = `
A2 A3 C4 E4, G2 A3 C4 E4, F2 A3 C4 E4, E2 G3 C4 E4, D3 A3 D4 F4, C3 A3 C4 E4, F2 A3 C4 E4, E2 G3 B3 E4,
A2 A3 C4 E4, G2 A3 C4 E4, F2 A3 C4 F4, E2 G3 C4 E4, D3 A3 C4 F4, G2 G3 B3 D4, C3 G3 C4 E4, E2 G3 B3 D4,
F2 A3 C4 F4, G2 B3 D4 G4, E2 G3 B3 E4, A2 A3 C4 E4, D3 A3 D4 F4, G2 G3 B3 D4, C3 G3 C4 E4, E2 G3 B3 D4,
A2 A3 C4 E4, G2 A3 C4 E4, F2 A3 C4 E4, E2 G3 C4 E4, D3 A3 D4 F4, C3 A3 C4 E4, E2 G3 B3 D4, A2 A3 C4 E4,
F2 A3 C4 E4, D3 A3 C4 F4, E2 G3 B3 D4, E2 B3 D4 G4`
  .trim()
  .split(/,\s*/)
  .map((chord) => chord.split(" "));

/**
 * Three beats between bars, 36 bars in all. The last four are mostly rests and held notes.
 */
const MELODY = `
E5:2 A5:1 | G5:2 E5:1 | F5:1 E5:1 C5:1 | E5:3 | D5:2 F5:1 | E5:2 C5:1 | A4:1 C5:1 E5:1 | B4:3 |
E5:2 A5:1 | B5:2 G5:1 | A5:1 F5:1 C5:1 | G5:3 | F5:1 E5:1 D5:1 | G5:2 D5:1 | E5:3 | B4:2 -:1 |
A5:2 C6:1 | B5:2 G5:1 | G5:1 E5:1 B4:1 | A5:3 | F5:1 A5:1 D6:1 | B5:2 G5:1 | C6:1 G5:1 E5:1 | D5:3 |
E5:2 A5:1 | G5:2 E5:1 | F5:1 E5:1 C5:1 | E5:3 | D5:2 F5:1 | E5:2 C5:1 | D5:1 B4:1 G4:1 | A4:3 |
-:3 | A5:1 F5:1 C5:1 | B4:3 | -:3`;

/** Under the melody's long notes and where it rests. */
const UNDERTONE = "E4:3 E4:3 C4:3 G4:3 A4:3 G4:3 E4:3 E4:3";

/** Seventy-five seconds of a slow waltz, for a house at night. */
export function composeLamplitThreshold(): Stereo {
  // 36 bars make 108 beats: at a tempo of 86, about 75 seconds.
  const score = createScore({ tempo: 86, beats: CHORDS.length * 3 });
  for (const [bar, [bass = "A2", ...tones]] of CHORDS.entries()) {
    const start = bar * 3;
    const isLast = bar === CHORDS.length - 1;
    // The last bar starts at beat 105, so its shorter chord stops at 106.6 and leaves 1.4 beats
    // before the end.
    for (const tone of tones) score.play(STRINGS, tone, start, isLast ? 1.6 : 2.6);
    score.play(BASS, bass, start, 1.4);
    // The bass has the first beat and the two upper tones follow: in the first bar A2, then C4,
    // then E4. The lowest tone is left to the strings.
    for (const [index, tone] of tones.slice(1).entries()) {
      if (!isLast) score.play(HARP, tone, start + 1 + index, 0.8, index === 0 ? 1 : 0.75);
    }
    // Where the piece opens, the harp runs in between.
    if (bar >= 16 && bar < 24) {
      // All three tones, half a beat off the figure above: bar 16 starts at beat 48, so these come
      // at 48.5, 49.5 and 50.5.
      for (const [index, tone] of tones.entries()) {
        score.play(HARP, tone, start + 0.5 + index, 0.5, 0.6);
      }
    }
  }
  score.sing(MUSIC_BOX, MELODY, 0);
  // The undertone fills eight bars, so it sounds in bars 8 to 15 and 24 to 31.
  for (const bar of [8, 24]) score.sing({ ...STRINGS, gain: 0.09, pan: 0.3 }, UNDERTONE, bar * 3);
  return master(addRoom(score.mix, 0.6, 0.88));
}
