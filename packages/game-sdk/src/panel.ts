import { element } from "./element";

export interface Choice {
  label: string;
  act: () => void;
}

/** A player still typing when a panel opens must not choose from it. */
const DEAF_MS = 600;

export interface Panel {
  /** The first choice is the one that Enter takes. */
  open(content: Node[], choices: Choice[]): void;
  close(): void;
  readonly element: HTMLElement;
}

/** What stands over the game while nobody plays: title, pause, result. */
export function createPanel(): Panel {
  const panel = element("section", "panel");
  panel.hidden = true;
  let openedAt = 0;

  panel.addEventListener("keydown", (event) => {
    const step = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }[event.key];
    if (!step) return;
    event.preventDefault();
    const buttons = [...panel.querySelectorAll("button")];
    const next = buttons.indexOf(document.activeElement as HTMLButtonElement) + step;
    buttons.at(next % buttons.length)?.focus();
  });

  return {
    element: panel,
    open(content, choices) {
      openedAt = performance.now();
      const buttons = choices.map(({ label, act }) => {
        const button = element("button", "", label);
        button.addEventListener("click", () => {
          if (performance.now() - openedAt > DEAF_MS) act();
        });
        return button;
      });
      const row = element("nav");
      row.append(...buttons);
      panel.replaceChildren(...content, row);
      panel.hidden = false;
      buttons[0]?.focus();
    },
    close() {
      panel.hidden = true;
    },
  };
}
