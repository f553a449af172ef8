// @vitest-environment jsdom
import {
  mountOverlay,
  type SessionUser,
  useAccount,
  useSession,
  useUi,
} from "@quillfield/app-state";
import { ThemeProvider, TooltipProvider, toast } from "@quillfield/design-system";
import { emptyAdSnapshot } from "@quillfield/validators/ads";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { App } from "./app";
import { FEATURE_OVERLAYS } from "./shell/feature-overlays";

/**
 * Vitest lifts vi.mock above the imports, so the mocks below can only use values made by
 * vi.hoisted. The drill's content throws while fails is true; the last test turns it off halfway
 * to show a second opening that works.
 */
const feature = vi.hoisted(() => ({ background: vi.fn(), close: vi.fn(), fails: true }));
vi.mock(import("./features"), () => ({
  FEATURES: [
    {
      name: "drills",
      // Wraps its children in a named section, so that a test can find by role what the gate
      // holds.
      Gate: ({ children }) => <section aria-label="Gate">{children}</section>,
      Background: () => feature.background() ?? null,
    },
  ],
}));

// Changes the registry's own entry in place. The shell reads the same object, so it draws this
// content and calls this close without a module mock.
Object.assign(FEATURE_OVERLAYS.drill, {
  name: "The drill",
  Content() {
    if (feature.fails) throw new Error("broken");
    return <p>Home row</p>;
  },
  close: feature.close,
});

const user: SessionUser = { id: "u1", name: "Ada Moor", email: "ada@example.com" };
const account = { user, activeOrganizationId: null, organizations: [] };
const authenticate = vi.fn();
/**
 * Read by window.getUser when it is called, so a test that wants the sign-in screen must set it to
 * null before open().
 */
let signedIn: SessionUser | null;

/** Every call answers null and every subscription is quiet, but for the ones given. */
function fakeApi(answers: Record<string, unknown>) {
  // Two proxies build the key from the path: api.ads.get() looks up "ads.get". A name without an
  // entry still gives a working function.
  const group = (name: string) =>
    new Proxy(
      {},
      {
        // Names that start with "on" hand back an unsubscribe function at once, since effects call
        // it when they clean up. Other names return a promise, as calls to the main process do.
        get: (_, call: string) =>
          call.startsWith("on") ? () => () => {} : async () => answers[`${name}.${call}`] ?? null,
      },
    );
  return new Proxy({}, { get: (_, name: string) => group(name) });
}

beforeEach(() => {
  signedIn = user;
  localStorage.clear();
  authenticate.mockReset();
  // jsdom has no matchMedia, so code that asks for it would throw.
  window.matchMedia = () =>
    ({ matches: false, addEventListener() {}, removeEventListener() {} }) as never;
  // What waits for a quiet moment has tests of its own.
  window.requestIdleCallback = () => 0;
  window.api = fakeApi({
    "ads.get": emptyAdSnapshot("2026-01-01"),
    "app.me": account,
    "config.get": { envName: "staging", webBaseUrl: "https://quillfield.example" },
    "library.list": [],
  }) as never;
  const quiet = () => () => {};
  Object.assign(window, {
    getUser: async () => signedIn,
    requestAuth: async () => {},
    authenticate,
    onAuthenticated: quiet,
    onUserUpdated: quiet,
    onAuthError: quiet,
  });
  // The stores live as long as the module, so the last test's user would otherwise still be signed
  // in here.
  useSession.setState({ phase: "loading", user: null, error: null });
  // The true replaces the whole state instead of merging into it, which also removes what a test
  // has added.
  useUi.setState(useUi.getInitialState(), true);
});
afterEach(cleanup);

const open = () =>
  render(
    <ThemeProvider>
      <TooltipProvider>
        <App />
      </TooltipProvider>
    </ThemeProvider>,
  );

