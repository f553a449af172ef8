/*
 * Checks the key sounds against a fake audio context that records calls and makes no noise.
 * createAudio puts it in place of the global AudioContext class, and a test then imports the
 * module and plays sounds through it. The same context object comes back from every construction,
 * so its state and its one gain can be inspected from outside.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";

const createAudio = () => {
  const gain = { setValueAtTime: vi.fn(), exponentialRampToValueAtTime: vi.fn() };
  const node = () => ({ connect: vi.fn(), start: vi.fn(), stop: vi.fn() });
  const context = {
    currentTime: 2,
    sampleRate: 48_000,
    state: "running",
    async suspend() {
      context.state = "suspended";
    },
    async resume() {
      context.state = "running";
    },
    destination: {},
    createGain: () => ({ ...node(), gain }),
    createBuffer: vi.fn(() => ({ getChannelData: () => new Float32Array(1) })),
    createBufferSource: node,
    createOscillator: vi.fn(() => ({ ...node(), frequency: { setValueAtTime: vi.fn() } })),
  };
  const AudioContext = vi.fn(
    class {
      constructor() {
        // biome-ignore lint/correctness/noConstructorReturn: stands in for the browser's class
        return context;
      }
    },
  );
  vi.stubGlobal("AudioContext", AudioContext);
  return { AudioContext, context, gain };
};

describe("key sounds", () => {
  // The module keeps its context and rest timer in module variables; without a fresh copy, a test
  // would go on with the context of the one before.
  beforeEach(() => void vi.resetModules());

  test("share one context, made by the first sound that plays", async () => {
    const { AudioContext, context, gain } = createAudio();
    const { playClick, playError, prepareSound } = await import("./key-sounds");
    // None of these three may open the output: the first has its pack turned off, the others a
    // volume of 0.
    playClick("off", 1);
    playError(0);
    prepareSound(0);
    expect(AudioContext).not.toHaveBeenCalled();

    playClick("pop", 0.5);
    // pop has a peak of 0.5, which volume 0.5 halves to 0.25. It starts at time 2 and lasts 0.03
    // s, hence 2.03, and 48,000 samples a second times 0.03 s make 1440.
    expect(gain.setValueAtTime).toHaveBeenCalledWith(0.25, 2);
    expect(gain.exponentialRampToValueAtTime).toHaveBeenCalledWith(0.001, 2.03);
    expect(context.createBuffer).toHaveBeenCalledWith(1, 1440, 48_000);
    playError(1);
    expect(AudioContext).toHaveBeenCalledTimes(1);
  });

  test("leave the output to rest when nobody types, and wake it for the next key", async () => {
    vi.useFakeTimers();
    const { context } = createAudio();
    const { playClick } = await import("./key-sounds");
    playClick("pop", 1);
    vi.advanceTimersByTime(20_000);
    playClick("pop", 1);
    vi.advanceTimersByTime(20_000);
    // The key at 20 s restarted the 30 s wait, so at 40 s the output is still open. It goes to
    // rest at 50 s, before the next check at 60 s.
    expect(context.state).toBe("running");
    vi.advanceTimersByTime(20_000);
    expect(context.state).toBe("suspended");
    playClick("pop", 1);
    expect(context.state).toBe("running");
    vi.useRealTimers();
  });

  test("never stop the typing when there is no audio", async () => {
    vi.stubGlobal("AudioContext", undefined);
    const { playError } = await import("./key-sounds");
    // Constructing the undefined class throws inside prepareSound, which catches it; play then
    // finds no context and returns.
    expect(() => playError(1)).not.toThrow();
  });
});
