// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { DebugApp } from "./debug-app";
import type { DebugBridge } from "./use-analytics-log";
import { mergeDebugEntries } from "./use-analytics-log";

afterEach(cleanup);

type Entry = ReturnType<typeof entry>;

/**
 * Entries differ only in seq and name. The time is given in local time, so the clock reads
 * 09:05:03.042 in any time zone, and the empty userId checks that blank texts are left out of a
 * row.
 */
const entry = (seq: number, name = `event_${seq}`) => ({
  type: "track" as const,
  name,
  properties: { page: "dashboard" },
  context: { userId: "", profile: "personal" },
  timestamp: new Date(2026, 0, 5, 9, 5, 3, 42).getTime(),
  seq,
});

test("each entry is listed once and in order, the latest ones only", () => {
  // Together these are 1, 2 and 3, where the later "newer" replaces the first 3. A capacity of two
  // then drops entry 1, the oldest.
  const merged = mergeDebugEntries([entry(3), entry(1)], [entry(2), entry(3, "newer")], 2);
  expect(merged).toEqual([entry(2), entry(3, "newer")]);
});

function open() {
  // Left open, so that a test decides when the history arrives and what comes in before it.
  const history = Promise.withResolvers<Entry[]>();
  const bridge = {
    // Does nothing until the panel subscribes; then it passes its payload to the panel's listener.
    append: (_entry: unknown) => {},
    openWindow: vi.fn(),
    analyticsRecord: vi.fn(),
    analyticsHistory: () => history.promise,
    analyticsClear: vi.fn(async () => {}),
    onAnalyticsAppended(listener: (entry: Entry) => void) {
      // The cast lets a test send broken payloads too, and act lets React draw before the next
      // line looks.
      bridge.append = (payload) => act(() => listener(payload as Entry));
      return () => {};
    },
  };
  render(<DebugApp bridge={bridge as unknown as DebugBridge} />);
  const rows = () =>
    screen.queryAllByRole("listitem").map((row) => row.querySelector("button")?.textContent);
  return {
    bridge,
    rows,
    answer: (list: Entry[]) => act(async () => history.resolve(list)),
  };
}

test("the history joins what has come in meanwhile, newest first", async () => {
  const { bridge, rows, answer } = open();
  expect(screen.getByText("No analytics events yet")).toBeTruthy();
  bridge.append(entry(2));
  // Fails the schema and must be dropped without an error: the count below stays at one.
  bridge.append({ seq: "broken" });
  expect(screen.getByText(/1 event$/)).toBeTruthy();
  // Entry 2 comes a second time with the history, but may be listed only once.
  await answer([entry(1), entry(2)]);
  expect(rows()).toEqual([
    "09:05:03.042trackevent_2 · dashboardpersonal",
    "09:05:03.042trackevent_1 · dashboardpersonal",
  ]);
  fireEvent.click(screen.getByRole("button", { name: /event_1/ }));
  expect(screen.getByText(/"page": "dashboard"/)).toBeTruthy();
});

test("what was cleared doesn't come back with a late history", async () => {
  const { bridge, rows, answer } = open();
  bridge.append(entry(2));
  fireEvent.click(screen.getByRole("button", { name: "Clear" }));
  // Clearing has dropped the pending answer, so neither the old entry 1 nor the cleared entry 2
  // may appear.
  await answer([entry(1), entry(2)]);
  expect(rows()).toEqual([]);
  // The subscription outlives the clearing, so new events are still listed.
  bridge.append(entry(3));
  expect(rows()).toHaveLength(1);
  expect(bridge.analyticsClear).toHaveBeenCalledOnce();
});
