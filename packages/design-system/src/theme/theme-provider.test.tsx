// @vitest-environment jsdom
import { act, cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, describe, expect, test, vi } from "vitest";
import { ThemeProvider, useTheme } from "./theme-provider";
import { ThemeSwitcher } from "./theme-switcher";

/** An operating system whose colour scheme can be switched. */
function fakeSystem(dark: boolean) {
  // Holds the callbacks that rendered components subscribe, so that a switch can reach them.
  const listeners = new Set<() => void>();
  // Each `matchMedia` call returns this same object, so changing `matches` in place is what a
  // later read sees.
  const query = {
    matches: dark,
    addEventListener: (_: string, listener: () => void) => listeners.add(listener),
    removeEventListener: (_: string, listener: () => void) => listeners.delete(listener),
  };
  vi.stubGlobal("matchMedia", () => query);
  // Changes the value before telling the listeners, because they read it again when called; `act`
  // has React finish rendering before the next expectation.
  return (nextDark: boolean) =>
    act(() => {
      query.matches = nextDark;
      for (const listener of listeners) listener();
    });
}

/**
 * `get` is async, so the provider takes its waiting path here, and a test has to let the promises
 * settle before stored values show.
 */
const fakeStorage = (stored: Record<string, string> = {}) => ({
  get: async (key: string) => stored[key] ?? null,
  set: vi.fn(),
});

/**
 * Reads what the provider wrote on the root element, such as "forest dark"; the mode here is the
 * resolved one, never "system".
 */
const page = () => {
  const { theme, mode } = document.documentElement.dataset;
  return `${theme} ${mode}`;
};

function ToggleMode() {
  const { toggleMode } = useTheme();
  return (
    <button type="button" onClick={toggleMode}>
      toggle
    </button>
  );
}

// Unmounting comes first, while the stubbed `matchMedia` is still in place.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

describe("ThemeProvider", () => {
  test("opens in its defaults and then takes what is stored, without storing it again", async () => {
    fakeSystem(false);
    const storage = fakeStorage({ "qf.ui.theme": "forest", "qf.ui.mode": "dark" });
    render(<ThemeProvider storage={storage} />);
    // The stored answers are still pending, so this is the default theme, with the default mode
    // "system" resolved by a light system.
    expect(page()).toBe("goldsmith light");
    await waitFor(() => expect(page()).toBe("forest dark"));
    expect(storage.set).not.toHaveBeenCalled();
  });

  test("ignores stored values that it doesn't know", async () => {
    fakeSystem(false);
    const storage = fakeStorage({ "qf.ui.theme": "neon", "qf.ui.mode": "dusk" });
    render(<ThemeProvider storage={storage} />);
    // Lets the pending reads settle; without this the next line would only see the defaults from
    // before the answers came.
    await act(async () => {});
    expect(page()).toBe("goldsmith light");
  });

  test("follows the system, and leaves it for the opposite of what is shown", async () => {
    const setSystemDark = fakeSystem(false);
    const storage = fakeStorage({ "qf.ui.mode": "system" });
    render(
      <ThemeProvider storage={storage}>
        <ToggleMode />
      </ThemeProvider>,
    );
    await act(async () => {});
    setSystemDark(true);
    expect(page()).toBe("goldsmith dark");
    // A change of the system alters only what is shown, not the choice, so nothing is written.
    expect(storage.set).not.toHaveBeenCalled();

    // The chosen mode is still "system", shown as dark; the toggle goes by what is shown and
    // therefore stores "light".
    await userEvent.click(screen.getByText("toggle"));
    expect(page()).toBe("goldsmith light");
    expect(storage.set.mock.calls).toEqual([["qf.ui.mode", "light"]]);
  });
});

describe("ThemeSwitcher", () => {
  test("chooses by click and by arrow key, and stores the current theme when chosen again", async () => {
    fakeSystem(false);
    const storage = fakeStorage();
    render(
      <ThemeProvider storage={storage}>
        <ThemeSwitcher />
      </ThemeProvider>,
    );
    const goldsmith = screen.getByRole("radio", { name: "Goldsmith" });
    // Goldsmith is already checked as the default, yet the click must store it: this is the first
    // of the four expected writes.
    await userEvent.click(goldsmith);
    await userEvent.keyboard("{ArrowRight}");
    expect(screen.getByRole("radio", { name: "Graphite", checked: true })).toBe(
      document.activeElement,
    );
    // From Graphite the first step goes back to Goldsmith, and the second wraps round to Retro,
    // the last entry of the list.
    await userEvent.keyboard("{ArrowLeft}{ArrowLeft}");
    expect(page()).toBe("retro light");
    expect(storage.set.mock.calls.map(([, value]) => value)).toEqual([
      "goldsmith",
      "graphite",
      "goldsmith",
      "retro",
    ]);
    // Moving among the themes leaves the other radio group at its default.
    expect(screen.getByRole("radio", { name: "System", checked: true })).toBeTruthy();
  });
});
