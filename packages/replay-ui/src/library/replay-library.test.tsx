// @vitest-environment jsdom

import type { ReplayListItem, ReplayQuery } from "@quillfield/validators/sessions";
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import type { ReplaySource } from "../source/replay-source";
import { ReplayLibrary } from "./replay-library";
import { parseOptionalNumber, withField } from "./replay-query";

// The queries on screen search the whole document, so a list left by one test would be found by
// the next.
afterEach(cleanup);

/**
 * The id is part of the preview, so a test can find a run by its text, such as "text b" for run b.
 */
const item = (sessionId: string): ReplayListItem => ({
  sessionId,
  endedAt: 0,
  mode: "quote",
  modeVariant: "quote:short",
  wpmNet: 61.6,
  accuracy: 97.25,
  durationSeconds: 125,
  textPreview: `text ${sessionId}`,
  syncStatus: "local",
});

function renderLibrary(list: ReplaySource["list"], onArrived?: ReplaySource["onArrived"]) {
  const onOpenReplay = vi.fn();
  // The library calls just these two members, so the cast spares the tests the others.
  const source = { list, onArrived } as ReplaySource;
  // Only the reload key differs between two renders; source and callback stay the same, so a fresh
  // start can come from the key alone.
  const element = (reloadKey: string) => (
    <ReplayLibrary source={source} reloadKey={reloadKey} onOpenReplay={onOpenReplay} />
  );
  const view = render(element("first"));
  return { onOpenReplay, reload: () => view.rerender(element("second")) };
}

test("adds pages without repeating runs that moved, and opens one", async () => {
  // Run b is the last of the first page and the first of the second, as happens when a new run
  // pushes the others down between two reads.
  const { onOpenReplay } = renderLibrary(async ({ cursor }) =>
    cursor === "2"
      ? { items: [item("b"), item("c")], nextCursor: null }
      : { items: [item("a"), item("b")], nextCursor: "2" },
  );
  fireEvent.click(await screen.findByText("Load more"));
  await screen.findByText("text c");
  // The second page is appended without b, so the list is a, b, c; its null cursor takes the
  // button away.
  expect(screen.getAllByText("text b")).toHaveLength(1);
  expect(screen.queryByText("Load more")).toBeNull();
  // The press lands on the preview text and has to bubble up to the element that opens the run.
  // Being called exactly once also rules out a row and its button both answering.
  fireEvent.click(screen.getByText("text c"));
  expect(onOpenReplay).toHaveBeenCalledExactlyOnceWith("c");
});

test("takes in runs that come from elsewhere, and keeps the pages that are shown", async () => {
  let stored = ["b", "c", "d"].map(item);
  // Does nothing until the library subscribes and its listener is put here.
  let arrive = () => {};
  renderLibrary(
    async ({ cursor = "0" }) => {
      // Pages hold two runs and the cursor is the start of the page as text: with three runs
      // stored, the first page is b, c with cursor "2", the second is d with null.
      const end = Number(cursor) + 2;
      return {
        items: stored.slice(end - 2, end),
        nextCursor: stored.length > end ? `${end}` : null,
        isPartial: stored.length < 4,
      };
    },
    (listener) => {
      arrive = listener;
      return () => {};
    },
  );
  fireEvent.click(await screen.findByText("Load more"));
  await screen.findByText("text d");
  expect(screen.getByText(/may still come/)).toBeTruthy();
  // With a in front, the first page becomes a, b. Three runs were shown, so the reread goes on to
  // c, d and stops with four, which keeps d on screen. Four stored runs also end isPartial, and
  // the note goes.
  stored = [item("a"), ...stored];
  arrive();
  await screen.findByText("text a");
  expect(screen.getByText("text d")).toBeTruthy();
  expect(screen.queryByText(/may still come/)).toBeNull();
});

test("drops the answer to an earlier query", async () => {
  const answers: (() => void)[] = [];
  const { reload } = renderLibrary(
    () =>
      new Promise((resolve) => {
        // Named before the push, so the first request gets "answer 0" and the second "answer 1".
        const id = `answer ${answers.length}`;
        answers.push(() => resolve({ items: [item(id)], nextCursor: null }));
      }),
  );
  reload();
  // Both requests must be open before either is answered, or the answers could not come in the
  // wrong order.
  await waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.();
  await screen.findByText("text answer 1");
  answers[0]?.();
  // Gives the late answer its turn before the check; without this the test would look too early
  // and prove nothing.
  await Promise.resolve();
  expect(screen.queryByText("text answer 0")).toBeNull();
});

test("says when runs can't be read, and tries again from the first page", async () => {
  // The failed read is logged by the hook, which would clutter the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  const asked: ReplayQuery[] = [];
  renderLibrary(async (query) => {
    asked.push(query);
    // The second request is the one made by "Load more".
    if (asked.length === 2) throw new Error("no answer");
    return { items: [item(`run ${asked.length}`)], nextCursor: "1" };
  });
  fireEvent.click(await screen.findByText("Load more"));
  fireEvent.click(await screen.findByText("Retry"));
  await screen.findByText("text run 3");
  // The retry asks without a cursor and not with the "1" that failed. Its page replaces the list,
  // so run 1 is gone and not joined by run 3.
  expect(asked.map((query) => query.cursor)).toEqual([undefined, "1", undefined]);
  expect(screen.queryByText("text run 1")).toBeNull();
});

test("reads out how many runs a filter has found", async () => {
  renderLibrary(async ({ minWpm }) => ({
    items: minWpm ? [item("fast")] : [item("fast"), item("slow")],
    nextCursor: null,
  }));
  await screen.findByText("text slow");
  const status = screen.getByRole("status");
  // Two runs have been found by now, but without a filter the count is not announced.
  expect(status.textContent).toBe("");
  fireEvent.change(screen.getByLabelText("Minimum WPM"), { target: { value: "60" } });
  // Not what was there before.
  expect(status.textContent).toBe("");
  // The cursor is null, so the count is final and has no "or more".
  await waitFor(() => expect(status.textContent).toBe("1 found"));
});

test("filters hold only what was given", () => {
  expect(withField({ sort: "wpm", minWpm: 3 }, "minWpm", undefined)).toEqual({ sort: "wpm" });
  // Blank text has to be told apart from "0", which is a real bound. Passing the function straight
  // to map is fine, as it takes one parameter and ignores the index.
  expect(["", " ", "x", "0", "72.5"].map(parseOptionalNumber)).toEqual([
    ...[undefined, undefined, undefined, 0, 72.5],
  ]);
});
