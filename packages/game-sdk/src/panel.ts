import { element } from "./element";

export interface Choice {
  /** Asked again at each `refresh`. */
  label: () => string;
  act: () => void;
}

/** A player still typing when a panel opens must not choose from it. */
const DEAF_MS = 700;

/** What stands over the game while nobody plays: title, pause, result. */
export function createPanel() {
  const panel = element("section", "panel");
  panel.hidden = true;
  let choices: { button: HTMLButtonElement; label: () => string }[] = [];

  panel.addEventListener("keydown", (event) => {
    const step = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }[event.key];
    if (!step) return;
    event.preventDefault();
    const buttons = choices.map(({ button }) => button);
    const next = buttons.indexOf(document.activeElement as HTMLButtonElement) + step;
    buttons.at(next % buttons.length)?.focus();
  });

  function focus() {
    if (!panel.hidden && !panel.contains(document.activeElement)) choices[0]?.button.focus();
  }
  // The app gives the frame its focus at a moment of its own, and takes the button's with it.
  addEventListener("focus", focus);
  addEventListener("keydown", (event) => {
    if (panel.hidden || panel.contains(document.activeElement)) return;
    event.preventDefault();
    focus();
    if (event.key === "Enter") choices[0]?.button.click();
  });

  function refresh() {
    for (const { button, label } of choices) button.textContent = label();
  }

  return {
    element: panel,
    refresh,
    /** The first choice is the one that Enter takes; the settings stand below them. */
    open(
      content: Node[],
      offered: Choice[],
      { settings = [], inPlay = false }: { settings?: Choice[]; inPlay?: boolean } = {},
    ) {
      const openedAt = performance.now();
      choices = [...offered, ...settings].map(({ label, act }) => {
        const button = element("button");
        button.addEventListener("click", () => {
          // With keys still coming from the run.
          if (!inPlay || performance.now() - openedAt > DEAF_MS) act();
        });
        return { button, label };
      });
      refresh();
      const buttons = choices.map(({ button }) => button);
      const row = element("nav", "choices");
      row.append(...buttons.slice(0, offered.length));
      const settingsRow = element("nav", "settings");
      settingsRow.append(...buttons.slice(offered.length));
      panel.replaceChildren(...content, row, settingsRow);
      panel.hidden = false;
      choices[0]?.button.focus();
    },
    close() {
      panel.hidden = true;
    },
  };
}
