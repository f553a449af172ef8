export interface Voice {
  wave?: OscillatorType;
  /** In hertz; glides to `to` where given. */
  from: number;
  to?: number;
  /** In seconds. */
  attack?: number;
  length: number;
  /** At full volume. */
  gain: number;
  /** In seconds from now. */
  after?: number;
}

export interface Sound {
  play(...voices: Voice[]): void;
  /** A breath of filtered noise, for what moves air. */
  rush(voice: Voice): void;
}

/** A minor without its half steps: whatever follows whatever, it fits the app's music. */
const SCALE = [220, 261.6, 293.7, 329.6, 392];

/** The pitch of a step on the games' common scale, from 0 at the low A. */
export function noteAt(step: number): number {
  const whole = Math.floor(step);
  return (SCALE[whole % SCALE.length] ?? 220) * 2 ** Math.floor(whole / SCALE.length);
}

/** An exponential ramp can't reach 0. */
const SILENCE = 0.0001;

/** Short synthesised sounds at the level that the app's settings give. */
export function createSound(level: () => number): Sound {
  let context: AudioContext | null = null;
  let output: AudioNode;
  let noise: AudioBuffer;

  function open(): AudioContext | null {
    if (level() <= 0) return null;
    try {
      if (!context) {
        context = new AudioContext();
        // Many sounds at once must not clip.
        output = new DynamicsCompressorNode(context, { threshold: -14, ratio: 8 });
        output.connect(context.destination);
        noise = context.createBuffer(1, context.sampleRate, context.sampleRate);
        noise.getChannelData(0).forEach((_, index, samples) => {
          samples[index] = Math.random() * 2 - 1;
        });
      }
      if (context.state === "suspended") void context.resume();
      return context;
    } catch {
      return null; // A machine without audio output plays on in silence.
    }
  }

  function shape(
    audio: AudioContext,
    voice: Voice,
    source: AudioScheduledSourceNode,
    to: AudioNode,
  ) {
    const { attack = 0.005, length, gain, after = 0 } = voice;
    const start = audio.currentTime + after;
    const envelope = audio.createGain();
    envelope.gain.setValueAtTime(SILENCE, start);
    envelope.gain.exponentialRampToValueAtTime(gain * level() + SILENCE, start + attack);
    envelope.gain.exponentialRampToValueAtTime(SILENCE, start + attack + length);
    to.connect(envelope).connect(output);
    source.start(start);
    source.stop(start + attack + length);
  }

  function glide(pitch: AudioParam, audio: AudioContext, { from, to, length, after = 0 }: Voice) {
    pitch.setValueAtTime(from, audio.currentTime + after);
    if (to) pitch.exponentialRampToValueAtTime(to, audio.currentTime + after + length);
  }

  return {
    play(...voices) {
      const audio = open();
      if (!audio) return;
      for (const voice of voices) {
        const source = new OscillatorNode(audio, { type: voice.wave ?? "sine" });
        glide(source.frequency, audio, voice);
        shape(audio, voice, source, source);
      }
    },
    rush(voice) {
      const audio = open();
      if (!audio) return;
      const source = new AudioBufferSourceNode(audio, { buffer: noise, loop: true });
      const filter = new BiquadFilterNode(audio, { type: "bandpass", Q: 1.2 });
      glide(filter.frequency, audio, voice);
      source.connect(filter);
      shape(audio, voice, source, filter);
    },
  };
}
