/*
 * Keeps the chosen theme and colour mode in React state, mirrors them onto the root element's data
 * attributes and hands them to components through a context. On mount the stored values replace
 * the defaults where they are valid, without being written back. After that, a choice through the
 * context changes the state first and then the storage. The mode "system" is resolved from a media
 * query on each render, so the page follows the operating system without a new choice.
 */
import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { useMediaQuery } from "../use-media-query";
import { type ColorMode, isColorMode, type ResolvedColorMode } from "./color-mode";
import { isThemeId, type ThemeId } from "./themes";

export const THEME_STORAGE_KEY = "qf.ui.theme";
export const MODE_STORAGE_KEY = "qf.ui.mode";

/**
 * `get` may answer at once or with a promise; the provider applies immediate answers before the
 * first paint.
 */
export interface ThemeStorage {
  get: (key: string) => string | null | Promise<string | null>;
  set: (key: string, value: string) => unknown;
  /** As `set`, for what was chosen elsewhere; `set` takes that too where this is left out. */
  keep?: (key: string, value: string) => unknown;
}

interface ThemeContextValue {
  theme: ThemeId;
  mode: ColorMode;
  resolvedMode: ResolvedColorMode;
  setTheme: (theme: ThemeId) => void;
  setMode: (mode: ColorMode) => void;
  toggleMode: () => void;
  /** Dresses the page in what was chosen elsewhere. */
  adopt: (chosen: { theme?: ThemeId | undefined; mode?: ColorMode | undefined }) => void;
}

/**
 * Null marks the absence of a provider, which `useTheme` turns into an error.
 */
const ThemeContext = createContext<ThemeContextValue | null>(null);

const localPreferences: ThemeStorage = {
  get: (key) => localStorage.getItem(key),
  set: (key, value) => localStorage.setItem(key, value),
};

const isAnswer = (stored: ReturnType<ThemeStorage["get"]>): stored is string | null =>
  !(stored instanceof Promise);

interface ThemeProviderProps {
  children?: ReactNode;
  defaultTheme?: ThemeId;
  defaultMode?: ColorMode;
  storage?: ThemeStorage;
}

/** Holds the chosen theme and colour mode and dresses the page in them. */
export function ThemeProvider({
  children,
  defaultTheme = "goldsmith",
  defaultMode = "system",
  storage = localPreferences,
}: ThemeProviderProps) {
  const [theme, setThemeState] = useState(defaultTheme);
  const [mode, setModeState] = useState(defaultMode);
  const systemMode = useMediaQuery("(prefers-color-scheme: dark)") ? "dark" : "light";
  const resolvedMode = mode === "system" ? systemMode : mode;
  // Keeps the storage of the first render for the one read on mount. A storage passed in later is
  // used for writing but isn't read.
  const initialStorage = useRef(storage);

  useLayoutEffect(() => {
    // Cleared on unmount, so that an answer arriving late sets no state.
    let current = true;
    const adopt = ([storedTheme, storedMode]: (string | null)[]) => {
      if (!current) return;
      // The two values are checked separately: an unknown theme leaves the current one in place
      // and doesn't keep a valid mode from being taken.
      if (isThemeId(storedTheme)) setThemeState(storedTheme);
      if (isColorMode(storedMode)) setModeState(storedMode);
    };
    // The order must match the destructuring in `adopt`. If either answer is a promise, both are
    // awaited, and one failed read leaves both defaults standing.
    const stored = [THEME_STORAGE_KEY, MODE_STORAGE_KEY].map((key) =>
      initialStorage.current.get(key),
    );
    // Without a wait where there is none: the window would open in the default look for a moment.
    if (stored.every(isAnswer)) adopt(stored);
    else Promise.all(stored).then(adopt, () => {});
    return () => {
      current = false;
    };
  }, []);

  // Runs before the browser paints, so new attributes and new content appear together.
  useLayoutEffect(() => {
    const page = document.documentElement;
    page.dataset.theme = theme;
    page.dataset.mode = resolvedMode;
  }, [theme, resolvedMode]);

  const value = useMemo<ThemeContextValue>(() => {
    const setMode = (next: ColorMode) => {
      setModeState(next);
      storage.set(MODE_STORAGE_KEY, next);
    };
    return {
      theme,
      mode,
      resolvedMode,
      setTheme: (next) => {
        setThemeState(next);
        storage.set(THEME_STORAGE_KEY, next);
      },
      setMode,
      // Starts from the resolved mode: under "system" on a dark screen it chooses "light", and the
      // page no longer follows the system.
      toggleMode: () => setMode(resolvedMode === "dark" ? "light" : "dark"),
      adopt(chosen) {
        // The function is called apart from its object, so `keep`, or `set` in its place, must
        // work without `this`.
        const keep = storage.keep ?? storage.set;
        // A part left out changes neither the state nor the storage.
        if (chosen.theme) {
          setThemeState(chosen.theme);
          keep(THEME_STORAGE_KEY, chosen.theme);
        }
        if (chosen.mode) {
          setModeState(chosen.mode);
          keep(MODE_STORAGE_KEY, chosen.mode);
        }
      },
    };
  }, [theme, mode, resolvedMode, storage]);

  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}

export function useTheme(): ThemeContextValue {
  const value = useContext(ThemeContext);
  if (!value) throw new Error("useTheme needs a ThemeProvider above it");
  return value;
}
