import "./style.css";
import { element } from "./element";
import { loadFonts } from "./fonts";
import { connectHost, type Host } from "./host";
import { type Choice, createPanel } from "./panel";
import { boardView, type Result, resultView, whole } from "./result-view";
import { createRunRecorder, type RunRecorder } from "./run-recorder";
import { createSound, type Sound } from "./sound";
import { type Frame, openStage } from "./stage";
import { createTypedLine, type TypedLine } from "./typed-line";
import { createTypingField } from "./typing-field";

/** Numbers that outlive the run, by their names. "best" is the kit's own. */
export type Progress = Record<string, number>;

export interface RoundTools {
  recorder: RunRecorder;
  sound: Sound;
  typedLine: TypedLine;
  /** Where the round puts its elements; empty at its start. */
  overlay: HTMLElement;
  /** Kept with the player's account after each run. */
  progress: Progress;
  /** Calls back in so many seconds of play; pauses don't count. */
  after(seconds: number, act: () => void): void;
  end(result: Result): void;
}

export interface Round {
  /** A letter, digit, sign or space. */
  type(character: string): void;
  /** Backspace. */
  back(): void;
  enter?(): void;
  /** Before each frame that is drawn during the run, with the seconds since the one before. */
  tick?(delta: number): void;
}

export interface GameDefinition {
  id: string;
  title: string;
  /** The idea in a sentence or two. */
  lead: string;
  rules: string[];
  /** What the score counts, such as "light". */
  unit: string;
  /** Also draws behind the title and the result. */
  draw(frame: Frame): void;
  start(tools: RoundTools): Round;
}

/** Why the app has kept no run, as far as it tells. */
const REASONS: Record<string, string> = {
  rate_limited: "Too many were played in a short time: wait a moment before the next.",
  no_answer: "The app took too long to answer.",
  not_saved: "Check that you are signed in and that the disk has room.",
};

