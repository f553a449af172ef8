import { addNote, createStereo, type Instrument, SAMPLE_RATE, type Stereo } from "./synth.ts";

const STEPS: Readonly<Record<string, number>> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** The pitch of a white key, such as "A4", in hertz. */
export function pitchOf(name: string): number {
  const step = (STEPS[name.charAt(0)] ?? Number.NaN) + 12 * (Number(name.slice(1)) + 1);
  return 440 * 2 ** ((step - 69) / 12);
}

export interface Part {
  instrument: Instrument;
  gain: number;
  pan?: number;
  /** Repeats of each note: so many beats later, so much softer each time, on alternating sides. */
  echo?: { beats: number; share: number; times: number };
}

export interface Score {
  readonly mix: Stereo;
  /** A note at a beat of the whole piece, counted from 0, for so many beats. */
  play(part: Part, name: string, beat: number, beats: number, gain?: number): void;
  /** A melody such as "E5:2 A5:1 -:3", whose "-" are rests, from a beat on. */
  sing(part: Part, melody: string, from: number): void;
}

/** The encoder works in blocks of so many samples, and fills up the last one with silence. */
const BLOCK = 1024;

export function createScore({ tempo, beats }: { tempo: number; beats: number }): Score {
  const blocks = Math.round((beats * 60 * SAMPLE_RATE) / tempo / BLOCK);
  const mix = createStereo(blocks * BLOCK);
  // The tempo gives way, so that the end meets the start without a gap.
  const beatLength = mix.left.length / SAMPLE_RATE / beats;

  function play(part: Part, name: string, beat: number, length: number, gain = 1) {
    const { instrument, pan = 0, echo } = part;
    for (let turn = 0; turn <= (echo?.times ?? 0); turn++) {
      addNote(mix, instrument, {
        pitch: pitchOf(name),
        start: (beat + turn * (echo?.beats ?? 0)) * beatLength,
        length: length * beatLength,
        gain: part.gain * gain * (echo?.share ?? 1) ** turn,
        pan: turn % 2 === 0 ? pan : -pan - Math.sign(pan || 1) * 0.4,
      });
    }
  }

  return {
    mix,
    play,
    sing(part, melody, from) {
      let beat = from;
      for (const word of melody.trim().split(/\s+/)) {
        if (word === "|") continue;
        const [name = "-", length = "1"] = word.split(":");
        if (name !== "-") play(part, name, beat, Number(length));
        beat += Number(length);
      }
    },
  };
}
