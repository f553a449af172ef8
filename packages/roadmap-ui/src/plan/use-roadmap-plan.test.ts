/*
 * Tests the plan store and the state derived from it, against a mocked API and a fake clock. The
 * store, the mocks and the polling timer live as long as the module, so the hooks around each test
 * reset them.
 */
import { useAccount } from "@quillfield/app-state";
import type { RoadmapCompleteDrillResult } from "@quillfield/validators/roadmap";
import { plan, planDrill } from "@quillfield/validators/testing";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { planState } from "./plan-state";
import { POLL_MS, useRoadmapPlan } from "./use-roadmap-plan";

const roadmap = { plan: vi.fn(), dashboard: vi.fn(), completeDrill: vi.fn() };
/**
 * Each call reads the store afresh; a snapshot kept from before an update would not show the
 * change.
 */
const state = useRoadmapPlan.getState;
const active = { roadmap: plan([planDrill()]), everFetched: true };
const pending = planDrill({ passageStatus: "pending", passage: null });
const building = {
  roadmap: plan([planDrill(), pending, pending], { status: "building" }),
  everFetched: true,
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal("window", { api: { roadmap } });
  roadmap.plan.mockReset().mockResolvedValue(active);
  roadmap.dashboard.mockReset().mockResolvedValue({ runs: [], history: null });
  // The second argument replaces the whole state instead of merging into it. The timer lies
  // outside the store and is not reset by this.
  useRoadmapPlan.setState(useRoadmapPlan.getInitialState(), true);
});
afterEach(() => {
  // Must come before the real timers return, because the interval belongs to the fake clock. It
  // also clears the module's handle; otherwise a later startPolling would take the old timer for a
  // running one.
  state().stopPolling();
  vi.useRealTimers();
});

test.each([
  [null, { kind: "loading" }],
  [{ roadmap: null, everFetched: false }, { kind: "offline_first_run" }],
  [{ roadmap: null, everFetched: true }, { kind: "none" }],
  [building, { kind: "building", ready: 1, total: 3 }],
  [active, { kind: "active" }],
  [{ ...active, roadmap: plan([], { status: "archived" }) }, { kind: "none" }],
])("the answer %# shows as %j", (result, expected) => {
  expect(planState(result)).toMatchObject(expected);
});

test("a plan that is being written is read until it is there", async () => {
  roadmap.plan.mockResolvedValue(building);
  state().startPolling();
  // The second start must add no timer: after one period there is exactly one read.
  state().startPolling();
  await vi.advanceTimersByTimeAsync(POLL_MS);
  expect(roadmap.plan).toHaveBeenCalledTimes(1);
  roadmap.plan.mockResolvedValue(active);
  // Three more periods pass but bring only one read, because the active plan in that answer ends
  // the polling.
  await vi.advanceTimersByTimeAsync(3 * POLL_MS);
  expect(roadmap.plan).toHaveBeenCalledTimes(2);
  expect(state().result).toBe(active);
});

test("what comes for the profile before is not shown", async () => {
  const me = (id: string) => ({ me: { user: { id } } }) as never;
  useAccount.setState(me("ada"));
  state().setDeepLinkError("gone");
  // Not awaited yet: refresh runs up to its first await, clearing the error and noting the profile
  // "ada". The switch to "ben" then happens while the answer is under way, so the answer is
  // dropped.
  const refreshing = state().refresh();
  expect(state().deepLinkError).toBeNull();
  useAccount.setState(me("ben"));
  await refreshing;
  expect(state().result).toBeNull();
});

test.each<[string, RoadmapCompleteDrillResult, object | null]>([
  [
    "a failed mark",
    {
      ok: true,
      synced: false,
      passed: false,
      verdict: "speed_short",
      required: { wpm: 30, accuracy: null },
      shortfall: { wpm: 5, accuracy: 0 },
    },
    { drillId: "drill", verdict: "speed_short", shortfall: { wpm: 5 } },
  ],
  [
    "a drill without a mark",
    {
      ok: true,
      synced: true,
      passed: true,
      verdict: "ungated",
      required: null,
      shortfall: { wpm: 0, accuracy: 0 },
    },
    null,
  ],
  ["an unknown drill", { ok: false, code: "not_found" }, null],
])("%s leaves the verdict %#", async (_, answer, verdict) => {
  // Starts from another drill's verdict, so that the null cases prove it was removed and not
  // merely absent.
  useRoadmapPlan.setState({ lastVerdict: { drillId: "other" } as never });
  roadmap.completeDrill.mockResolvedValue(answer);
  await state().completeDrill("drill", "run", { wpmNet: 25, accuracy: 99 });
  if (verdict) expect(state().lastVerdict).toMatchObject(verdict);
  else expect(state().lastVerdict).toBeNull();
  // The plan is read again in every case, also after the answer that the drill is unknown.
  expect(state().result).toBe(active);
});
