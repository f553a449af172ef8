// @vitest-environment jsdom
import { act, cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Dialog, DialogContent, DialogTitle } from "../overlays/dialog";
import { keepFocus } from "./keep-focus";

let stop: () => void;
beforeEach(() => {
  stop = keepFocus();
});
// Stops the watching before the cleanup, so that removing the rendered elements doesn't set off
// another return of the focus.
afterEach(() => {
  stop();
  cleanup();
});

const named = (name: string) => screen.getByRole("button", { name });
/**
 * Waits, because keepFocus gives the focus back from a timer and not at the moment of the change.
 */
const isFocused = (element: Element) => waitFor(() => expect(document.activeElement).toBe(element));

/**
 * A list whose rows can be deleted, at once or after a question in a dialog. In the second case
 * the button pressed last is in the dialog and not in the row that goes.
 */
function Texts({ asks }: { asks: boolean }) {
  const [texts, setTexts] = useState(["one", "two", "three"]);
  const [asked, setAsked] = useState<string | null>(null);
  const remove = (text: string) => setTexts(texts.filter((other) => other !== text));
  return (
    <section>
      <h2>Texts</h2>
      <ul>
        {texts.map((text) => (
          <li key={text}>
            <button type="button">Open {text}</button>
            <button type="button" onClick={() => (asks ? setAsked(text) : remove(text))}>
              Delete {text}
            </button>
          </li>
        ))}
      </ul>
      <Dialog open={asked !== null} onOpenChange={() => setAsked(null)}>
        <DialogContent showCloseButton={false}>
          <DialogTitle>Delete?</DialogTitle>
          <button
            type="button"
            onClick={() => {
              remove(asked ?? "");
              setAsked(null);
            }}
          >
            Yes
          </button>
        </DialogContent>
      </Dialog>
    </section>
  );
}

test.each([false, true])(
  "a deleted row leaves the focus to its neighbour (asked first: %s)",
  async (asks) => {
    render(
      <>
        <button type="button">Settings</button>
        <Texts asks={asks} />
      </>,
    );
    const remove = async (text: string) => {
      await userEvent.click(named(`Delete ${text}`));
      if (asks) await userEvent.click(await screen.findByRole("button", { name: "Yes" }));
    };
    // Deleted at once, "two" leaves index 1 to "three", whose second control is again its delete
    // button. After "three" nothing is left at that index, so the last row, "one", takes over.
    // After "one" the list is empty and the search climbs to the section's heading.
    await remove("two");
    await isFocused(await screen.findByRole("button", { name: "Delete three" }));
    await remove("three");
    await isFocused(await screen.findByRole("button", { name: "Delete one" }));
    await remove("one");
    await isFocused(screen.getByRole("heading", { name: "Texts" }));
  },
);

/**
 * The key changes with the step, so React replaces the whole view, and the pressed button goes
 * with it.
 */
function Steps({ takesFocus }: { takesFocus: boolean }) {
  const [step, setStep] = useState(1);
  return (
    <main>
      <div key={step}>
        <p>Step</p>
        <h2>Step {step}</h2>
        {/* biome-ignore lint/a11y/noAutofocus: what the step begins with. */}
        {takesFocus && <input aria-label="Text" autoFocus />}
        <button type="button" onClick={() => setStep(step + 1)}>
          Next
        </button>
      </div>
    </main>
  );
}

test("a new view has the focus on its heading, or on the control that takes it", async () => {
  const { unmount } = render(<Steps takesFocus={false} />);
  await userEvent.click(named("Next"));
  await isFocused(screen.getByRole("heading", { name: "Step 2" }));
  // The first rendering has to go, or two buttons named "Next" would match below.
  unmount();
  render(<Steps takesFocus />);
  await userEvent.click(named("Next"));
  // The input has the focus from the start, so waiting for that would succeed at once. The 20
  // milliseconds leave time for the timer in keepFocus, which must not move the focus on to the
  // heading.
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(document.activeElement).toBe(screen.getByRole("textbox", { name: "Text" }));
});
