// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from "vitest";
import { bindSessionBridges } from "./bind-session-bridges";
import type { SignInErrorContext } from "./bridge";
import { type SessionUser, useSession } from "./use-session";

const user: SessionUser = { id: "u1", name: "Ada", email: "ada@example.com" };
/**
 * Typed with `never` so that listeners with different arguments fit in one record; the calls below
 * need casts for that reason.
 */
const listeners: Record<string, (value: never) => void> = {};
const stopped: string[] = [];
/**
 * `answer` and `fail` settle the promise of the latest `getUser` call, which lets a test choose
 * when the first answer comes.
 */
let answer: (user: SessionUser | null) => void;
let fail: (error: Error) => void;

// The session store is shared by the whole module, so each test must put it back to "loading"; in
// any other phase the first answer would be ignored.
beforeEach(() => {
  stopped.length = 0;
  useSession.setState({ phase: "loading", user: null, error: null });
  // Builds a fake subscription: it keeps the listener under its name, and the function it returns
  // notes that the subscription was stopped.
  const on = (name: string) => (listener: (value: never) => void) => {
    listeners[name] = listener;
    return () => stopped.push(name);
  };
  Object.assign(window, {
    getUser: () =>
      new Promise((resolve, reject) => {
        answer = resolve;
        fail = reject;
      }),
    onAuthenticated: on("authenticated"),
    onUserUpdated: on("updated"),
    onAuthError: on("error"),
  });
});

test("a sign-in wins over an answer that was asked for before it", async () => {
  const stop = bindSessionBridges();
  listeners.authenticated?.(user as never);
  // The late answer says "nobody", but the phase has already left "loading", so the signed-in user
  // must stay.
  answer(null);
  // Gives the promise's handler a turn to run; without it the check would pass before the answer
  // had been handled at all.
  await Promise.resolve();
  expect(useSession.getState()).toMatchObject({ phase: "signed-in", user });
  // An update without a user means signed out, and undefined is stored as null.
  listeners.updated?.(undefined as never);
  expect(useSession.getState()).toMatchObject({ phase: "signed-out", user: null });
  stop();
  expect(stopped).toEqual(["authenticated", "updated", "error"]);
});

test("an unreadable user counts as signed out", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  bindSessionBridges();
  fail(new Error("no answer"));
  await vi.waitFor(() => expect(useSession.getState().phase).toBe("signed-out"));
});

// The first text that isn't empty wins, in the order status text, error, message. An error that is
// an object is passed over, which leaves the general wording.
test.each<[SignInErrorContext, string]>([
  [{ statusText: "", message: "Link expired" }, "Link expired"],
  [{ statusText: "Forbidden", message: "Link expired" }, "Forbidden"],
  [{ error: { code: 4 } }, "Authentication failed"],
])("a failure of %j reads %s", (context, text) => {
  bindSessionBridges();
  listeners.error?.(context as never);
  // `getUser` is never settled here, so the phase stays "loading": an error alone doesn't end it.
  expect(useSession.getState()).toMatchObject({ phase: "loading", error: text });
});
