// @vitest-environment jsdom
import { useAccount } from "@quillfield/app-state";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { OwnPlayer, RacePlayer } from "../race/race-state";
import { useThrowdown } from "../race/use-throwdown";
import { ThrowdownLobby } from "./throwdown-lobby";

/**
 * Partial, so that each test names only the fields it is about.
 */
type Race = Partial<ReturnType<typeof useThrowdown.getState>>;

/**
 * The id doubles as the displayed name, which lets the expected texts be read straight from the
 * ids.
 */
const player = (userId: string, part: Partial<RacePlayer> = {}): RacePlayer => ({
  userId,
  displayName: userId,
  ready: false,
  connected: true,
  attemptsUsed: 0,
  done: false,
  ...part,
});
/**
 * Has the same id as the signed-in account below, so the user counts as a player just as long as
 * "ada" is in the list of players.
 */
const you = (part: Partial<OwnPlayer> = {}) =>
  ({ ...player("ada"), bestWpm: 0, ...part }) as OwnPlayer;

/**
 * Answers false, which is how the last test gets its failed copy.
 */
const writeText = vi.fn(async () => false);
const send = vi.fn(async () => true);
beforeEach(() => {
  // jsdom has no scrollIntoView, so an empty function stands in for it.
  Element.prototype.scrollIntoView = () => {};
  window.api = {
    clipboard: { writeText },
    throwdown: {
      send,
      detail: async () => ({ joinCode: "ABC-DEF", isPublic: true, wordCount: 60 }),
    },
  } as never;
  useAccount.setState({ me: { user: { id: "ada" } } as never });
});
// Unmounts first, so that no lobby is still rendered when the store is reset. The store outlives a
// test, and without the reset a field such as the retry time would carry over into the next one.
afterEach(() => {
  cleanup();
  useThrowdown.getState().reset();
});

/**
 * Fills the store before rendering, so the first render already sees the race. The given fields
 * are spread last and win over the defaults.
 */
async function open(race: Race) {
  useThrowdown.setState({
    activeId: "race",
    phase: "lobby",
    hostId: "ada",
    maxPlayers: 4,
    players: [player("ada"), player("ben")],
    you: you(),
    ...race,
  });
  // The async act lets promises such as the one for the race's details settle before anything is
  // checked.
  await act(async () => void render(<ThrowdownLobby />));
}

const racing = { status: "racing" } as const;
const openJoin = { ...racing, mode: "open_join" } as const;
/**
 * A start time of 1 ms after the epoch is long past, so the countdown has run out from the
 * beginning.
 */
const scheduled = { startBehaviour: "scheduled", scheduledStartAt: 1 } as const;

// Each row gives the race and the buttons expected between "Copy code" and "Leave". The onlooker
// is made by leaving "ada" out of the players while her own record stays.
test.each<[string, Race, string[]]>([
  ["the host of a race", {}, ["Ready", "Start"]],
  ["the host of a scheduled race", scheduled, ["Ready", "Start now"]],
  ["the host of one that starts itself", { startBehaviour: "auto_when_full" }, ["Ready"]],
  ["a ready guest", { hostId: "ben", players: [player("ada", { ready: true })] }, ["Not ready"]],
  ["a racer", racing, ["Enter the race"]],
  ["the host of an open race", openJoin, ["Enter the race", "End throwdown"]],
  ["who is done", { ...racing, you: you({ done: true }) }, []],
  ["an onlooker", { hostId: "ben", players: [player("ben")], you: you({ done: true }) }, []],
])("what %s can do", async (_, race, controls) => {
  await open(race);
  const names = screen.getAllByRole("button").map(({ textContent }) => textContent);
  // Compares the whole list, so a button too many or in another place fails as well.
  expect(names).toEqual(["Copy code", ...controls, "Leave"]);
});

test("the host ends an open race once they have said yes", async () => {
  await open(openJoin);
  // The dialog repeats the words of the button that opens it. The last match is the opener while
  // the dialog is closed and the confirming button once it is open, so the same press does both.
  const press = (name: string) => fireEvent.click(screen.getAllByText(name).at(-1) as HTMLElement);
  press("End throwdown");
  press("Keep racing");
  // The dialog was opened and cancelled by now, and neither may reach the room.
  expect(send).not.toHaveBeenCalled();
  press("End throwdown");
  press("End throwdown");
  expect(send).toHaveBeenCalledExactlyOnceWith({
    throwdownId: "race",
    message: { type: "end_race" },
  });
});

