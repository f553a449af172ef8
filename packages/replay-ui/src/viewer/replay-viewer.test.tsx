// @vitest-environment jsdom
import { useUi } from "@quillfield/app-state";
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { afterEach, beforeEach, expect, test } from "vitest";
import { createSampleApi } from "../../test/sample-api";
import { typeSampleRun } from "../../test/sample-runs";
import { formatEndedAt } from "../format";
import { createDesktopReplaySource } from "../source/create-desktop-replay-source";
import { ReplayViewer } from "./replay-viewer";
import { ReplayViewerScreen } from "./replay-viewer-screen";

/**
 * A sample run ends earlier the higher its number, so this array goes from the newest run to the
 * oldest. The tests below take it apart in that order.
 */
const runs = [1, 2, 3].map((number) => typeSampleRun(number, "Some words to type again."));

// Set again before each test, since some of them put an api of their own on the window.
beforeEach(() => {
  Object.assign(window, { api: createSampleApi(runs) });
});
afterEach(cleanup);

function renderViewer(sessionId: string, compareSessionId: string | null = null) {
  const source = createDesktopReplaySource();
  render(
    <ReplayViewer
      source={source}
      sessionId={sessionId}
      onBack={() => {}}
      compareSessionId={compareSessionId}
      onCompareChange={() => {}}
    />,
  );
}

// The stored text is emptied while the log is kept, so the words expected at the end have to come
// from the recorded keys. The arrow key is pressed as often as the log has entries, to get through
// the whole run.
test("plays a run whose text was lost, as far as it was typed", async () => {
  const lost = typeSampleRun(4, "Lost and found.");
  lost.stored.sourceText = "";
  Object.assign(window, { api: createSampleApi([lost]) });
  renderViewer(lost.item.sessionId);
  await screen.findByText("Playback");
  for (let step = 0; step < lost.log.length; step++) {
    fireEvent.keyDown(document.body, { key: "ArrowRight" });
  }
  expect(document.body.textContent).toContain("Lost and found.");
});

test.each([
  ["is gone", "01890000-0000-7000-8000-00000000ffff", "session not found"],
  ["has pauses that don't pair up", runs[0]?.item.sessionId ?? "", "pause never resumed"],
])("tells why a run that %s can't be played", async (_, sessionId, message) => {
  // Every run gets a pause at 1,000 seconds, long after its last key, and no resume to match it.
  // The first case still ends in "session not found", because its id belongs to none of the runs.
  const broken = runs.map((run) => ({
    ...run,
    log: [...run.log, { kind: "control" as const, action: "pause" as const, timestampMs: 1e6 }],
  }));
  Object.assign(window, { api: createSampleApi(broken) });
  renderViewer(sessionId);
  await screen.findByText("Couldn't load this replay");
  expect(screen.getByText(message, { exact: false })).toBeTruthy();
});

test("names a newer run in a comparison as what it is", async () => {
  // The middle run is the one on screen, which leaves one neighbour that ended later and one that
  // ended earlier.
  const [newer, current, older] = runs.map((run) => run.item.sessionId);
  renderViewer(current ?? "", newer);
  await screen.findByText(/^Other run · /);
  // Without this the first viewer would stay in the document next to the second.
  cleanup();
  renderViewer(current ?? "", older);
  await screen.findByText(/^Older run · /);
});

test("offers the other runs of the same text, and compares with the one that is picked", async () => {
  const [newer, current, older] = runs.map(({ item }) => item);
  // The fourth run has another text, so it must not turn up among the runs on offer.
  Object.assign(window, { api: createSampleApi([...runs, typeSampleRun(4, "Some other words.")]) });
  // The screen reads its run from the store and not from props, so the store is filled before it
  // renders.
  useUi.setState({ replayViewerSessionId: current?.sessionId, replayCompareSessionId: null });
  render(<ReplayViewerScreen />);
  fireEvent.click(await screen.findByRole("button", { name: "Compare…" }));

  const picker = within(await screen.findByRole("dialog", { name: "Compare with another run" }));
  const offered = await picker.findAllByRole("button", { name: /wpm/ });
  // The end times tell the buttons apart. The list must hold exactly these two, the newer first,
  // without the run on screen.
  const [newerEnd = "", olderEnd = ""] = [newer, older].map((run) =>
    formatEndedAt(run?.endedAt ?? 0),
  );
  expect(offered.map(({ textContent }) => textContent)).toEqual([
    expect.stringContaining(newerEnd),
    expect.stringContaining(olderEnd),
  ]);

  // The second button is the older run. Picking it must both close the dialog and label the
  // comparison with that run's end time.
  fireEvent.click(offered[1] as HTMLElement);
  expect((await screen.findByText(/^Older run · /)).textContent).toBe(`Older run · ${olderEnd}`);
  expect(screen.queryByRole("dialog")).toBeNull();
});
