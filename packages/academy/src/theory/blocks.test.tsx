// @vitest-environment jsdom
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { Blocks } from "./blocks";
import type { TheoryBlock } from "./book-types";
import { SECTIONS_BY_CHAPTER } from "./theory-registry";

// Takes down what a test drew, so that the next one doesn't find its nodes.
afterEach(cleanup);

/**
 * Takes unknown values and casts them, so that a test can pass blocks that the type forbids.
 */
const show = (...blocks: unknown[]) => render(<Blocks blocks={blocks as TheoryBlock[]} />);

test("draws every block of the book", () => {
  for (const { blocks } of [...SECTIONS_BY_CHAPTER.values()].flat()) {
    const { container, unmount } = show(...blocks);
    // Each block must add exactly one element to the column, however much it holds inside.
    expect(container.firstElementChild?.childElementCount).toBe(blocks.length);
    unmount();
  }
});

test("only the posture figure has a legend", () => {
  show({ type: "figure", kind: "posture", label: "Posture" });
  expect(screen.getByRole("img", { name: "Posture" })).toBeTruthy();
  expect(screen.getAllByRole("listitem")).toHaveLength(9);
  // The first figure's list items would otherwise still be on the page and fail the last check.
  cleanup();
  show({ type: "figure", kind: "hands", label: "Hands" });
  expect(screen.queryByRole("listitem")).toBeNull();
});

test("styles it doesn't know fall back, and plain fields keep their markup", () => {
  show(
    { type: "box", variant: "other", title: "<b>Plain</b>", body: "" },
    { type: "evidence", grade: "Hearsay", text: "" },
  );
  expect(screen.getByText("The rule").style.backgroundColor).toBe("rgb(0, 110, 207)");
  expect(screen.getByText("Hearsay").style.backgroundColor).toBe("rgb(82, 100, 122)");
  // Found only if the tags show as text, not as bold type.
  expect(screen.getByText("<b>Plain</b>")).toBeTruthy();
});

test.each([
  ["block", { type: "poem", text: "x".repeat(200) }],
  ["figure", { type: "figure", kind: "foot", label: "x".repeat(200) }],
])("names a %s that it can't draw", (what, block) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The 200 letters take the JSON past 120 characters, so the cut is tested too: 97 of the poem's
  // letters remain.
  expect(() => show(block)).toThrow(
    new Error(`unrenderable ${what}: ${JSON.stringify(block).slice(0, 120)}`),
  );
});
