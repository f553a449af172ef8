// @vitest-environment jsdom
import { useAccount } from "@quillfield/app-state";
import { TooltipProvider } from "@quillfield/design-system";
import type { ThrowdownClientMessage } from "@quillfield/validators/throwdowns";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useServerClock } from "../time/use-server-clock";
import { ThrowdownRaceOverlay } from "./throwdown-race-overlay";
import { useThrowdown } from "./use-throwdown";

/**
 * What the track tells the room through the stubbed api, in order. It is emptied in place before
 * each test, because the array itself is a constant.
 */
const sent: ThrowdownClientMessage[] = [];
const disconnect = vi.fn(async () => true);

beforeEach(() => {
  sent.length = 0;
  window.api = {
    session: { save: async () => true },
    window: { isFullscreen: async () => false, setFullscreen: async () => {} },
    throwdown: {
      disconnect,
      send: async ({ message }: { message: ThrowdownClientMessage }) => void sent.push(message),
    },
  } as never;
  // jsdom has neither scrollIntoView nor matchMedia. The first is called for the user's own bar as
  // soon as it is drawn.
  Element.prototype.scrollIntoView = () => {};
  window.matchMedia = () =>
    ({ matches: false, addEventListener() {}, removeEventListener() {} }) as never;
  useAccount.setState({ me: { user: { id: "ada", name: "Ada" } } as never });
});
afterEach(() => {
  // The stores outlive a test, so race and clock skew are put back here. The tree is still mounted
  // at this point, hence the act around the reset.
  act(() => useThrowdown.getState().reset());
  cleanup();
  useServerClock.setState({ skewMs: 0 });
});

/**
 * Sets the store straight into a race that began a second ago, without any frames; fields passed
 * in override these. The input has to be awaited, since the track is made in an effect and the
 * first render is empty.
 */
async function openTrack(race: Partial<ReturnType<typeof useThrowdown.getState>> = {}) {
  useThrowdown.setState({
    phase: "race",
    activeId: "race",
    textBody: "ab ab",
    attempts: 2,
    startedAt: Date.now() - 1_000,
    ...race,
  });
  render(
    <TooltipProvider>
      <ThrowdownRaceOverlay />
    </TooltipProvider>,
  );
  return screen.findByLabelText("Typing input");
}
/**
 * Gives back false if a handler prevented the key's default action and true if the key was let
 * through, which some tests rely on.
 */
const press = (target: Element, key: string, more = {}) =>
  fireEvent.keyDown(target, { key, code: key, ...more });
/**
 * Counts typed characters by the classes they are drawn with, so renaming those classes changes
 * the result.
 */
const typed = () => document.querySelectorAll(".whitespace-break-spaces .text-foreground").length;

test("nothing is typed before the start or after the deadline, whatever delivers it", async () => {
  // This machine's clock is ten minutes fast.
  useServerClock.setState({ skewMs: -600_000 });
  // The room's time, ten minutes behind this machine. The start is 60 seconds ahead of it, yet by
  // the machine's own clock it was nine minutes ago, so code that forgets the skew would open the
  // input.
  const now = Date.now() - 600_000;
  const input = await openTrack({ startedAt: now + 60_000 });
  // A busy machine takes a second or two to draw.
  expect(screen.getByRole("alert").textContent).toMatch(/^(60|5\d)$/);
  expect(press(input, "a")).toBe(false);
  // Text can also arrive by composition or input events, so holding back keydown alone wouldn't
  // keep the track closed.
  fireEvent.compositionEnd(input, { data: "a" });
  fireEvent.input(input, { data: "a", inputType: "insertText" });
  // A shortcut with Ctrl isn't typing and must get through, even before the start.
  expect(press(input, "r", { ctrlKey: true })).toBe(true);
  expect(typed()).toBe(0);

  act(() => useThrowdown.setState({ startedAt: now - 1_000 }));
  press(input, "a");
  expect(typed()).toBe(1);
  // A deadline equal to the present moment already closes the input, so the count stays at 1.
  act(() => useThrowdown.setState({ raceDeadlineAt: now }));
  press(input, "b");
  expect(typed()).toBe(1);
});

