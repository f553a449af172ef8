/*
 * Types a whole run by itself and then draws its results. The store reads a made-up clock that
 * moves only with each simulated key, so the run takes minutes on paper but hardly any real time.
 * The run must be over before the drawing starts.
 */
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { createRoot } from "react-dom/client";
import "@quillfield/design-system/styles.css";
import { ResultsView } from "../results/results-view";
import { createTypingStore } from "../store/create-typing-store";
import { TypingStoreProvider } from "../store/typing-store-context";
import { createGalleryPorts } from "./gallery-ports";

/** `?config={"mode":"quote"}` types a run as asked, in no time, and shows its results. */
const config = JSON.parse(new URLSearchParams(location.search).get("config") ?? "{}");

let nowMs = 0;
/**
 * The clock and the silent sounds follow the spread, so they replace those of the gallery's ports.
 */
const store = createTypingStore({
  ...createGalleryPorts({ showOnScreenKeyboard: false }),
  clock: { now: () => nowMs },
  sound: { click: () => {}, error: () => {} },
});
await store.getState().launch({ mode: "paragraph", ...config });

/**
 * Moves the clock before the key is handled, so that the key counts at its new time. The base is
 * 85 to 145 ms, multiplied by the effort and by a slow wave between 0.75 and 1.25. All of it
 * derives from the clock, without randomness.
 */
const press = (key: string, effort = 1) => {
  nowMs += (85 + 60 * Math.abs(Math.sin(nowMs))) * effort * (1 + 0.25 * Math.sin(nowMs / 7000));
  store.getState().handleKey(key);
};
for (let count = 1; ["armed", "running"].includes(store.getState().phase); count++) {
  const { text, snapshot } = store.getState();
  const expected = text?.charAt(snapshot?.caret ?? 0) ?? "";
  // Every 29th turn first presses an extra "e" and takes it back, except on each 145th, where it
  // is left standing.
  if (count % 29 === 0) {
    press("e");
    if (count % 5 !== 0) press("Backspace", 1.5);
  }
  press(expected === "\n" ? "Enter" : expected, /[pqxzbv,.;A-Z]/.test(expected) ? 1.9 : 1);
}

const root = document.getElementById("root");
if (root) {
  createRoot(root).render(
    <ThemeProvider>
      <TooltipProvider>
        <TypingStoreProvider store={store}>
          <div className="flex h-dvh flex-col">
            <ResultsView />
          </div>
        </TypingStoreProvider>
      </TooltipProvider>
    </ThemeProvider>,
  );
}
