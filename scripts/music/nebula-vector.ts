import { createScore, type Part } from "./score.ts";
import { addRoom, master, type Stereo } from "./synth.ts";

const PAD: Part = {
  instrument: {
    partials: [1, 0.5, 0.33, 0.2, 0.13, 0.09, 0.06, 0.04],
    attack: 1.1,
    release: 1.8,
    spread: 14,
  },
  gain: 0.1,
};
const BASS: Part = {
  instrument: {
    partials: [1, 0.55, 0.22, 0.1],
    attack: 0.025,
    release: 0.25,
    decay: 0.9,
    dulling: 1,
  },
  gain: 0.2,
};
const PULSE: Part = {
  instrument: { partials: [1], attack: 0.006, release: 0.08, decay: 0.09 },
  gain: 0.22,
};
/** High and short: the shimmer of a brushed cymbal, without its noise. */
const SHIMMER: Part = {
  instrument: {
    partials: [1, 0.8, 0.7, 0.5],
    attack: 0.012,
    release: 0.05,
    decay: 0.035,
    stretch: 0.11,
  },
  gain: 0.03,
  pan: -0.4,
};
const ARPEGGIO: Part = {
  instrument: {
    partials: [1, 0.62, 0.46, 0.32, 0.22, 0.15, 0.1, 0.06],
    attack: 0.008,
    release: 0.3,
    decay: 0.28,
    dulling: 0.9,
  },
  gain: 0.14,
  pan: 0.3,
  echo: { beats: 0.75, share: 0.42, times: 2 },
};
const LEAD: Part = {
  instrument: {
    partials: [1, 0.3, 0.2, 0.09, 0.05],
    attack: 0.06,
    release: 0.7,
    decay: 2.4,
    spread: 6,
  },
  gain: 0.21,
  pan: -0.15,
  echo: { beats: 1.5, share: 0.3, times: 2 },
};

/** Each for two bars: the bass, then the chord from low to high. */
const CHORDS = [
  // The theme's ground, first by itself, then under the melody.
  "A2 A3 C4 E4 B4",
  "F2 A3 C4 E4 G4",
  "C3 G3 C4 D4 E4",
  "G2 G3 B3 D4 E4",
  "A2 A3 C4 E4 B4",
  "F2 A3 C4 E4 G4",
  "D3 F3 A3 C4 E4",
  "G2 G3 B3 D4 G4",
  // It opens up.
  "F2 A3 C4 E4 A4",
  "G2 G3 B3 D4 G4",
  "E2 G3 B3 D4 G4",
  "A2 A3 C4 E4 A4",
  // And leads back.
  "F2 A3 C4 E4 G4",
  "E2 G3 C4 E4 G4",
  "D3 F3 A3 C4 E4",
  "E2 G3 B3 D4 A4",
].map((chord) => chord.split(" "));

const THEME =
  "E5:3 D5:1 | C5:2 E5:2 | C5:3 A4:1 | G4:4 | A4:1 C5:1 D5:2 | E5:2 D5:2 | D5:3 C5:1 | B4:4";
const ANSWER =
  "A5:2 G5:2 | E5:3 C5:1 | D5:2 G5:2 | B4:4 | G5:2 E5:2 | D5:2 B4:2 | C5:1 D5:1 E5:2 | A4:4";

/** Which tone of the chord each eighth plays. */
const FIGURE = [1, 3, 2, 4, 3, 2, 4, 3];

/** Eighty seconds of quiet drive, for outer space and fast fingers. */
export function composeNebulaVector(): Stereo {
  const bars = CHORDS.length * 2;
  const score = createScore({ tempo: 96, beats: bars * 4 });
  for (const [index, [bass = "A2", ...tones]] of CHORDS.entries()) {
    const start = index * 8;
    // The last bars breathe out, so that the first can begin again.
    const isLast = index === CHORDS.length - 1;
    for (const tone of tones) score.play(PAD, tone, start, isLast ? 5.5 : 7.4);
    for (const beat of isLast ? [0, 1.5, 3, 4] : [0, 1.5, 3, 4, 5.5, 7]) {
      score.play(BASS, bass, start + beat, 0.8, beat % 4 === 0 ? 1 : 0.7);
    }
    const section = Math.floor(index / 4);
    for (let beat = 0; beat < 8; beat += 2) {
      if (section > 0 && !isLast) {
        score.play(PULSE, "A1", start + beat, 0.1);
        score.play(SHIMMER, "A8", start + beat + 1, 0.05);
        score.play(SHIMMER, "A8", start + beat + 1.5, 0.03, 0.5);
      }
    }
    for (let eighth = 0; eighth < 16; eighth++) {
      const sparse = section === 0 || section === 3;
      if ((sparse && eighth % 4 === 3) || (isLast && eighth >= 10)) continue;
      const place = FIGURE[eighth % FIGURE.length] ?? 1;
      const tone = tones[place - 1] ?? "A4";
      const higher = `${tone.charAt(0)}${Number(tone.slice(1)) + 1}`;
      const accent = eighth % 8 === 0 ? 1 : 0.72 + 0.12 * Math.sin(eighth * 1.9 + index);
      score.play(ARPEGGIO, higher, start + eighth / 2, 0.35, accent);
    }
  }
  score.sing(LEAD, THEME, 8 * 4);
  score.sing(LEAD, ANSWER, 16 * 4);
  score.sing({ ...LEAD, gain: LEAD.gain * 0.7 }, "E5:6 -:2 G4:6 -:2 A4:6 -:2", 24 * 4);
  return master(addRoom(score.mix, 0.5));
}
