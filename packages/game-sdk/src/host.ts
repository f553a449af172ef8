import type {
  GameData,
  GameSettingsSnapshot,
  GameToHost,
  HostToGame,
  LeaderboardEntry,
  RequestPayload,
} from "@quillfield/validators/game-messages";
import type { RunTelemetry } from "@quillfield/validators/games";

/** Both are the version this SDK is written for. */
const WIRE_VERSION = 1;
const SDK_VERSION = 1;

/** The app answers everything it accepts, and drops what it can't read without a word. */
const ANSWER_LIMIT_MS = 15_000;

export interface RunReport {
  telemetry: RunTelemetry;
  score: number;
  gameData: GameData;
}

export interface Board {
  entries: LeaderboardEntry[];
  me: LeaderboardEntry | null;
  total: number;
}

export interface Host {
  readonly settings: GameSettingsSnapshot;
  /** Called after every change of `settings`. */
  onSettings(listener: () => void): void;
  /** The window has lost or regained the app's attention. */
  onPause(listener: (paused: boolean) => void): void;
  /** Files a finished run; answers null once the app has kept it, or else the reason. */
  submitRun(report: RunReport): Promise<string | null>;
  readBoard(): Promise<Board | null>;
  /** What `save` kept last, if anything; `null` when it can't be had now. */
  load(): Promise<{ data: string | null } | null>;
  /** Answers whether it was kept: at most one every two seconds is. */
  save(data: string): Promise<boolean>;
  setMusic(on: boolean): void;
  enterFullscreen(): void;
  toggleFullscreen(): void;
  quit(): void;
}

type Answer = Extract<HostToGame, { type: "response" | "resultAck" }>["payload"];
/** The message without its version, for each type by itself. */
type Outgoing<Message = GameToHost> = Message extends unknown ? Omit<Message, "v"> : never;

/** Greets the app that shows this frame; fails when the two don't speak the same version. */
export function connectHost(gameId: string): Promise<Host> {
  const answers = new Map<string, (answer: Answer) => void>();
  const settingsListeners: (() => void)[] = [];
  const pauseListeners: ((paused: boolean) => void)[] = [];
  let settings: GameSettingsSnapshot;
  // The app tells changes alone, and the frame fills its window.
  let fullscreen = innerHeight === screen.height;
  let lastId = 0;

  const post = (message: Outgoing) => parent.postMessage({ v: WIRE_VERSION, ...message }, "*");

  function ask(message: (id: string) => Outgoing): Promise<Answer> {
    const id = String(++lastId);
    return new Promise((resolve) => {
      const timer = setTimeout(() => settle({ ok: false, error: "no_answer" }), ANSWER_LIMIT_MS);
      const settle = (answer: Answer) => {
        clearTimeout(timer);
        answers.delete(id);
        resolve(answer);
      };
      answers.set(id, settle);
      post(message(id));
    });
  }

  async function request<Result>(payload: RequestPayload): Promise<Result | null> {
    const answer = await ask((id) => ({ type: "request", id, payload }));
    return answer.ok && "result" in answer ? (answer.result as Result) : null;
  }

  const host: Host = {
    get settings() {
      return settings;
    },
    onSettings: (listener) => settingsListeners.push(listener),
    onPause: (listener) => pauseListeners.push(listener),
    async submitRun(payload) {
      const answer = await ask((id) => ({ type: "submitResult", id, payload }));
      return answer.ok ? null : answer.error;
    },
    readBoard: () => request<Board>({ op: "getLeaderboard", limit: 5 }),
    load: () => request({ op: "loadData" }),
    save: async (data) => (await request({ op: "saveData", data })) !== null,
    setMusic: (on) => void request({ op: "setHostMusic", on }),
    enterFullscreen: () => post({ type: "requestFullscreen" }),
    async toggleFullscreen() {
      const answer = await request<{ fullscreen: boolean }>({
        op: "setFullscreen",
        on: !fullscreen,
      });
      fullscreen = answer?.fullscreen ?? fullscreen;
    },
    quit: () => post({ type: "quit" }),
  };

  return new Promise((resolve, reject) => {
    addEventListener("message", ({ source, data }: MessageEvent<HostToGame>) => {
      if (source !== parent || data?.v !== WIRE_VERSION) return;
      switch (data.type) {
        case "ready":
          settings = data.payload.settings;
          return resolve(host);
        case "reject":
          return reject(new Error(data.payload.reason));
        case "settings":
          settings = data.payload;
          for (const listener of settingsListeners) listener();
          return;
        case "fullscreen":
          fullscreen = data.payload.fullscreen;
          return;
        case "pause":
        case "resume":
          for (const listener of pauseListeners) listener(data.type === "pause");
          return;
        case "response":
        case "resultAck":
          answers.get(data.id)?.(data.payload);
      }
    });
    post({
      type: "hello",
      payload: {
        sdkVersion: SDK_VERSION,
        gameId,
        capabilities: {
          telemetryProfile: "keystroke.v1",
          providesScore: true,
          emitsLive: false,
          requestsFullscreen: true,
        },
      },
    });
  });
}
