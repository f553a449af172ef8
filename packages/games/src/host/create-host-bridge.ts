import { getApi, usePreferences } from "@quillfield/app-state";
import {
  FRAME_CLOSED,
  FRAME_LOADED,
  type HostCapabilities,
  type HostToGame,
  type SubmitResult,
  WIRE_VERSION,
} from "@quillfield/validators/game-messages";
import { FullscreenChangedPayload } from "@quillfield/validators/window";
import { applyGameMusic } from "../music/game-music";
import { type RunAnswer, type RunDeps, reVerifyAndPersist } from "../run/file-run";
import { submitScore } from "../run/submit-score";
import { createAllowance } from "./allowance";
import { handleRequest, type Outcome, type RequestDeps } from "./handle-request";
import { readMessage } from "./read-message";
import { currentPlayerSnapshot, currentSettingsSnapshot } from "./snapshots";
import { onlyTypedSince } from "./typing-time";

export const HOST_CAPABILITIES: HostCapabilities = {
  settings: true,
  fullscreen: true,
  leaderboard: true,
  scores: true,
  cloudSave: true,
  player: true,
  fullscreenControl: true,
  music: true,
};

/** Far more than a game needs that tells its score with every frame. */
const MESSAGES = { atOnce: 1_000, perSecond: 300 };
/** What a message counts that a game sends past the relay: no game has to, and it may be huge. */
const PAST_RELAY = 100;
/** Milliseconds for unpacking and checking them, in which the window can do nothing else. */
const READING = { atOnce: 2_000, perSecond: 100 };
/** Each becomes a request to the service. */
const REQUESTS = { atOnce: 30, perSecond: 5 };
/** Each becomes a file, a row and several requests. */
const RESULTS = { atOnce: 5, perSecond: 0.5 };

interface HostBridgeOptions {
  /** Shows the relay, which has the game in a frame of its own and hands its messages on as JSON. */
  iframe: HTMLIFrameElement;
  gameId: string;
  /** The game wants to be closed. */
  onQuit: () => void;
  /** The game's frame has loaded a page: the game's first, or whatever it has gone to. */
  onLoad?: () => void;
  /** The game has introduced itself. */
  onHello?: () => void;
  /** The game sends more than the window could answer. Nothing more is read. */
  onFlood?: () => void;
}

type Message = HostToGame extends infer Each
  ? Each extends unknown
    ? Omit<Each, "v">
    : never
  : never;

/** The host's side of the messages between it and one game's frame. */
export function createHostBridge(options: HostBridgeOptions) {
  const { iframe, gameId, onQuit, onLoad, onHello, onFlood } = options;
  const { game, session, window: appWindow } = getApi();
  const requestState = { lastSaveAt: 0 };
  const mayWrite = createAllowance(MESSAGES);
  const mayTakeTime = createAllowance(READING);
  const mayRequest = createAllowance(REQUESTS);
  const mayReport = createAllowance(RESULTS);

  // Any origin: the frame has none that could be named.
  const post = (message: Message) =>
    iframe.contentWindow?.postMessage({ v: WIRE_VERSION, ...message }, "*");

  const requestDeps: RequestDeps = {
    ...game,
    gameId,
    hostCapabilities: HOST_CAPABILITIES,
    setFullscreen: appWindow.setFullscreen,
    setHostMusic,
    now: Date.now,
  };
  const runDeps: RunDeps = {
    gameId,
    hostCapabilities: HOST_CAPABILITIES,
    saveTypingSession: onlyTypedSince(session.save),
    saveRun: game.saveRun,
    submitScore,
  };

  async function answerRequest(request: Parameters<typeof handleRequest>[0]): Promise<Outcome> {
    if (!mayRequest()) return { ok: false, error: "rate_limited" };
    try {
      return await handleRequest(request, requestDeps, requestState);
    } catch {
      return { ok: false, error: "unavailable" };
    }
  }

  async function fileResult(result: SubmitResult["payload"]): Promise<RunAnswer> {
    if (!mayReport()) return { ok: false, error: "rate_limited" };
    return reVerifyAndPersist(result, runDeps);
  }

  async function receive(event: MessageEvent) {
    // A frame that has gone has no window, nor have its last messages.
    if (!event.source) return;
    const isRelayed = event.source === iframe.contentWindow;
    if (!mayWrite(isRelayed ? 1 : PAST_RELAY)) return giveUp();
    // The browser unpacks the data when it is asked for: never what the relay hasn't checked.
    if (!isRelayed) return;
    const startedAt = performance.now();
    const { data } = event;
    if (data === FRAME_LOADED) return onLoad?.();
    if (data === FRAME_CLOSED) return giveUp();
    const message = readMessage(JSON.parse(data));
    if (!mayTakeTime(performance.now() - startedAt)) return giveUp();
    switch (message?.type) {
      case "hello":
        onHello?.();
        if (message.payload.sdkVersion !== WIRE_VERSION) {
          post({ type: "reject", payload: { reason: "update_required" } });
          return;
        }
        post({
          type: "ready",
          payload: {
            wireVersion: WIRE_VERSION,
            settings: currentSettingsSnapshot(),
            hostCapabilities: HOST_CAPABILITIES,
            player: currentPlayerSnapshot(),
          },
        });
        return;
      case "requestFullscreen":
        if (mayRequest()) await appWindow.setFullscreen(true);
        return;
      case "quit":
        return onQuit();
      case "submitResult":
        post({ type: "resultAck", id: message.id, payload: await fileResult(message.payload) });
        return;
      case "request":
        post({ type: "response", id: message.id, payload: await answerRequest(message.payload) });
    }
  }

  window.addEventListener("message", receive);
  const stopSettings = usePreferences.subscribe(() =>
    post({ type: "settings", payload: currentSettingsSnapshot() }),
  );
  const stopFullscreen = appWindow.onFullscreenChange((change) => {
    const { data: payload } = FullscreenChangedPayload.safeParse(change);
    if (payload) post({ type: "fullscreen", payload });
  });

  function giveUp() {
    destroy();
    onFlood?.();
  }

  function destroy() {
    window.removeEventListener("message", receive);
    stopSettings();
    stopFullscreen();
  }
  return { destroy };
}

/** The same setting that the app shows among its own. */
async function setHostMusic(on: boolean): Promise<boolean> {
  usePreferences.getState().set("gameMusicEnabled", on);
  return applyGameMusic({ enabled: on, volume: usePreferences.getState().gameMusicVolume });
}
