import { element } from "./element";
import type { Board } from "./host";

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

export const whole = (value: number) => Math.round(value).toLocaleString("en");

/** A run's result; `comparison` stands under the score, `status` tells what became of the run. */
export function resultView(result: Result, comparison: string, status: HTMLElement): Node[] {
  const { score, headline, figures, insight } = result;
  const total = element("p", "score", whole(score));
  total.append(element("small", "", comparison));
  const list = element("dl");
  for (const { label, value } of figures) {
    const figure = element("div");
    figure.append(element("dt", "", label), element("dd", "", value));
    list.append(figure);
  }
  const lines = [element("h2", "", headline), total, list];
  return insight ? [...lines, element("p", "", insight), status] : [...lines, status];
}

export function boardView({ entries, me, total }: Board): HTMLElement {
  const table = element("table");
  const players = total === 1 ? "1 player" : `${whole(total)} players`;
  table.createCaption().textContent = `Leaderboard, ${players}`;
  const isListed = entries.some(({ isViewer }) => isViewer);
  for (const { rank, displayName, score, isViewer } of me && !isListed
    ? [...entries, me]
    : entries) {
    const row = table.insertRow();
    row.className = isViewer ? "mine" : "";
    for (const text of [whole(rank), displayName, whole(score)]) {
      row.insertCell().textContent = text;
    }
  }
  return table;
}
