/*
 * Runs the preferences against a local service and an in-memory database, to check that a choice
 * made here outlives outages, restarts, late echoes and old answers. The tests steer the service
 * through a shared state object, whose hooks run before a read is answered or a write is stored,
 * so that a second choice or an outage falls at an exact point of a request. What the service has
 * is in `stored`; what would be passed on as a change reaches the onChanged mock.
 */
import { PREFERENCE_DEFAULTS, type PreferencesPatch } from "@quillfield/validators/preferences";
import Database from "better-sqlite3";
import { beforeEach, expect, test, vi } from "vitest";
import { startService } from "../../../test/service";
import { createApiClient } from "../core/api-client";
import { createAppMeta } from "../core/app-meta";
import { createAccountPreferences } from "./account-preferences";

const READ = "GET /api/me/preferences";
const WRITE = "PATCH /api/me/preferences";

/** An account on a service that can be away or slow. */
async function setUp() {
  const stored: Record<string, unknown> = { ...PREFERENCE_DEFAULTS };
  const state = {
    isAway: false,
    beforeWrite: async (_patch: PreferencesPatch) => {},
    beforeAnswer: async () => {},
  };
  const { signedFetch, requests } = await startService({
    [READ]: async (_request, response) => {
      // Serialised before the hook waits: a write that lands during beforeAnswer is missing from
      // this answer, which makes it an old one.
      const answer = JSON.stringify(stored);
      await state.beforeAnswer();
      response.writeHead(state.isAway ? 503 : 200).end(answer);
    },
    [WRITE]: async (_request, response) => {
      const patch = JSON.parse(requests.at(-1)?.body ?? "");
      // The hook runs before isAway is looked at, so it can take the service away for this very
      // write.
      await state.beforeWrite(patch);
      if (state.isAway) return response.writeHead(503).end();
      if (patch.theme === "retro") return response.writeHead(400).end();
      Object.assign(stored, patch);
      response.end("{}");
    },
  });
  const meta = createAppMeta(new Database(":memory:"));
  const onChanged = vi.fn<(patch: PreferencesPatch) => void>();
  // Each call builds new preferences over the same meta, as a restart would: only what was kept in
  // the database carries over.
  const start = () =>
    createAccountPreferences({
      signedFetch,
      apiGet: createApiClient(signedFetch).apiGet,
      meta,
      onChanged,
    });
  return { stored, state, onChanged, start, preferences: start() };
}

beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());

test("a choice made while the service is away is sent before the account is read again", async () => {
  const { stored, state, onChanged, start, preferences } = await setUp();
  state.isAway = true;
  expect(await preferences.choose({ caretStyle: "outline" })).toBe(false);
  expect(await preferences.read()).toBeNull();

  const restarted = start();
  restarted.tellUnsent();
  expect(onChanged.mock.calls).toEqual([[{ caretStyle: "outline" }]]);
  state.isAway = false;
  expect(await restarted.read()).toMatchObject({ caretStyle: "outline" });
  expect(stored.caretStyle).toBe("outline");

  state.isAway = true;
  await restarted.choose({ caretStyle: "block" });
  // Forgetting has to empty the kept copy too, or the next start would send "block" and read it
  // back.
  restarted.forget();
  state.isAway = false;
  expect(await start().read()).toMatchObject({ caretStyle: "outline" });
});

test("the late echo of one choice doesn't undo the next", async () => {
  const { stored, state, onChanged, preferences } = await setUp();
  let second: Promise<boolean> | undefined;
  // The second choice falls while "sea" is still on its way. The echo of "sea" is held back
  // because theme is unsent, and sendAll sees that the value has changed and sends "forest" as
  // well. The echo of "forest" then replaces the held one, so it is the only one told.
  state.beforeWrite = async (patch) => {
    if (patch.theme === "sea") second = preferences.choose({ theme: "forest" });
    preferences.receive(patch);
  };
  await preferences.choose({ theme: "sea" });
  await second;
  expect(stored.theme).toBe("forest");
  expect(onChanged.mock.calls).toEqual([[{ theme: "forest" }]]);

  // Another machine, after this one.
  preferences.receive({ theme: "eclipse", mode: "dark" });
  expect(onChanged).toHaveBeenLastCalledWith({ theme: "eclipse", mode: "dark" });
});

test("a choice that the service refuses holds up no other", async () => {
  const { stored, preferences } = await setUp();
  // Each key has a request of its own: theme gets a 400 and is dropped, mode is stored. One
  // refusal makes the answer false, but nothing stays unsent, so sendUnsent answers true
  // afterwards.
  expect(await preferences.choose({ theme: "retro", mode: "dark" })).toBe(false);
  expect(stored).toMatchObject({ theme: PREFERENCE_DEFAULTS.theme, mode: "dark" });
  expect(await preferences.sendUnsent()).toBe(true);
});

test("an answer that is older than a choice doesn't undo it", async () => {
  const { preferences, state } = await setUp();
  // The read notes the count of choices before the choice below raises it, so its first answer is
  // thrown away and it asks again.
  const reading = preferences.read();
  state.beforeWrite = async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  void preferences.choose({ soundError: !PREFERENCE_DEFAULTS.soundError });
  expect(await reading).toMatchObject({ soundError: !PREFERENCE_DEFAULTS.soundError });

  // Nor when the choice has reached the service by then.
  state.beforeAnswer = async () => {
    // The hook disarms itself, since another choice during each repeated read would keep the loop
    // in read going without end.
    state.beforeAnswer = async () => {};
    await preferences.choose({ theme: "sea" });
  };
  expect(await preferences.read()).toMatchObject({ theme: "sea" });

  // Nor while the service can be read and not written.
  state.beforeWrite = async () => {
    state.isAway = true;
  };
  state.beforeAnswer = async () => {
    state.isAway = false;
  };
  // Writes now get a 503 and reads a 200. The service still has "sea", and read lays the unsent
  // "forest" over its answer.
  await preferences.choose({ theme: "forest" });
  expect(await preferences.read()).toMatchObject({ theme: "forest" });
});
