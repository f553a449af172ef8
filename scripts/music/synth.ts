export const SAMPLE_RATE = 44_100;

export interface Stereo {
  left: Float32Array;
  right: Float32Array;
}

/** What a note sounds like. */
export interface Instrument {
  /** The strength of each harmonic, the fundamental first. */
  partials: readonly number[];
  /** In seconds: to full strength, and to silence after the note's end. */
  attack: number;
  release: number;
  /** Seconds until a held note has fallen to a third; none holds its strength. */
  decay?: number;
  /** How much faster the high partials fade than the first, for plucked and struck sounds. */
  dulling?: number;
  /** Two voices this far apart, in cents, one on each side. */
  spread?: number;
  /** Harmonics a little too high, as in bells. */
  stretch?: number;
}

export interface Note {
  /** In hertz. */
  pitch: number;
  /** In seconds. */
  start: number;
  length: number;
  gain: number;
  /** From -1 on the left to 1 on the right. */
  pan: number;
}

export const createStereo = (length: number): Stereo => ({
  left: new Float32Array(length),
  right: new Float32Array(length),
});

/** Adds a note; what lasts beyond the buffer's end goes on at its start. */
export function addNote(mix: Stereo, instrument: Instrument, note: Note): void {
  const { partials, attack, release, decay, dulling = 0, spread = 0, stretch = 0 } = instrument;
  const length = Math.ceil((note.length + release) * SAMPLE_RATE);
  const size = mix.left.length;
  const first = Math.round(note.start * SAMPLE_RATE);
  const voices = spread > 0 ? [-1, 1] : [0];
  for (const side of voices) {
    const pitch = note.pitch * 2 ** ((side * spread) / 2400);
    const pan = Math.max(-1, Math.min(1, note.pan + side * 0.6));
    const toLeft = Math.cos(((pan + 1) * Math.PI) / 4) * (note.gain / voices.length);
    const toRight = Math.sin(((pan + 1) * Math.PI) / 4) * (note.gain / voices.length);
    for (const [index, strength] of partials.entries()) {
      const order = index + 1;
      const frequency = pitch * order * (1 + stretch * index * index);
      if (strength === 0 || frequency > 14_000) continue;
      const turn = (2 * Math.PI * frequency) / SAMPLE_RATE;
      const fade = decay ? Math.exp(-(1 + dulling * index) / (decay * SAMPLE_RATE)) : 1;
      // A rotating pair of numbers is a sine without calling it for each sample.
      const [turnCos, turnSin] = [Math.cos(turn), Math.sin(turn)];
      let [x, y] = [Math.cos(side + order), Math.sin(side + order)];
      let level = strength;
      for (let at = 0; at < length; at++) {
        const sample = y * level * envelope(at / SAMPLE_RATE, note.length, attack, release);
        const place = (first + at) % size;
        mix.left[place] = (mix.left[place] ?? 0) + sample * toLeft;
        mix.right[place] = (mix.right[place] ?? 0) + sample * toRight;
        [x, y] = [x * turnCos - y * turnSin, x * turnSin + y * turnCos];
        level *= fade;
      }
    }
  }
}

/** Rises and falls along a curve without corners, which nobody hears as a click. */
function envelope(at: number, length: number, attack: number, release: number): number {
  const rise = at < attack ? at / attack : 1;
  const fall = at > length ? Math.max(0, 1 - (at - length) / release) : 1;
  const open = rise * fall;
  return open * open * (3 - 2 * open);
}

const COMBS = [1557, 1617, 1491, 1422, 1277, 1356];
const ALLPASSES = [225, 556, 441];

/** A room: combs for the echoes, allpasses to blur them. Runs round the loop twice, so that its tail is there from the start. */
function reverberate(input: Float32Array, spread: number, room: number): Float32Array {
  const size = input.length;
  const output = new Float32Array(size);
  const combs = COMBS.map((length) => ({
    line: new Float32Array(length + spread),
    at: 0,
    dull: 0,
  }));
  const allpasses = ALLPASSES.map((length) => ({ line: new Float32Array(length + spread), at: 0 }));
  for (let step = 0; step < size * 2; step++) {
    const dry = input[step % size] ?? 0;
    let wet = 0;
    for (const comb of combs) {
      const echo = comb.line[comb.at] ?? 0;
      comb.dull = echo * 0.65 + comb.dull * 0.35;
      comb.line[comb.at] = dry + comb.dull * room;
      comb.at = (comb.at + 1) % comb.line.length;
      wet += echo / COMBS.length;
    }
    for (const allpass of allpasses) {
      const echo = allpass.line[allpass.at] ?? 0;
      allpass.line[allpass.at] = wet + echo * 0.5;
      allpass.at = (allpass.at + 1) % allpass.line.length;
      wet = echo - wet * 0.5;
    }
    if (step >= size) output[step - size] = wet;
  }
  return output;
}

/** Adds the room's answer to the sound. */
export function addRoom(dry: Stereo, amount: number, room = 0.86): Stereo {
  const wet = { left: reverberate(dry.left, 0, room), right: reverberate(dry.right, 23, room) };
  const blend = (side: keyof Stereo) =>
    dry[side].map((sample, index) => sample + (wet[side][index] ?? 0) * amount);
  return { left: blend("left"), right: blend("right") };
}

/** The mean strength that both tracks get. */
const LEVEL = 0.17;

/** In seconds: how the end makes room for the moment of silence in which a player starts over. */
const BREATH_OUT = 0.3;
const BREATH_IN = 0.012;

/** Brings a track to the common level, and lets it breathe at its seam. Peaks are bent, never cut. */
export function master({ left, right }: Stereo): Stereo {
  const power = (samples: Float32Array) =>
    samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
  const gain = LEVEL / Math.sqrt((power(left) + power(right)) / 2);
  const bend = (sample: number, index: number) => {
    const fromStart = index / SAMPLE_RATE / BREATH_IN;
    const toEnd = (left.length - 1 - index) / SAMPLE_RATE / BREATH_OUT;
    const open = Math.sin((Math.min(1, fromStart, toEnd) * Math.PI) / 2);
    return Math.tanh(sample * gain) * open;
  };
  return { left: left.map(bend), right: right.map(bend) };
}

/** 16-bit PCM with its header. */
export function toWav({ left, right }: Stereo): Buffer {
  const wav = Buffer.alloc(44 + left.length * 4);
  wav.write("RIFF", 0);
  wav.writeUInt32LE(wav.length - 8, 4);
  wav.write("WAVEfmt ", 8);
  wav.writeUInt32LE(16, 16);
  wav.writeUInt16LE(1, 20);
  wav.writeUInt16LE(2, 22);
  wav.writeUInt32LE(SAMPLE_RATE, 24);
  wav.writeUInt32LE(SAMPLE_RATE * 4, 28);
  wav.writeUInt16LE(4, 32);
  wav.writeUInt16LE(16, 34);
  wav.write("data", 36);
  wav.writeUInt32LE(left.length * 4, 40);
  for (let index = 0; index < left.length; index++) {
    wav.writeInt16LE(Math.round((left[index] ?? 0) * 32_767), 44 + index * 4);
    wav.writeInt16LE(Math.round((right[index] ?? 0) * 32_767), 46 + index * 4);
  }
  return wav;
}
