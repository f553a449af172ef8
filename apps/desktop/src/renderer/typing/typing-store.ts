import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { type UiState, useUi } from "@quillfield/app-state";
import {
  createDesktopTypingPorts,
  createTypingStore,
  DEFAULT_MODE_CONFIG,
  isSetupMode,
  SETUP_MODES,
} from "@quillfield/typing-ui";

/** The typing sheet's runs. It lives as long as the window, whether the sheet is open or not. */
export const typingStore = createTypingStore(
  createDesktopTypingPorts({
    onCompetitionRun: async (run) =>
      (await import("@quillfield/leaderboard-ui")).submitCompetitionRun(run),
  }),
);

typingStore.subscribe(({ phase, config, configure }, before) => {
  if (before.phase === "armed" && phase === "running") {
    analytics.track(AnalyticsEvent.TypingSessionStarted, { mode: config.mode });
  }
  // After a competition run the setup would start that competition again. A launch, too, begins
  // in this phase, and keeps what it was given.
  if (phase === "setup" && before.phase !== "setup" && !isSetupMode(config.mode)) {
    configure({ mode: SETUP_MODES[0], challengeId: undefined });
  }
});

type OpenRequest = Pick<
  UiState,
  "typingOpen" | "typingPreset" | "typingAutoStart" | "typingLocked"
>;

function followRequest(request: OpenRequest, before: Partial<OpenRequest>): void {
  const { typingOpen, typingPreset, typingAutoStart, typingLocked } = request;
  if (!typingOpen || (before.typingOpen && before.typingPreset === typingPreset)) return;
  const { launch, configure } = typingStore.getState();
  if (typingAutoStart) void launch(typingPreset ?? {}, { locked: typingLocked });
  else if (typingPreset) configure(typingPreset);
}

// Here rather than in the sheet's effects, which can run twice for one opening.
useUi.subscribe(followRequest);
followRequest(useUi.getState(), {});

/** Gives up the run in progress and shows the shell again. */
export function closeTypingSheet(): void {
  typingStore.getState().backToSetup();
  useUi.getState().closeTyping();
}

/** For whoever signs in next: what was typed last may have been the user's own text. */
export function forgetTyping(): void {
  closeTypingSheet();
  const { keyboardLayout: _, ...config } = DEFAULT_MODE_CONFIG;
  typingStore.getState().configure(config);
}