test("signing out leaves the shell and forgets the account and its toasts", async () => {
  open();
  expect(screen.getByText("Loading…")).toBeTruthy();
  expect(await screen.findByText("ada@example.com")).toBeTruthy();
  await waitFor(() => expect(useAccount.getState().me).toEqual(account));

  act(() => void toast("For Ada alone"));
  expect(await screen.findByText("For Ada alone")).toBeTruthy();
  act(() => useSession.getState().setUser(null));
  expect(screen.getByRole("button", { name: "Sign in with browser" })).toBeTruthy();
  expect(useAccount.getState()).toMatchObject({ me: null, loaded: false });

  // Another id and address prove that the new shell shows the second user, and the missing toast
  // that nothing of the first one's came along.
  act(() => useSession.getState().setUser({ ...user, id: "u2", email: "ivo@example.com" }));
  expect(await screen.findByText("ivo@example.com")).toBeTruthy();
  expect(screen.queryByText("For Ada alone")).toBeNull();
});

test("Control+B folds the rail, but not while somebody types", async () => {
  open();
  const toggle = await screen.findByRole("button", { name: "Collapse sidebar" });
  const input = document.body.appendChild(document.createElement("input"));
  // The first press comes from a text field and the second is a held key repeating; neither may
  // fold the rail.
  fireEvent.keyDown(input, { key: "b", ctrlKey: true });
  fireEvent.keyDown(toggle, { key: "b", ctrlKey: true, repeat: true });
  expect(toggle.getAttribute("aria-expanded")).toBe("true");
  // A capital B with the Meta key must work as well as Control+B.
  fireEvent.keyDown(toggle, { key: "B", metaKey: true });
  expect(toggle.getAttribute("aria-expanded")).toBe("false");
  // cleanup only removes what render has drawn, so this field has to go by hand.
  input.remove();
});

test("a pasted code is sent without its blanks, and a refused one is explained", async () => {
  // With no user, the session ends its loading on the sign-in screen.
  signedIn = null;
  authenticate.mockRejectedValueOnce(new Error("refused"));
  open();
  const field = await screen.findByRole("textbox", { name: "Authorization code" });
  const use = screen.getByRole<HTMLButtonElement>("button", { name: "Use code" });
  // Two blanks count as no code, so the button stays disabled; " abc " then goes out as "abc".
  fireEvent.change(field, { target: { value: "  " } });
  expect(use.disabled).toBe(true);
  fireEvent.change(field, { target: { value: " abc " } });
  fireEvent.click(use);
  expect(authenticate).toHaveBeenCalledWith({ token: "abc" });
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Code rejected/);
  expect(screen.getByText("STAGING")).toBeTruthy();
});

test("a feature's parts join the window, and its overlay can be opened again after a failure, and closes for another user", async () => {
  // React logs the errors that a boundary catches, and the broken drill throws on purpose.
  vi.spyOn(console, "error").mockReturnValue();
  open();
  // The gate already stands around the loading notice, while the background part waits for a
  // signed-in user.
  expect(screen.getByRole("region", { name: "Gate" }).textContent).toBe("Loading…");
  expect(feature.background).not.toHaveBeenCalled();
  await screen.findByText("ada@example.com");
  expect(feature.background).toHaveBeenCalled();

  act(() => mountOverlay("drill"));
  expect(await screen.findByText("The drill ran into a problem and had to close.")).toBeTruthy();
  expect(feature.close).toHaveBeenCalledOnce();
  feature.fails = false;
  act(() => mountOverlay("drill"));
  expect(screen.getByText("Home row")).toBeTruthy();

  const { setUser } = useSession.getState();
  // The same user signing out and in again doesn't close the overlay: the count stays at the one
  // from the failure. Each step has an act of its own, so that React draws the signed-out state in
  // between.
  for (const next of [null, user]) act(() => setUser(next));
  expect(feature.close).toHaveBeenCalledOnce();
  const { typingStore } = await import("./typing/typing-store");
  typingStore.getState().configure({ mode: "custom", customText: "Ada's letter" });
  act(() => useUi.getState().openReplay("adas"));
  for (const next of [null, { ...user, id: "u2" }]) act(() => setUser(next));
  // Counted from the start of the test: once for the failure, once for the change from u1 to u2.
  expect(feature.close).toHaveBeenCalledTimes(2);
  expect(useUi.getState().activeScreen).toBe("dashboard");
  // The text that the first user typed is private, and is cleared a little after the switch, hence
  // the wait.
  await waitFor(() => expect(typingStore.getState().config.customText).toBe(""));
});
