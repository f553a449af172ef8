/*
 * Binds a typing store to the desktop app: window, sounds, preferences, saving, reviews and custom
 * texts. Preferences are read from the app's store at the moment of each call, so a changed
 * setting applies to the next sound without building new ports. A finished run goes through the
 * results sink, which tracks it and saves it with `saveRun`, then tells the host through the
 * callbacks in the options.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi, type TypingPreferences, usePreferences } from "@quillfield/app-state";
import { useEffect } from "react";
import { createDesktopSessionReviewPort } from "../review/create-desktop-session-review-port";
import { createDesktopCustomTextPort } from "../setup/create-desktop-custom-text-port";
import * as keySounds from "../sound/key-sounds";
import { builtinTextProvider } from "../texts/text-provider";
import {
  type CompetitionRun,
  createResultsSink,
  type RunClaim,
  type SavedRun,
} from "./results-sink";
import { saveRun } from "./save-run";
import { createTypingFullscreen } from "./typing-fullscreen";
import type { CompletedSession, TypingPorts } from "./typing-ports";
import { TYPING_UI_PREF_KEYS, type TypingUiPrefs } from "./typing-ui-prefs";

export interface DesktopTypingOptions {
  /** Says what a finished run counts for in its host; null for nothing. */
  claim?: (run: Omit<SavedRun, "saved">) => RunClaim | null;
  /** Called once for every finished run, when its save has settled. */
  onSaved?: (run: SavedRun) => void;
  /** Submits the score of a competition run. */
  onCompetitionRun?: (run: CompetitionRun) => void;
  /**
   * Both players can be replaced by the host; `prepare` still goes to the `keySounds` module.
   */
  playClick?: typeof keySounds.playClick;
  playError?: typeof keySounds.playError;
}

/** One queue for all typing surfaces: they share the window. */
const fullscreen = createTypingFullscreen({
  // The API is looked up inside the functions, so loading this module doesn't need it to exist
  // yet.
  isFullscreen: () => getApi().window.isFullscreen(),
  setFullscreen: (on) => getApi().window.setFullscreen(on),
});
export const enterTypingFullscreen = fullscreen.enter;
export const restoreWindowAfterTyping = fullscreen.exit;

/** Hands the window back when a typing overlay hides or goes away. */
export function useHandBackWindowWhenHidden(visible: boolean): void {
  // The cleanup runs when `visible` turns false and also on unmount, so both ways of closing end
  // here. While hidden, no cleanup is registered and nothing is handed back.
  useEffect(() => {
    if (visible) return () => void restoreWindowAfterTyping();
  }, [visible]);
}

/**
 * Builds a new object on each call, so two results are never identical even when no value has
 * changed.
 */
export function pickPrefs(): TypingUiPrefs {
  const preferences = usePreferences.getState();
  return Object.fromEntries(
    TYPING_UI_PREF_KEYS.map((key) => [key, preferences[key]]),
  ) as unknown as TypingUiPrefs;
}

/** What a typing store needs to run in the desktop app. */
export function createDesktopTypingPorts({
  onSaved,
  onCompetitionRun,
  playClick = keySounds.playClick,
  playError = keySounds.playError,
  claim,
}: DesktopTypingOptions = {}): TypingPorts {
  return {
    textProvider: builtinTextProvider,
    clock: { now: () => performance.now() },
    sound: {
      prepare() {
        const { soundClick, soundError, soundVolume } = usePreferences.getState();
        // Opens the output when either sound is on; with both off, audio is left alone.
        if (soundClick !== "off" || soundError) keySounds.prepareSound(soundVolume);
      },
      click() {
        const { soundClick, soundVolume } = usePreferences.getState();
        // Unlike the error sound, the click isn't filtered here: "off" is passed on to the player
        // as a value.
        playClick(soundClick, soundVolume);
      },
      error() {
        const { soundError, soundVolume } = usePreferences.getState();
        if (soundError) playError(soundVolume);
      },
    },
    fullscreen,
    preferences: {
      get: pickPrefs,
      // Not narrowed to the picked keys: the listener also runs when some other preference
      // changes.
      subscribe: (listener) => usePreferences.subscribe(() => listener(pickPrefs())),
      set: (key, value) =>
        usePreferences.getState().set(key, value as TypingPreferences[typeof key]),
    },
    resultsSink: createResultsSink({
      save: saveRun,
      onCompleted: trackCompleted,
      claim,
      onSaved,
      onCompetitionRun,
    }),
    sessionReview: createDesktopSessionReviewPort(),
    customTexts: createDesktopCustomTextPort(),
  };
}

function trackCompleted({ record, modeVariant }: CompletedSession): void {
  // The record holds seconds, the event whole milliseconds: 27.43 s is sent as 27430.
  analytics.track(AnalyticsEvent.TypingSessionCompleted, {
    mode: record.mode,
    modeVariant,
    durationMs: Math.round(record.duration_seconds * 1000),
    wpm: record.wpm_net,
    accuracy: record.accuracy,
  });
}
