// @vitest-environment jsdom
import { analytics } from "@quillfield/analytics";
import { useAccount } from "@quillfield/app-state";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { pickScribble } from "../art/scribbles";
import type { GameEntry } from "./card-state";
import { compareVersions } from "./compare-versions";
import { GamesScreen } from "./games-screen";

// The stub shows which game is open and closes it on a click, so the tests can follow the screen
// without running a game.
vi.mock("../host/game-modal", () => ({
  GameModal: ({ gameId, onClose }: { gameId: string; onClose: () => void }) => (
    <button type="button" onClick={onClose}>
      playing {gameId}
    </button>
  ),
}));

const entry = (id: string, version = "2"): GameEntry => ({
  id,
  title: id,
  version,
  size_bytes: 122_000,
  content_hash: "",
  description: null,
  thumbnail: null,
  thumbnailDataUrl: null,
});

/**
 * Stands for what is on the device. The download mock writes to it and the installed mock reads
 * it, so a refresh sees what an install did.
 */
const installed = new Map<string, string>();
const catalog = { games: [] as GameEntry[], stale: false };
const me = { rank: 1, userName: "Ada" };
const game = {
  list: vi.fn(async () => ({ ...catalog }) as typeof catalog | null),
  installed: vi.fn(async () => [...installed].map(([id, version]) => ({ id, version }))),
  download: vi.fn(async ({ id, version }: { id: string; version: string }): Promise<unknown> => {
    installed.set(id, version);
    return { ok: true };
  }),
  myScore: vi.fn(async (id: string) => ({ me: id === "steady" ? me : null, total: 1_200 })),
};
let track: { mock: { calls: unknown[][] } };

beforeEach(() => {
  track = vi.spyOn(analytics, "track").mockReturnValue();
  window.api = { game } as never;
  // jsdom has no matchMedia of its own.
  window.matchMedia = () => ({ matches: false, addEventListener() {} }) as never;
  // Until the account is loaded the screen shows placeholders instead of cards.
  useAccount.setState({ me: { user: { id: "1" } } as never, loaded: true });
  installed.clear();
  catalog.stale = false;
});
afterEach(() => {
  cleanup();
  vi.clearAllMocks();
});

async function open(...games: GameEntry[]) {
  catalog.games = games;
  // The async act lets the first answers of the mocks arrive before a test looks at the cards.
  await act(async () => render(<GamesScreen />));
}
/**
 * The exact name tells the card "fox" from the stub's button "playing fox".
 */
const card = (name: string) => screen.getByRole("button", { name });
/**
 * The card's button is empty and lies beside the text, so the text is read from the list item
 * around both.
 */
const badge = (name: string) => card(name).closest("li")?.textContent ?? "";

test.each([
  ["1.10", "1.9", 1],
  ["1.0", "1", 0],
  ["1.0.0-beta", "1.0.0", 1],
  ["2", "10", -1],
  ["1..1", "1.0.1", 0],
])("version %s against %s: %i", (one, other, order) => {
  expect(compareVersions(one, other)).toBe(order);
  // Negating 0 would give -0, which toBe tells apart from 0.
  expect(compareVersions(other, one)).toBe(order === 0 ? 0 : -order);
});

test("a game has the same mark every time", () => {
  expect(pickScribble("abc")).toEqual({ mask: "circleScribble", tilt: -11 });
});

test("a tap installs a game and opens it, and another tap tries again after a failure", async () => {
  await open(entry("fox"), entry("steady"));
  expect(badge("fox")).toContain("Get");
  expect(badge("steady")).toContain(
    `Your rank#${(1).toLocaleString()} of ${(1200).toLocaleString()}`,
  );
  // This holds for one call. The second tap gets the default mock, which succeeds.
  game.download.mockResolvedValueOnce({ ok: false, error: "hash_mismatch" });
  fireEvent.click(card("fox"));
  await screen.findByText("Couldn't install fox: hash_mismatch");
  expect(track).not.toHaveBeenCalled();

  fireEvent.click(card("fox"));
  // The old error goes as soon as the new attempt starts, before its download has answered.
  expect(screen.queryByRole("alert")).toBeNull();
  fireEvent.click(await screen.findByText("playing fox"));
  // One event for two taps: the failed install never got as far as tracking.
  expect(track.mock.calls).toEqual([["game_started", { gameId: "fox" }]]);
  expect(badge("fox")).toContain("Play");
});

test("a game that arrives while another is played doesn't take its place", async () => {
  installed.set("fox", "2");
  await open(entry("fox"), entry("steady"));
  // Held open so that another game can be started while this download is still under way.
  const download = Promise.withResolvers<unknown>();
  game.download.mockReturnValueOnce(download.promise);
  fireEvent.click(card("steady"));
  expect(badge("steady")).toContain("Installing");
  fireEvent.click(card("fox"));
  await act(async () => download.resolve({ ok: true }));
  // getByText throws when nothing matches, so this line is the check that fox is still the open
  // game.
  screen.getByText("playing fox");
});

test("without the service installed games can be played, and others wait", async () => {
  installed.set("fox", "1");
  // A stale catalog also holds back the automatic update, so fox stays at version 1 and shows
  // "Play" although the catalog lists 2.
  catalog.stale = true;
  await open(entry("fox"), entry("steady"));
  expect(badge("fox")).toContain("Play");
  expect(badge("steady")).toContain("Reconnect to install this game");
  expect(card("steady")).toHaveProperty("disabled", true);
  expect(game.download).not.toHaveBeenCalled();
});

test("installed games are updated one by one, and wait while one is played", async () => {
  // The catalog's entries default to version 2, so a, b and c are outdated and d is current.
  for (const id of ["a", "b", "c"]) installed.set(id, "1");
  installed.set("d", "2");
  const first = Promise.withResolvers<unknown>();
  game.download.mockReturnValueOnce(first.promise);
  await open(entry("a"), entry("b"), entry("c"), entry("d"));
  expect(badge("a")).toContain("Updating");
  fireEvent.click(card("d"));
  // The answer for a comes while d is open. The run stops there, and b isn't asked for until the
  // player is back.
  await act(async () => first.resolve({ ok: false, error: "network" }));
  expect(game.download).toHaveBeenCalledOnce();

  fireEvent.click(screen.getByText("playing d"));
  await waitFor(() => expect(badge("c")).toContain("Play"));
  // a stands twice because its first download failed: the new run works out afresh what is
  // outdated and starts with it again.
  expect(game.download.mock.calls.map(([{ id }]) => id)).toEqual(["a", "a", "b", "c"]);
});

test("a catalog once shown stays, and until there is one the screen says why", async () => {
  game.list.mockResolvedValueOnce(null);
  await open(entry("fox"));
  screen.getByText("Can't reach the games catalog");
  // The user is the same but the object is new, and that is enough for the catalog to be read
  // again.
  const lookAgain = () =>
    act(async () => useAccount.setState({ me: { user: { id: "1" } } as never }));
  await lookAgain();
  card("fox");
  // A failed reading after a good one keeps the games already shown.
  game.list.mockResolvedValueOnce(null);
  await lookAgain();
  card("fox");
  // An empty answer is still an answer, so it replaces the list where null did not.
  catalog.games = [];
  await lookAgain();
  screen.getByText("No games yet");
});