test("Escape asks before it leaves, and the next one stays", async () => {
  const input = await openTrack();
  press(input, "Escape");
  expect(screen.getByText("Leave this race?")).toBeTruthy();
  press(screen.getByRole("button", { name: "Keep racing" }), "Escape");
  await waitFor(() => expect(screen.queryByText("Leave this race?")).toBeNull());
  // Focus must be back in the input, or the user would have to click before typing on.
  expect(document.activeElement).toBe(input);

  press(input, "Escape");
  fireEvent.click(screen.getByRole("button", { name: "Leave race" }));
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(sent.at(-1)).toEqual({ type: "leave" });
  expect(disconnect).toHaveBeenCalledWith({ throwdownId: "race" });
});

test("says that the room is out of reach until it is heard again", async () => {
  // A send that resolves to false stands for a message that didn't go out. The track sends
  // something without a key being pressed, so the notice comes by itself.
  window.api.throwdown.send = async () => false;
  await openTrack();
  await screen.findByText("Connection lost. Reconnecting…");
  // Any frame proves that the room can be heard, even one about a racer who isn't in the list.
  act(() => useThrowdown.getState().applyMessage({ type: "player_done", userId: "ben" }));
  expect(screen.queryByText("Connection lost. Reconnecting…")).toBeNull();
});

test("says what a race waits for whose time is up", async () => {
  await openTrack({ raceDeadlineAt: Date.now() + 60_000 });
  const waits = "Waiting for racers who lost the connection";
  expect(screen.queryByText(waits)).toBeNull();
  // Three seconds past the deadline the clock stands at 0:00 instead of going below it, and only
  // now is the reason for waiting given.
  act(() => useThrowdown.setState({ raceDeadlineAt: Date.now() - 3_000 }));
  expect(screen.getByRole("timer").textContent).toBe("Time left · 0:00");
  expect(screen.getByText(waits)).toBeTruthy();
});

test("while the service is away the user is still told apart from the others", async () => {
  const player = { connected: true, ready: false, attemptsUsed: 0, done: false };
  const ada = { ...player, userId: "ada", displayName: "Ada" };
  const ben = { ...player, userId: "ben", displayName: "Ben" };
  await openTrack({ players: [ada, ben], you: ada as never, hostId: "ada" });
  // With the account gone, `you` is the only source of the user's id. Both the own bar and the
  // host's button depend on it.
  act(() => useAccount.setState({ me: null, loaded: true }));
  expect(screen.getByRole("progressbar", { name: "Your progress" })).toBeTruthy();
  expect(screen.getByRole("progressbar", { name: "Ben's progress" })).toBeTruthy();
  expect(screen.getByRole("button", { name: "End throwdown" })).toBeTruthy();
});

test("after an attempt comes the next one, until the user has had enough", async () => {
  const input = await openTrack();
  for (const key of "ab ab") press(input, key);
  // The room hasn't counted anything yet and `you` is still null, so the heading can only have
  // moved on by the track's own count.
  expect(screen.getByRole("heading", { name: "Attempt 2 / 2" })).toBeTruthy();
  act(() => useThrowdown.setState({ you: { userId: "ada", attemptsUsed: 1 } as never }));
  fireEvent.click(screen.getByRole("button", { name: "Try again — attempt 2 of 2" }));
  const again = await screen.findByLabelText("Typing input");
  for (const key of "ab ab") press(again, key);
  // The room still says 1, but the track has reported 2 of 2, so no further attempt may be
  // offered.
  expect(screen.queryByRole("button", { name: "I’m done" })).toBeNull();
  fireEvent.click(screen.getByRole("button", { name: "Back to the lobby" }));
  expect(useThrowdown.getState().phase).toBe("lobby");
  expect(sent.filter(({ type }) => type === "finish")).toMatchObject([
    { attempt: 1 },
    { attempt: 2 },
  ]);
});
