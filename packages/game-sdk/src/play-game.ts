import "./style.css";
import { element } from "./element";
import { loadFonts } from "./fonts";
import { type Board, connectHost, type Host } from "./host";
import { type Choice, createPanel } from "./panel";
import { createRunRecorder, type RunRecorder } from "./run-recorder";
import { createSound, type Sound } from "./sound";
import { type Frame, openStage } from "./stage";
import { createTypedLine, type TypedLine } from "./typed-line";

/** A number that outlives the run, by its name: a best, a count. */
export type Progress = Record<string, number>;

export interface Figure {
  label: string;
  value: string;
}

export interface Result {
  score: number;
  /** What ended the run, in a few words. */
  headline: string;
  figures: Figure[];
  /** What the run says about the player's typing, or nothing. */
  insight: string;
}

export interface RoundTools {
  recorder: RunRecorder;
  sound: Sound;
  /** Where the round puts its own elements; emptied when the next one starts. */
  overlay: HTMLElement;
  typedLine: TypedLine;
  /** Kept with the player's account after each run. */
  progress: Progress;
  /** Calls back in so many seconds of play; pauses don't count. */
  after(seconds: number, act: () => void): void;
  end(result: Result): void;
}

export interface Round {
  /** A letter, digit, sign or space. */
  type(character: string): void;
  enter?(): void;
}

export interface GameDefinition {
  id: string;
  title: string;
  /** The idea in one sentence. */
  lead: string;
  rules: string[];
  /** What the score counts, such as "light". */
  unit: string;
  /** Also draws behind the title and the result. */
  draw(frame: Frame): void;
  start(tools: RoundTools): Round;
}

const whole = (value: number) => Math.round(value).toLocaleString("en");

const paragraph = (text: string, className = "") => element("p", className, text);

function boardTable({ entries, me, total }: Board): HTMLElement {
  const rows = me && !entries.some(({ isViewer }) => isViewer) ? [...entries, me] : entries;
  const table = element("table");
  table.createCaption().textContent =
    total === 1 ? "Leaderboard, 1 player" : `Leaderboard, ${total} players`;
  for (const { rank, displayName, score, isViewer } of rows) {
    const row = table.insertRow();
    if (isViewer) row.className = "mine";
    for (const text of [String(rank), displayName, whole(score)])
      row.insertCell().textContent = text;
  }
  return table;
}

/** Runs a game from its title to its results, again and again, until the player leaves. */
export async function playGame(game: GameDefinition): Promise<void> {
  const canvas = element("canvas");
  const overlay = element("main");
  const panel = createPanel();
  document.body.append(canvas, overlay, panel.element);
  await loadFonts();

  let host: Host;
  try {
    host = await connectHost(game.id);
  } catch {
    panel.open(
      [
        element("h1", "", game.title),
        paragraph("This game and the app don't fit together. Update both, then try again."),
      ],
      [],
    );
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
    game.draw(frame);
  });

  const musicChoice = (reopen: () => void): Choice => ({
    label: host.settings.musicEnabled === false ? "Music: off" : "Music: on",
    act: () => {
      host.setMusic(host.settings.musicEnabled === false);
      reopenMenu = reopen;
    },
  });
  /** Draws the open menu again once the app has told what changed. */
  let reopenMenu: (() => void) | null = null;
  host.onSettings(() => {
    reopenMenu?.();
    reopenMenu = null;
  });
  const commonChoices = (reopen: () => void): Choice[] => [
    musicChoice(reopen),
    { label: "Full screen", act: host.toggleFullscreen },
    { label: "Leave", act: host.quit },
  ];

  function showTitle() {
    const rules = element("ol");
    rules.append(...game.rules.map((rule) => element("li", "", rule)));
    const best = progress.best
      ? [paragraph(`Your best: ${whole(progress.best)} ${game.unit}`, "best")]
      : [];
    panel.open(
      [element("h1", "", game.title), paragraph(game.lead, "lead"), rules, ...best],
      [{ label: "Play", act: start }, ...commonChoices(showTitle)],
    );
  }

  function start() {
    panel.close();
    overlay.replaceChildren();
    timers = [];
    paused = false;
    stage.setRunning(true);
    const running = createRunRecorder(host.settings.keyboardLayout);
    recorder = running;
    round = game.start({
      recorder: running,
      sound,
      overlay,
      typedLine: createTypedLine(),
      progress,
      after: (left, act) => timers.push({ left, act }),
      end: (result) => finish(result, running),
    });
  }

  function setPaused(wanted: boolean) {
    if (!round || wanted === paused) return;
    paused = wanted;
    stage.setRunning(!paused);
    if (!paused) return panel.close();
    recorder?.pause();
    const showPause = () =>
      panel.open(
        [element("h2", "", "Paused"), paragraph("The clock waits for your next key.")],
        [
          { label: "Go on", act: () => setPaused(false) },
          { label: "Start again", act: start },
          ...commonChoices(showPause),
        ],
      );
    showPause();
  }

  function finish(result: Result, { complete }: RunRecorder) {
    round = null;
    overlay.replaceChildren();
    const { score, headline, figures, insight } = result;
    const isBest = score > (progress.best ?? 0);
    if (isBest) progress.best = score;

    const status = paragraph("Saving the run…", "status");
    const list = element("dl");
    for (const { label, value } of figures) {
      const figure = element("div");
      figure.append(element("dt", "", label), element("dd", "", value));
      list.append(figure);
    }
    const total = element("p", "score", whole(score));
    total.append(
      element(
        "small",
        "",
        isBest ? `${game.unit}, your best` : `${game.unit}, best ${whole(progress.best ?? 0)}`,
      ),
    );
    panel.open(
      [
        element("h2", "", headline),
        total,
        list,
        ...(insight ? [paragraph(insight, "insight")] : []),
        status,
      ],
      [
        { label: "Play again", act: start },
        { label: "Leave", act: host.quit },
      ],
    );
    void file(result, complete(), status);
  }

  async function file(
    { score }: Result,
    telemetry: ReturnType<RunRecorder["complete"]>,
    status: HTMLElement,
  ) {
    if (canSave) host.save(JSON.stringify(progress));
    const gameData = { schema: game.id, version: 1, data: { ...progress } };
    if (!(await host.submitRun({ telemetry, score, gameData }))) {
      status.textContent = "The run couldn't be saved. You may be offline or signed out.";
      return;
    }
    const board = await host.readBoard();
    if (board?.me) status.replaceWith(boardTable(board));
    else status.textContent = "Saved.";
  }

  addEventListener("keydown", (event) => {
    if (event.key === "Escape") {
      event.preventDefault();
      if (round) setPaused(!paused);
      else host.quit();
      return;
    }
    if (!round || paused || event.ctrlKey || event.metaKey || event.repeat) return;
    if (event.key === "Enter") round.enter?.();
    else if (event.key.length === 1) {
      recorder?.resume();
      round.type(event.key);
    } else return;
    event.preventDefault();
  });
  addEventListener("blur", () => setPaused(true));
  host.onPause(setPaused);

  showTitle();
  const saved = await host.load();
  if (!saved) return;
  try {
    Object.assign(progress, JSON.parse(saved.data ?? "{}"));
  } catch {
    // An unreadable save only costs the old best.
  }
  canSave = true;
  if (!recorder) showTitle();
}
