import "@quillfield/design-system/styles.css";
import { reportSelect, reportSheetView, SelectReporterProvider } from "@quillfield/analytics";
import { usePreferences } from "@quillfield/app-state";
import { keepFocus, ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { ThrowdownRaceOverlay, useThrowdown } from "@quillfield/throwdowns";
import {
  COMMON_WORDS,
  createDesktopTypingPorts,
  createTypingStore,
  generateWords,
  TypingScreen,
  TypingStoreProvider,
} from "@quillfield/typing-ui";
import { createRoot } from "react-dom/client";
import { useAnalyticsConsent } from "../../src/renderer/analytics/use-analytics-consent";
import { wireAnalytics } from "../../src/renderer/analytics/wire-analytics";

// Opens a run of `?words=1000`, with the live keyboard for `&keyboard=true`, in a race of
// `&racers=64` or of a user who shares usage data for `&usage-data=true`, as the app would but
// without a main process behind it.
const query = new URLSearchParams(location.search);

const nothing = async () => {};
Object.assign(window, {
  api: {
    window: { isFullscreen: nothing, setFullscreen: nothing },
    app: { preferencesSet: nothing },
    throwdown: { send: nothing },
    platform: { os: "linux", osVersion: "", arch: "" },
    analytics: { ga4: nothing },
  },
});
usePreferences.setState({
  soundClick: "pop",
  showOnScreenKeyboard: query.get("keyboard") === "true",
});
/**
 * A missing parameter gives `Number(null)`, which is 0: without `racers` there is no race.
 */
const words = Number(query.get("words"));
const racers = Number(query.get("racers"));

keepFocus();
const root = createRoot(document.getElementById("root") as HTMLElement);
// The render waits for `run`, so the typing input is not on the page before the session has been
// launched.
root.render(
  <ThemeProvider>
    <TooltipProvider>{await run()}</TooltipProvider>
  </ThemeProvider>,
);

/**
 * A race goes before usage data if both are asked for. `has` looks only for the name, so
 * `usage-data=false` turns it on too.
 */
async function run() {
  if (racers > 0) return race();
  if (!query.has("usage-data")) return practice();
  useAnalyticsConsent.setState({ value: "granted" });
  wireAnalytics();
  return (
    <SelectReporterProvider report={reportSelect} reportSheetView={reportSheetView}>
      {await practice()}
    </SelectReporterProvider>
  );
}

async function practice() {
  const store = createTypingStore(createDesktopTypingPorts());
  await store.getState().launch({ mode: "word_count", wordCount: words });
  return (
    <TypingStoreProvider store={store}>
      <div className="h-dvh">
        <TypingScreen />
      </div>
    </TypingStoreProvider>
  );
}

/** A full room that moves as real ones do: everybody is heard of twice a second. */
function race() {
  const players = Array.from({ length: racers }, (_, index) => ({
    userId: `racer ${index}`,
    displayName: `Racer ${index}`,
    ready: true,
    connected: true,
    attemptsUsed: 0,
    done: false,
  }));
  useThrowdown.setState({
    phase: "race",
    status: "racing",
    activeId: "race",
    players,
    textBody: generateWords(COMMON_WORDS, words),
    startedAt: 0,
  });
  let moves = 0;
  // One racer moves at a time, every 500 / 64 = 7.8 ms in a room of 64. A round adds 4 characters,
  // so 8 a second or 96 words a minute. As `moves` is raised before the division, the last racer
  // is a step ahead: moves 1 to 63 send 0, and move 64 sends 4 for racer 63.
  setInterval(() => {
    const { userId = "" } = players[moves % racers] ?? {};
    moves += 1;
    const charIndex = 4 * Math.floor(moves / racers);
    useThrowdown.getState().applyMessage({ type: "progress", userId, charIndex, wpm: moves % 100 });
  }, 500 / racers);
  return <ThrowdownRaceOverlay />;
}
