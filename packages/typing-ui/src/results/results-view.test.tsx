// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import type { LaunchOptions } from "../store/typing-state";
import { TypingStoreProvider } from "../store/typing-store-context";
import { createHost } from "../testing/typing-host";
import type { ModeConfig } from "../texts/mode-config";
import { ResultsView } from "./results-view";

afterEach(cleanup);

/**
 * Takes a store through a whole run by typing both letters of "ab". Rendering is left to the
 * caller, through show or by hand, so that a test can change the result or let time pass before
 * the view mounts.
 */
async function finishRun(preset: Partial<ModeConfig>, options: LaunchOptions = {}) {
  const { store } = createHost({ text: "ab" });
  await store.getState().launch(preset, options);
  for (const key of "ab") store.getState().handleKey(key);
  const show = () =>
    render(
      <TypingStoreProvider store={store}>
        <ResultsView />
      </TypingStoreProvider>,
    );
  return { store, show };
}

const NEXT = "Next test";
const REPEAT = "Repeat";
const CHANGE = "Change mode";

// Each case gives the mode, the lock and the buttons expected, in their order on screen. The
// download closes every list, whatever the mode.
test.each([
  ["quote", false, [NEXT, REPEAT, CHANGE]],
  ["quote", true, [NEXT, REPEAT]],
  ["challenge", true, []],
  ["drill", true, [REPEAT]],
  ["drill", false, [REPEAT, CHANGE]],
] as const)("a %s run (locked %s) offers %j", async (mode, locked, offered) => {
  const { show } = await finishRun({ mode }, { locked });
  show();
  const buttons = screen.getAllByRole("button").map((button) => button.textContent);
  expect(buttons).toEqual([...offered, "Download PDF"]);
  // The hint has to come and go with the button, or it would promise a key that does nothing.
  expect(Boolean(screen.queryByText("Enter for the next test"))).toBe(buttons.includes(NEXT));
});

test("Enter starts the next test, but neither the Enter that ended the run nor a button's", async () => {
  const { store, show } = await finishRun({ mode: "quote" });
  // An event takes its time stamp when it is constructed. Built before the wait and dispatched
  // after the view has mounted, this one is older than the view, like the key press that ended the
  // run.
  const lastKey = new KeyboardEvent("keydown", { key: "Enter", bubbles: true });
  await new Promise((resolve) => setTimeout(resolve, 5));
  show();
  document.body.dispatchEvent(lastKey);
  fireEvent.keyDown(screen.getByText(REPEAT), { key: "Enter" });
  fireEvent.keyDown(document.body, { key: "Enter", shiftKey: true });
  expect(store.getState().phase).toBe("complete");
  // Restarting is asynchronous: the awaited act lets it settle before the phase is read.
  await act(async () => {
    fireEvent.keyDown(document.body, { key: "Enter" });
  });
  expect(store.getState().phase).toBe("armed");
});

// Unaided, 29.6 rounds to 30 and 94.96 to 95.0. Against targets of 30 and 95, which the run
// missed, they must read 29 and 94.9%; against 29 and 94, which it passed, they round as usual.
test.each([
  [30, 95, "29", "94.9%"],
  [29, 94, "30", "95.0%"],
  [undefined, null, "30", "95.0%"],
])("29.6 WPM at 94.96%% read, towards %s and %s, as %s and %s", async (wpm, accuracy, ...read) => {
  const { store } = await finishRun({ mode: "drill" });
  const { result } = store.getState();
  store.setState({ result: result && { ...result, wpm_net: 29.6, accuracy: 94.96 } });
  render(
    <TypingStoreProvider store={store}>
      <ResultsView target={{ wpm, accuracy }} />
    </TypingStoreProvider>,
  );
  // The two headline figures come first in the markup, before the smaller tiles.
  const figures = screen.getAllByRole("definition").slice(0, 2);
  expect(figures.map(({ textContent }) => textContent)).toEqual(read);
});

test("the keyboard scrolls the results, but a space typed on past the end doesn't", async () => {
  const { show } = await finishRun({ mode: "quote" });
  show();
  const focused = document.activeElement ?? document.body;
  expect(focused.contains(screen.getByText("accuracy"))).toBe(true);
  expect(focused).not.toBe(document.body);
  // fireEvent returns false once a handler has prevented the default, here the scrolling.
  expect(fireEvent.keyDown(focused, { key: " " })).toBe(false);
  expect(fireEvent.keyDown(focused, { key: "PageDown" })).toBe(true);
});
