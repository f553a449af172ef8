/*
 * Checks the event log by itself, then the whole path from the window's calls through the log to
 * the debug page. The fake windows are shared between tests, so each test ends by destroying them.
 */
import { IPC } from "@quillfield/validators/ipc";
import { afterEach, expect, test } from "vitest";
import { BrowserWindow, callMain } from "../../../test/electron";
import { createMainWindow } from "../core/window/main-window";
import { createDebugLog } from "./debug-log";
import { startDebug } from "./start-debug";

afterEach(() => {
  for (const window of BrowserWindow.getAllWindows()) window.destroy();
});

const event = (name: string) => ({
  type: "track" as const,
  name,
  properties: {},
  context: {},
  timestamp: 1,
});

test("the log keeps the latest events, and their numbers go on after it was emptied", () => {
  const log = createDebugLog(3);
  for (const name of ["a", "b", "c", "d"]) log.append(event(name));
  // Four events went into room for three: number 1 fell out, and 2, 3 and 4 stay.
  expect(log.list().map(({ seq }) => seq)).toEqual([2, 3, 4]);
  log.clear();
  expect(log.append(event("e")).seq).toBe(5);
  expect(log.list()).toHaveLength(1);
});

test("the debug window watches the main one, and closes with it", async () => {
  startDebug();
  const main = createMainWindow() as unknown as BrowserWindow;
  // Asked for twice, so that a second debug window would turn up among the others.
  await callMain(IPC.debugOpenWindow);
  await callMain(IPC.debugOpenWindow);
  const [, debug, ...others] = BrowserWindow.getAllWindows();
  expect(others).toEqual([]);
  expect(debug?.loaded).toMatch(/#debug$/);

  await callMain(IPC.debugAnalyticsRecord, event("seen"), { window: main });
  await callMain(IPC.debugAnalyticsRecord, event("its own"), { window: debug });
  // The text alone fills the 16,384 characters, so the rest of the JSON puts the record over the
  // limit.
  const long = { ...event("long"), properties: { text: "x".repeat(16_384) } };
  await callMain(IPC.debugAnalyticsRecord, long, { window: main });
  // Only the main window's short event gets in. The other two took no number, and the page hears
  // of just this one.
  const entry = { ...event("seen"), seq: 1 };
  expect(await callMain(IPC.debugAnalyticsHistory)).toEqual([entry]);
  expect(debug?.received).toEqual([[IPC.debugOnAnalyticsAppended, entry]]);

  main.destroy();
  expect(BrowserWindow.getAllWindows()).toEqual([]);
});
