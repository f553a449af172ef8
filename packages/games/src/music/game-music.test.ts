// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from "vitest";

/**
 * Vitest moves `vi.mock` above the imports, so its factory can only use what `vi.hoisted` has made
 * before them.
 */
const tracks = vi.hoisted(() => ({
  TRACKS: { "nebula-vector": vi.fn(), "lamplit-threshold": vi.fn() },
}));
vi.mock("./tracks", () => tracks);
const { "nebula-vector": nebula, "lamplit-threshold": lamplit } = tracks.TRACKS;

/**
 * Takes the place of the browser's `Audio` and records each instance, so that a test can tell how
 * many elements were made.
 */
class Player {
  static made: Player[] = [];
  src = "";
  volume = 1;
  currentTime = 0;
  paused = true;
  loop = false;
  constructor() {
    Player.made.push(this);
  }
  async play() {
    this.paused = false;
    // Off the beginning, so that a rewind to 0 shows.
    this.currentTime = 9;
  }
  pause() {
    this.paused = true;
  }
}
const player = () => Player.made[0];
const on = { enabled: true, volume: 0.35 };

let music: typeof import("./game-music");
beforeEach(async () => {
  vi.useFakeTimers();
  vi.stubGlobal("Audio", Player);
  Player.made = [];
  nebula.mockResolvedValue("nebula");
  lamplit.mockResolvedValue("lamplit");
  // The module keeps its track, element and count of wishes in variables of its own; a fresh
  // import starts each test without those of the last.
  vi.resetModules();
  music = await import("./game-music");
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

test("each game gets its track, from the beginning and behind its own sounds", async () => {
  music.selectGameTrack("any");
  // With the music off, neither a track is loaded nor an element made.
  expect(await music.applyGameMusic({ ...on, enabled: false })).toBe(false);
  expect([Player.made, nebula.mock.calls]).toEqual([[], []]);
  expect(await music.applyGameMusic(on)).toBe(true);
  // 0.35 of the base gain of 0.25 is 0.0875. The 7 below is cut to 1, which leaves 0.25.
  expect(player()).toMatchObject({ src: "nebula", loop: true, volume: 0.0875 });
  await music.applyGameMusic({ enabled: true, volume: 7 });
  expect(player()?.volume).toBe(0.25);
  music.stopGameMusic();
  expect(player()).toMatchObject({ paused: true, currentTime: 0 });

  music.selectGameTrack("ghost-hunt");
  await music.applyGameMusic(on);
  expect(player()).toMatchObject({ src: "lamplit", paused: false });
  music.selectGameTrack("any");
  // An element exists by now, so the failed load falls back on its source: the former track plays
  // on in the same element.
  nebula.mockRejectedValueOnce(new Error("gone"));
  expect(await music.applyGameMusic(on)).toBe(true);
  expect([player()?.src, Player.made.length]).toEqual(["lamplit", 1]);
});

test("a track that is still loading when the game closes stays silent", async () => {
  const loading = Promise.withResolvers<string>();
  nebula.mockReturnValueOnce(loading.promise);
  const applied = music.applyGameMusic(on);
  // Moves the wish on while the track loads. The element is still made afterwards, but the first
  // call finds its wish outdated and doesn't play it.
  music.stopGameMusic();
  loading.resolve("nebula");
  expect([await applied, player()?.paused]).toEqual([false, true]);
});

test("a game that opens while another track loads gets its own", async () => {
  const loading = Promise.withResolvers<string>();
  nebula.mockReturnValueOnce(loading.promise);
  const first = music.applyGameMusic(on);
  // The load under way sees that the wanted track has changed, drops "nebula" and goes round
  // again. The second call waits for that same load.
  music.selectGameTrack("ghost-hunt");
  const second = music.applyGameMusic(on);
  loading.resolve("nebula");
  await Promise.all([first, second]);
  expect(player()).toMatchObject({ src: "lamplit", paused: false });
});

test("a preview ends by itself, but never the music of a game opened meanwhile", async () => {
  await music.previewGameMusic(on);
  await vi.advanceTimersByTimeAsync(3_000);
  // Clears the first timer, so the five seconds count from here and not from the first preview.
  await music.previewGameMusic(on);
  await vi.advanceTimersByTimeAsync(4_999);
  expect(player()?.paused).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  expect(player()?.paused).toBe(true);

  await music.previewGameMusic(on);
  await music.previewGameMusic({ ...on, enabled: false });
  expect(player()?.paused).toBe(true);

  const previewed = music.previewGameMusic(on);
  // The preview has no timer yet that this could clear. The wish of the game's own call is what
  // keeps the preview from setting one once it plays.
  music.selectGameTrack("any");
  await Promise.all([previewed, music.applyGameMusic(on)]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(player()?.paused).toBe(false);
});