test("who is finished hears their result, and who only watches hears that", async () => {
  await open({ ...racing, you: you({ done: true, bestWpm: 61.5, attemptsUsed: 2 }) });
  expect(screen.getByText("You’re finished — 62 wpm from 2 attempts.")).toBeTruthy();
  // Her record still says done, but she is no longer among the players: watching has to win over
  // the result.
  act(() => useThrowdown.setState({ players: [player("ben")] }));
  expect(screen.getByText(/^You’re watching/)).toBeTruthy();
});

test("a late race counts down to what its policy says, until enough are there", async () => {
  const retryAt = Date.now() + 60_000;
  // "ben" is in the list but not connected, which leaves one player where two are needed.
  const alone = [player("ada"), player("ben", { connected: false })];
  await open({ ...scheduled, startPolicy: "require_players", players: alone });
  // There is no retry time yet, so the planned start counts, and that is past.
  expect(screen.getByText("Starting…")).toBeTruthy();
  act(() => useThrowdown.setState({ waitingRetryAt: retryAt }));
  expect(screen.getByText("Cancels in").nextSibling?.textContent).toBe("01:00");
  act(() => useThrowdown.setState({ players: [player("ada"), player("ben")] }));
  // The retry time is unchanged; only the heading and the sentence below switch when the second
  // player connects.
  expect(screen.getByText("Starts in").nextSibling?.textContent).toBe("01:00");
  expect(screen.getByText(/^Enough players are here/)).toBeTruthy();
});

test("tells how everybody is doing", async () => {
  // Covers the four live states: "ada" has used an attempt and isn't typing, "ben" is done, "cy"
  // has not begun, and "di" is typing because her position in the text is above 0.
  await open({
    ...racing,
    totalAttempts: 3,
    players: [
      player("ada", { attemptsUsed: 1 }),
      player("ben", { done: true, attemptsUsed: 3 }),
      player("cy", { connected: false }),
      player("di"),
    ],
    live: new Map([["di", { charIndex: 5, wpm: 50, typing: true }]]),
  });
  // Limited to the list items, since the paragraph that announces arrivals has the same class.
  const spoken = [...document.querySelectorAll("li .sr-only")].map(
    ({ textContent }) => textContent,
  );
  expect(spoken).toEqual([
    "ada (host) — between attempts, 1 of 3 attempts used",
    "ben — finished after 3 attempts",
    "cy — not started — disconnected",
    "di — typing",
  ]);
});

test("reads out who comes in, and not who was there or comes back to the page", async () => {
  await open({ players: [player("ada"), player("ben"), player("cy", { connected: false })] });
  const come = (...players: RacePlayer[]) => act(() => useThrowdown.setState({ players }));
  const heard = () => screen.getAllByRole("status").map(({ textContent }) => textContent);
  // The second status element is the one for arrivals. It starts out silent, because those present
  // at the first render are not news.
  expect(heard()).toEqual(["", ""]);
  // "ben" only becomes ready, which is no arrival. "cy" was listed but not connected, so
  // connecting counts as coming in, just as for "di", who is new.
  come(player("ada"), player("ben", { ready: true }), player("cy"), player("di"));
  expect(heard()).toEqual(["", "cy, di joined."]);
  // Whoever goes and comes again is read out again.
  come(player("ada"), player("ben"));
  // Four connected players have become two, which empties the text; the same sentence can then be
  // announced afresh.
  expect(heard()).toEqual(["", ""]);
});

test("says when the code could not be copied", async () => {
  await open({});
  // Waits for the clipboard's answer, since the message appears only after it.
  await act(async () => void fireEvent.click(screen.getByRole("button", { name: "Copy code" })));
  expect(writeText).toHaveBeenCalledWith("ABC-DEF");
  expect(screen.getByText("Copy failed")).toBeTruthy();
});
