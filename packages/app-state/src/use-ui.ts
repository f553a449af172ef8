/*
 * One zustand store decides what is on show: the active screen, the settings and typing overlays,
 * and whether the sidebar is collapsed. openReplay and openHelpDoc write the screen and the id it
 * needs in a single set, so no subscriber sees the one without the other. The overlays have flags
 * of their own, and opening or closing them leaves activeScreen alone. The sidebar's state is also
 * kept in localStorage, read while the store is created and written at each toggle; the rest
 * starts from the defaults below.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { create } from "zustand";
import type { TypingPreset } from "./typing-preset";

export type ScreenId =
  | "dashboard"
  | "replays"
  | "replay-viewer"
  | "games"
  | "library"
  | "academy"
  | "roadmap"
  | "roadmap-history"
  | "competitions"
  | "throwdowns"
  | "badges"
  | "leaderboard"
  | "help"
  | "help-doc";

export type SettingsSectionId =
  | "accounts"
  | "preferences"
  | "theme"
  | "typing"
  | "caret"
  | "sound"
  | "notifications"
  | "developer";

export const SIDEBAR_STORAGE_KEY = "qf.ui.sidebarCollapsed";

export interface UiState {
  settingsOpen: boolean;
  settingsSection: SettingsSectionId;
  typingOpen: boolean;
  typingPreset: TypingPreset | null;
  /** The sheet starts the run at once instead of showing its setup. */
  typingAutoStart: boolean;
  /** The run's settings can't be changed. */
  typingLocked: boolean;
  activeScreen: ScreenId;
  replayViewerSessionId: string | null;
  replayCompareSessionId: string | null;
  helpDocSlug: string | null;
  /**
   * No navigation action resets this, so the offset outlasts opening a document and coming back.
   */
  helpScrollTop: number;
  sidebarCollapsed: boolean;

  /** Opens the settings on a section, or on the one last shown. */
  openSettings(section?: SettingsSectionId): void;
  closeSettings(): void;
  setSettingsSection(section: SettingsSectionId): void;
  openTyping(preset?: TypingPreset, options?: { autoStart?: boolean; locked?: boolean }): void;
  closeTyping(): void;
  /** Shows a screen. For a replay or a help document, use `openReplay` or `openHelpDoc`. */
  setActiveScreen(screen: ScreenId): void;
  openReplay(sessionId: string): void;
  setCompareSession(sessionId: string | null): void;
  openHelpDoc(slug: string): void;
  closeHelpDoc(): void;
  setHelpScrollTop(offset: number): void;
  toggleSidebar(): void;
}

/** All navigation: screens call its actions, the shell and the overlays follow it. */
export const useUi = create<UiState>()((set, get) => ({
  settingsOpen: false,
  settingsSection: "accounts",
  typingOpen: false,
  typingPreset: null,
  typingAutoStart: false,
  typingLocked: false,
  activeScreen: "dashboard",
  replayViewerSessionId: null,
  replayCompareSessionId: null,
  helpDocSlug: null,
  helpScrollTop: 0,
  sidebarCollapsed: readSidebarCollapsed(),

  // The default is read at call time, and closeSettings leaves the section alone: after closing on
  // "sound", a call without an argument opens "sound" again.
  openSettings(section = get().settingsSection) {
    analytics.track(AnalyticsEvent.SettingsOpened, { section });
    set({ settingsOpen: true, settingsSection: section });
  },
  closeSettings: () => set({ settingsOpen: false }),
  setSettingsSection: (settingsSection) => set({ settingsSection }),
  openTyping: (preset, { autoStart = false, locked = false } = {}) =>
    set({
      typingOpen: true,
      typingPreset: preset ?? null,
      typingAutoStart: autoStart,
      typingLocked: locked,
    }),
  closeTyping: () =>
    set({ typingOpen: false, typingPreset: null, typingAutoStart: false, typingLocked: false }),
  // Dropping the ids here keeps a later screen from finding an old session or slug. It also means
  // that "replay-viewer" passed to this action arrives with a null session.
  setActiveScreen: (activeScreen) =>
    set({
      activeScreen,
      replayViewerSessionId: null,
      replayCompareSessionId: null,
      helpDocSlug: null,
    }),
  openReplay: (sessionId) =>
    set({
      activeScreen: "replay-viewer",
      replayViewerSessionId: sessionId,
      replayCompareSessionId: null,
    }),
  setCompareSession: (replayCompareSessionId) => set({ replayCompareSessionId }),
  openHelpDoc: (slug) => set({ activeScreen: "help-doc", helpDocSlug: slug }),
  closeHelpDoc: () => set({ activeScreen: "help", helpDocSlug: null }),
  setHelpScrollTop: (helpScrollTop) => set({ helpScrollTop }),
  // The state changes before the write, so the sidebar still moves when storage throws.
  toggleSidebar() {
    const sidebarCollapsed = !get().sidebarCollapsed;
    set({ sidebarCollapsed });
    try {
      localStorage.setItem(SIDEBAR_STORAGE_KEY, String(sidebarCollapsed));
    } catch {
      // It then holds until the window closes.
    }
  },
}));

/**
 * A function declaration, since the store above calls it while this module is still loading. A
 * missing key gives null, which is not "true", so the sidebar starts expanded.
 */
function readSidebarCollapsed(): boolean {
  try {
    return localStorage.getItem(SIDEBAR_STORAGE_KEY) === "true";
  } catch {
    return false;
  }
}
