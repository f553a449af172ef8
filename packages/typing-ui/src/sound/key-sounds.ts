import type { PreferencesResult } from "@quillfield/validators/preferences";

type SoundPack = PreferencesResult["soundClick"];

interface SoundRecipe {
  source: "sine" | "square" | "noise";
  frequency: number;
  /** In seconds. */
  duration: number;
  /** The gain at full volume. */
  peak: number;
}

const SOUND_PACKS: Readonly<Record<Exclude<SoundPack, "off">, SoundRecipe>> = {
  soft: { source: "sine", frequency: 440, duration: 0.06, peak: 0.35 },
  mechanical: { source: "square", frequency: 180, duration: 0.04, peak: 0.3 },
  pop: { source: "noise", frequency: 0, duration: 0.03, peak: 0.5 },
  beep: { source: "sine", frequency: 880, duration: 0.08, peak: 0.4 },
};
const ERROR_RECIPE: SoundRecipe = { source: "square", frequency: 110, duration: 0.15, peak: 0.4 };

/** An exponential ramp can't reach 0. */
const SILENCE = 0.001;

/** An output that stays open takes power, and keeps some machines from going to sleep. */
const REST_AFTER_MS = 30_000;

let sharedContext: AudioContext | undefined;
let restTimer: ReturnType<typeof setTimeout> | undefined;

/** Opens the audio output ahead of the first key: that can take longer than a frame. */
export function prepareSound(volume: number): void {
  if (volume <= 0) return;
  try {
    sharedContext ??= new AudioContext();
    // It rests, or was opened before the user had touched the page.
    if (sharedContext.state === "suspended") void sharedContext.resume();
    clearTimeout(restTimer);
    restTimer = setTimeout(() => sharedContext?.suspend(), REST_AFTER_MS);
  } catch {
    // Typing goes on without sound, for instance on a machine without audio output.
  }
}

export function playClick(pack: SoundPack, volume: number): void {
  if (pack !== "off") play(SOUND_PACKS[pack], volume);
}

export function playError(volume: number): void {
  play(ERROR_RECIPE, volume);
}

function play(recipe: SoundRecipe, volume: number): void {
  prepareSound(volume);
  if (volume <= 0 || !sharedContext) return;
  try {
    const { currentTime, destination } = sharedContext;
    const end = currentTime + recipe.duration;
    const gain = sharedContext.createGain();
    gain.gain.setValueAtTime(recipe.peak * volume, currentTime);
    gain.gain.exponentialRampToValueAtTime(SILENCE, end);
    gain.connect(destination);
    const source = createSource(sharedContext, recipe);
    source.connect(gain);
    source.start(currentTime);
    source.stop(end);
  } catch {
    // As above: a sound is never worth a lost key.
  }
}

function createSource(
  context: AudioContext,
  { source, frequency, duration }: SoundRecipe,
): AudioScheduledSourceNode {
  if (source === "noise") {
    const length = Math.max(1, Math.floor(context.sampleRate * duration));
    const buffer = context.createBuffer(1, length, context.sampleRate);
    buffer.getChannelData(0).forEach((_, index, samples) => {
      samples[index] = Math.random() * 2 - 1;
    });
    const noise = context.createBufferSource();
    noise.buffer = buffer;
    return noise;
  }
  const oscillator = context.createOscillator();
  oscillator.type = source;
  oscillator.frequency.setValueAtTime(frequency, context.currentTime);
  return oscillator;
}