/** Runs a game from its title to its results, again and again, until the player leaves. */
export async function playGame(game: GameDefinition): Promise<void> {
  const canvas = element("canvas");
  const overlay = element("main");
  const panel = createPanel();
  const field = createTypingField(take);
  document.body.append(canvas, field.element, overlay, panel.element);
  await loadFonts();

  let host: Host;
  try {
    host = await connectHost(game.id);
  } catch {
    const text = "This game doesn’t fit this version of the app. Update both, then try again.";
    panel.open([element("h1", "", game.title), element("p", "", text)], []);
    return;
  }

  const sound = createSound(() => (host.settings.soundEnabled ? host.settings.volume : 0));
  const progress: Progress = {};
  /** What couldn't be read must not be written over. */
  let canSave = false;
  let round: Round | null = null;
  let recorder: RunRecorder | null = null;
  let paused = false;
  let timers: { left: number; act: () => void }[] = [];

  const stage = openStage(canvas, (frame) => {
    for (const timer of timers) timer.left -= frame.delta;
    const due = timers.filter(({ left }) => left <= 0);
    timers = timers.filter(({ left }) => left > 0);
    for (const { act } of due) act();
    round?.tick?.(frame.delta);
    game.draw(frame);
  });

  const leave: Choice = { label: () => "Leave", act: host.quit };
  const isMusicOn = () => host.settings.musicEnabled !== false;
  const settings: Choice[] = [
    {
      label: () => (isMusicOn() ? "Music: on" : "Music: off"),
      act: () => host.setMusic(!isMusicOn()),
    },
    { label: () => "Full screen", act: host.toggleFullscreen },
  ];

  function listen() {
    panel.close();
    field.element.focus();
  }

  function start() {
    listen();
    overlay.replaceChildren();
    timers = [];
    paused = false;
    stage.setRunning(true);
    const running = createRunRecorder(host.settings.keyboardLayout);
    recorder = running;
    round = game.start({
      recorder: running,
      sound,
      typedLine: createTypedLine(),
      overlay,
      progress,
      after: (left, act) => timers.push({ left, act }),
      end: (result) => finish(result, running),
    });
  }

  function setPaused(wanted: boolean) {
    if (!round || wanted === paused) return;
    paused = wanted;
    stage.setRunning(!paused);
    if (!paused) return listen();
    recorder?.pause();
    panel.open(
      [element("h2", "", "Paused"), element("p", "", "The clock waits for your next key.")],
      [
        { label: () => "Go on", act: () => setPaused(false) },
        { label: () => "Start again", act: start },
        leave,
      ],
      { settings },
    );
  }

  function finish(result: Result, { complete }: RunRecorder) {
    round = null;
    const { score } = result;
    const { best = 0 } = progress;
    progress.best = Math.max(best, score);
    const comparison = score > best ? "your best" : `your best is ${whole(best)}`;
    // Nothing is known of earlier runs while their record can't be read.
    const caption = canSave && progress.best > 0 ? `${game.unit}, ${comparison}` : game.unit;
    const status = element("p", "status", "Saving the run…");
    panel.open(
      resultView(result, caption, status),
      [{ label: () => "Play again", act: start }, leave],
      { inPlay: true },
    );
    void file(score, complete(), status);
  }

  async function file(
    score: number,
    telemetry: ReturnType<RunRecorder["complete"]>,
    status: HTMLElement,
  ) {
    const gameData = { schema: game.id, version: 1, data: { ...progress } };
    const [refusal, isKept] = await Promise.all([
      host.submitRun({ telemetry, score, gameData }),
      keepProgress(),
    ]);
    if (refusal !== null) {
      status.textContent = `This run wasn’t saved. ${REASONS[refusal] ?? ""}`;
      return;
    }
    const board = await host.readBoard();
    if (board?.me && isKept) return status.replaceWith(boardView(board));
    status.textContent = [
      "This run is saved.",
      !board?.me && "Its score joins the leaderboard once the service can be reached.",
      !isKept && "Your progress in the game couldn’t be kept.",
    ]
      .filter(Boolean)
      .join(" ");
  }

  async function keepProgress(): Promise<boolean> {
    if (!canSave) await readProgress();
    return canSave && host.save(JSON.stringify(progress));
  }

  async function readProgress() {
    const [saved, board] = await Promise.all([host.load(), host.readBoard()]);
    if (!saved || canSave) return;
    canSave = true;
    // A score made while the service was away is on the board alone.
    progress.best = Math.max(progress.best ?? 0, board?.me?.score ?? 0);
    try {
      const earlier: Progress = JSON.parse(saved.data ?? "{}");
      // Runs may have ended since the game was opened.
      for (const [name, value] of Object.entries(earlier)) {
        progress[name] = Math.max(value, progress[name] ?? value);
      }
    } catch {
      // An unreadable save only costs the old best.
    }
  }

  function take(key: string) {
    if (!round || paused) return;
    recorder?.resume();
    if (key === "Backspace") round.back();
    else if (key === "Enter") round.enter?.();
    else round.type(key);
  }

  addEventListener("keydown", (event) => {
    if (event.key === "F11") {
      event.preventDefault();
      if (!event.repeat) host.toggleFullscreen();
      return;
    }
    if (event.key === "Escape") {
      event.preventDefault();
      if (round) setPaused(!paused);
      else host.quit();
      return;
    }
    if (round && !paused) field.press(event);
  });
  addEventListener("blur", () => setPaused(true));
  host.onPause(setPaused);
  host.onSettings(panel.refresh);

  const rules = element("ol");
  rules.append(...game.rules.map((rule) => element("li", "", rule)));
  const best = element("p", "best");
  panel.open(
    [element("h1", "", game.title), element("p", "lead", game.lead), rules, best],
    [
      {
        label: () => "Play",
        act() {
          if (host.settings.fullscreenPreferred) host.enterFullscreen();
          start();
        },
      },
      leave,
    ],
    { settings },
  );

  await readProgress();
  if (canSave && progress.best) {
    best.textContent = `Your best: ${whole(progress.best)} ${game.unit}`;
  }
}
