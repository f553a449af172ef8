import { element } from "./element";

export interface TypedLine {
  /** `emphasis` says which letters stand out. */
  show(text: string, emphasis?: (index: number) => boolean): void;
  /** Marks the letter at the caret as typed and moves on. */
  advance(correct: boolean): void;
  /** Takes the letter before the caret back. */
  back(): void;
  /** Hides the next letters until they are typed. */
  hide(count: number): void;
  clear(): void;
  readonly element: HTMLElement;
}

/** A line of text to type, whose letters show how they went. */
export function createTypedLine(): TypedLine {
  const line = element("div", "typed-line");
  const letters = element("p");
  line.append(letters);
  let caret = 0;

  function place() {
    const current = letters.children[caret] as HTMLElement | undefined;
    current?.classList.add("next");
    // Read by a line that scrolls; the others stand still.
    letters.style.setProperty("--caret", String(caret));
  }

  return {
    element: line,
    show(text, emphasis) {
      caret = 0;
      letters.replaceChildren(
        ...[...text].map((letter, index) =>
          element("span", emphasis?.(index) ? "strong" : "", letter),
        ),
      );
      place();
    },
    advance(correct) {
      const letter = letters.children[caret];
      letter?.classList.remove("next", "hidden");
      letter?.classList.add(correct ? "right" : "wrong");
      caret += 1;
      place();
    },
    back() {
      letters.children[caret]?.classList.remove("next");
      caret -= 1;
      letters.children[caret]?.classList.remove("right", "wrong");
      place();
    },
    hide(count) {
      for (let index = caret; index < caret + count; index++) {
        letters.children[index]?.classList.add("hidden");
      }
    },
    clear: () => letters.replaceChildren(),
  };
}
