// @vitest-environment jsdom
import { createDesktopTypingPorts, createTypingStore } from "@quillfield/typing-ui";
import type { ThrowdownClientMessage } from "@quillfield/validators/throwdowns";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { OwnPlayer } from "./race-state";
import { createRaceTrack, PROGRESS_INTERVAL_MS } from "./race-track";
import { useThrowdown } from "./use-throwdown";

const MINUTE = 60_000;
const sent: ThrowdownClientMessage[] = [];
const save = vi.fn(async () => true);

// The fake clock must be in place before a track is made, because making one starts its progress
// interval and may set the deadline's timer.
beforeEach(() => {
  vi.useFakeTimers();
  sent.length = 0;
  save.mockClear();
  window.api = {
    session: { save },
    window: { isFullscreen: async () => false, setFullscreen: async () => {} },
    throwdown: {
      // Resolves to undefined. Only an explicit false marks the user as cut off.
      send: async ({ message }: { message: ThrowdownClientMessage }) => void sent.push(message),
    },
  } as never;
});
// The race store is shared by all tests here, so its state would otherwise carry over.
afterEach(() => {
  useThrowdown.getState().reset();
  vi.useRealTimers();
});

/**
 * Plays the room's answer. Changing the count or `done` is what makes the track prepare an attempt
 * or look at the deadline again.
 */
const counted = (attemptsUsed: number, done = false) =>
  useThrowdown.setState({ you: { userId: "ada", attemptsUsed, done } as OwnPlayer });

/**
 * The race is set first, since a new track reads the text, the deadline and the user's state at
 * once. Advancing by 0 ms then lets the launch settle.
 */
async function enterTrack(race: Partial<ReturnType<typeof useThrowdown.getState>> = {}) {
  useThrowdown.setState({ phase: "race", activeId: "race", textBody: "so be it", ...race });
  const track = createRaceTrack(createTypingStore(createDesktopTypingPorts()));
  await vi.advanceTimersByTimeAsync(0);
  return {
    track,
    phase: () => track.typing.getState().phase,
    async type(text: string) {
      for (const key of text) {
        await vi.advanceTimersByTimeAsync(100);
        track.typing.getState().handleKey(key);
      }
    },
  };
}
const finishes = () => sent.filter(({ type }) => type === "finish");

test("each whole attempt is reported once, under the number that the room has reached", async () => {
  const { track, type, phase } = await enterTrack();
  await type("so b");
  // Four keys take 400 ms, so this reaches the tick at 500 ms, and the caret stands at 4.
  await vi.advanceTimersByTimeAsync(PROGRESS_INTERVAL_MS);
  expect(sent.at(-1)).toMatchObject({ type: "progress", charIndex: 4 });
  await type("e it");
  expect(finishes()).toEqual([
    { type: "finish", attempt: 1, wpm: expect.any(Number), accuracy: 100 },
  ]);
  expect(track.reported.getState().attempt).toBe(1);
  sent.length = 0;
  // Two seconds on a completed run: four ticks pass and none of them reports progress.
  await vi.advanceTimersByTimeAsync(4 * PROGRESS_INTERVAL_MS);
  expect(sent).toEqual([]);

  // The room has not answered yet.
  void track.typing.getState().restart();
  // The restart arms a new report, but the number still comes from the confirmed count: 0 + 1
  // gives 1 again, so no second try is spent.
  await vi.advanceTimersByTimeAsync(PROGRESS_INTERVAL_MS);
  expect(sent).toEqual([{ type: "progress", charIndex: 0, wpm: 0 }]);
  await type("so be it");
  expect(finishes()).toMatchObject([{ attempt: 1 }]);
  counted(1);
  // The count alone doesn't launch the next attempt while a completed run is on show.
  expect(phase()).toBe("complete");
});

test("the room hears at once that an attempt begins anew", async () => {
  // The room still holds index 5 from an attempt cut short. No interval has passed, so the one
  // message is the report made on creation.
  const { track } = await enterTrack({ you: { charIndex: 5, attemptsUsed: 0 } as OwnPlayer });
  expect(sent).toEqual([{ type: "progress", charIndex: 0, wpm: 0 }]);
  track.leave();
});

test("who is done by an attempt from before a reload is led to the lobby, and nobody else", async () => {
  const shown = () => useThrowdown.getState().phase;
  const reloaded = await enterTrack();
  counted(1);
  expect(shown()).toBe("race");
  counted(1, true);
  expect(shown()).toBe("lobby");
  reloaded.track.leave();

  // The room was quicker than the page.
  (await enterTrack()).track.leave();
  // `done` was still set from above, so the new track leaves as it is created, without waiting for
  // a change.
  expect(shown()).toBe("lobby");

  // Clears `done`, so that the next track can start an attempt. Having reported that one itself,
  // it stays when the room confirms it.
  counted(0);
  const { track, type } = await enterTrack();
  await type("so be it");
  counted(1, true);
  expect(shown()).toBe("race");
  track.leave();
});

test("the deadline cuts the attempt off where it is, and is answered once", async () => {
  const { track, type, phase } = await enterTrack({ raceDeadlineAt: Date.now() + 45 * MINUTE });
  await vi.advanceTimersByTimeAsync(44 * MINUTE);
  await type("so b");
  expect(finishes()).toEqual([]);
  // Typing took 400 ms of the last minute, so this passes the deadline by as much. The finish
  // carries index 4 because the text has 8 characters.
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(finishes()).toMatchObject([{ attempt: 1, charIndex: 4, accuracy: 100 }]);

  counted(1);
  await vi.advanceTimersByTimeAsync(MINUTE);
  // Being done ends the run, which is filed once, but its completion sends no second finish: this
  // attempt was already reported at the deadline.
  counted(2, true);
  expect(phase()).toBe("complete");
  expect(finishes()).toHaveLength(1);
  expect(save).toHaveBeenCalledOnce();
  track.leave();
});

test("an untouched text spends one attempt at the deadline, not all of them", async () => {
  await enterTrack({ raceDeadlineAt: Date.now() + MINUTE });
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(finishes()).toEqual([{ type: "finish", attempt: 1, wpm: 0, accuracy: 0, charIndex: 0 }]);
  // A new count makes the track check the deadline again. It remembers having answered this one;
  // otherwise it would report attempt 2 here, then the next.
  counted(1);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(finishes()).toHaveLength(1);
});

test("nothing but the race's text can be typed", async () => {
  const { track, phase } = await enterTrack({ textBody: "привет" });
  expect(phase()).toBe("error");
  // Going back to the setup makes the track launch the race's text again, which fails in the same
  // way instead of leaving a free choice of text.
  track.typing.getState().backToSetup();
  await vi.advanceTimersByTimeAsync(0);
  expect(phase()).toBe("error");
  expect(track.typing.getState().locked).toBe(true);
});

test.each([
  ["results", 1],
  ["lobby", 0],
  ["cancelled", 0],
] as const)("of a race that has come to %s, %i runs in progress are filed", async (end, runs) => {
  const { track, type } = await enterTrack();
  await type("so");
  // Must come before `leave`, which reads the phase: only at "results" is the run ended and filed.
  // The track stops following the run first, so that filing sends no finish.
  useThrowdown.setState({ phase: end });
  track.leave();
  expect(save).toHaveBeenCalledTimes(runs);
  expect(finishes()).toEqual([]);
});
