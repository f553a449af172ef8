import { TRACKS, type TrackKey } from "./tracks";

export interface MusicSettings {
  enabled: boolean;
  /** From 0 to 1. */
  volume: number;
}

const DEFAULT_TRACK: TrackKey = "nebula-vector";
/** The games with a track of their own. */
const GAME_TRACKS: ReadonlyMap<string, TrackKey> = new Map([
  ["ghost-hunt", "lamplit-threshold"],
  ["postmark", "first-post"],
]);

/** The music stays behind what the game itself has to say. */
const MUSIC_BASE_GAIN = 0.25;
const MUSIC_PREVIEW_MS = 5_000;

// One element and one track for the whole window.
let track: TrackKey = DEFAULT_TRACK;
/** The track that the element holds, once it has one. */
let loadedTrack: TrackKey | null = null;
let element: HTMLAudioElement | null = null;
let loading: Promise<HTMLAudioElement> | null = null;
let preview: ReturnType<typeof setTimeout> | undefined;
/** Counts what was asked for last: a track that took its time to load must not play after a stop. */
let wish = 0;

/** Puts the wanted track into the element, which is made when it is first needed. */
function ensureTrack(): Promise<HTMLAudioElement> {
  loading ??= load().finally(() => {
    loading = null;
  });
  return loading;
}

async function load(): Promise<HTMLAudioElement> {
  // The wanted track may change while one loads.
  while (!element || loadedTrack !== track) {
    const wanted = track;
    element?.pause();
    const source = await TRACKS[wanted]().catch((error) => {
      if (!element) throw error;
      return element.src; // Rather the former track than none.
    });
    if (wanted !== track) continue;
    element ??= Object.assign(new Audio(), { loop: true });
    element.src = source;
    loadedTrack = wanted;
  }
  return element;
}

/** Takes the track of a game that opens. It plays with the next settings that want music. */
export function selectGameTrack(gameId: string): void {
  // A preview's end would silence the game.
  clearTimeout(preview);
  track = GAME_TRACKS.get(gameId) ?? DEFAULT_TRACK;
}

/** Plays the music, or pauses it; answers whether it plays now. */
export async function applyGameMusic({ enabled, volume }: MusicSettings): Promise<boolean> {
  wish += 1;
  const own = wish;
  if (!enabled) {
    element?.pause();
    return false;
  }
  try {
    const audio = await ensureTrack();
    if (own !== wish) return !audio.paused;
    audio.volume = Math.min(Math.max(volume, 0), 1) * MUSIC_BASE_GAIN;
    await audio.play();
    return !audio.paused;
  } catch {
    return false;
  }
}

/** Silences the music; it starts from the beginning the next time. */
export function stopGameMusic(): void {
  wish += 1;
  if (!element) return;
  element.pause();
  element.currentTime = 0;
}

/** Lets the user hear what the settings do. */
export async function previewGameMusic(settings: MusicSettings): Promise<void> {
  clearTimeout(preview);
  if (!settings.enabled) return stopGameMusic();
  const playing = applyGameMusic(settings);
  const own = wish;
  // A game may have opened meanwhile, whose music goes on.
  if ((await playing) && own === wish) preview = setTimeout(stopGameMusic, MUSIC_PREVIEW_MS);
}
