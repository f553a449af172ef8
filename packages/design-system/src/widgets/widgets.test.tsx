// @vitest-environment jsdom
import { act, cleanup, render, renderHook, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, describe, expect, test, vi } from "vitest";
import { pageItems, paginate } from "./paginate";
import { Pagination } from "./pagination";
import { useCountUp } from "./use-count-up";
import { usePagination } from "./use-pagination";
import { useRevealMore } from "./use-reveal-more";

// The fake clock and the stubbed `IntersectionObserver` would otherwise carry over into the tests
// that follow.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

describe("paginate", () => {
  // Pages below the range and NaN land on page 1, pages above it on the last. A size of 2.5 counts
  // as 2, so five items make three pages with [5] on the third; a size of 0 counts as 1. An empty
  // list still has one page.
  test.each([
    [[], 1, 10, { page: 1, totalPages: 1, items: [] }],
    [numbers(5), 0, 2, { page: 1, totalPages: 3, items: [1, 2] }],
    [numbers(5), -4, 2, { page: 1, totalPages: 3, items: [1, 2] }],
    [numbers(5), Number.NaN, 2, { page: 1, totalPages: 3, items: [1, 2] }],
    [numbers(5), 9, 2.5, { page: 3, totalPages: 3, items: [5] }],
    [numbers(2), 2, 0, { page: 2, totalPages: 2, items: [2] }],
  ])("%j, page %d by %d", (items, page, perPage, answer) => {
    expect(paginate(items, page, perPage)).toEqual(answer);
  });
});

describe("pageItems", () => {
  // Each answer has seven entries, gaps included. Page 4 of 20 still belongs to the unbroken
  // start, while page 5 is the first with a gap on both sides.
  test.each([
    [4, 7, "1 2 3 4 5 6 7"],
    [4, 20, "1 2 3 4 5 gap 20"],
    [5, 20, "1 gap 4 5 6 gap 20"],
    [10, 20, "1 gap 9 10 11 gap 20"],
    [17, 20, "1 gap 16 17 18 19 20"],
    [20, 20, "1 gap 16 17 18 19 20"],
    [5, 8, "1 gap 4 5 6 7 8"],
  ])("page %d of %d", (page, count, items) => {
    expect(pageItems(page, count).join(" ")).toBe(items);
  });
});

test("Pagination asks for pages and stops at the ends", async () => {
  const onPage = vi.fn();
  const { rerender } = render(
    <Pagination page={1} totalPages={3} onPage={onPage} label="Library pages" />,
  );
  expect(screen.getByLabelText<HTMLButtonElement>("Previous page").disabled).toBe(true);
  await userEvent.click(screen.getByLabelText("Page 3"));
  await userEvent.click(screen.getByLabelText("Next page"));
  // Next asks for 2, not 4: the click on page 3 was only reported, and the `page` prop is still 1.
  expect(onPage.mock.calls).toEqual([[3], [2]]);
  rerender(<Pagination page={1} totalPages={1} onPage={onPage} label="Library pages" />);
  expect(screen.queryByRole("navigation")).toBeNull();
});

test("usePagination never shows new items with the old page", () => {
  const drawn: string[] = [];
  const { result, rerender } = renderHook(
    ({ filter }) => {
      const paging = usePagination(numbers(40), filter, 10);
      drawn.push(`${filter} ${paging.page}`);
      return paging;
    },
    { initialProps: { filter: "all" } },
  );
  // 40 items by 10 make four pages under either key, so page 4 stays valid and only the reset can
  // lead back to 1.
  act(() => result.current.setPage(4));
  rerender({ filter: "easy" });
  expect(result.current.page).toBe(1);
  // The pass that sees the new key is thrown away before anything is drawn from it.
  expect(drawn.at(-1)).toBe("easy 1");
});

/**
 * The button is both the sentinel and the manual way on, and leaves the tree once all 35 items are
 * shown.
 */
function List({ filter }: { filter: string }) {
  const { shown, hasMore, showMore, sentinelRef } = useRevealMore(numbers(35), filter, 10);
  return (
    <>
      <output>{shown.length}</output>
      {hasMore && <button ref={sentinelRef} type="button" onClick={showMore} />}
    </>
  );
}

test("useRevealMore goes on while the sentinel stays within reach, and starts over on a new key", () => {
  let observers = 0;
  vi.stubGlobal(
    "IntersectionObserver",
    class {
      constructor(private readonly report: (entries: { isIntersecting: boolean }[]) => void) {
        observers += 1;
      }
      observe() {
        // The first two observers report the sentinel at once, and each report adds 10: 10, 20,
        // 30. The third stays silent, which ends the chain.
        if (observers <= 2) this.report([{ isIntersecting: true }]);
      }
      disconnect() {}
    },
  );
  const { rerender } = render(<List filter="all" />);
  expect(screen.getByRole("status").textContent).toBe("30");
  // The count goes to 40, but the slice ends at 35, so `hasMore` turns false.
  act(() => screen.getByRole("button").click());
  expect(screen.getByRole("status").textContent).toBe("35");
  expect(screen.queryByRole("button")).toBeNull();
  rerender(<List filter="easy" />);
  expect(screen.getByRole("status").textContent).toBe("10");
});

test("useCountUp runs evenly, ends on the target and starts over for a new one", () => {
  // The hook reads `performance.now()` as well as asking for frames, so both have to run on the
  // same fake clock.
  vi.useFakeTimers({ toFake: ["requestAnimationFrame", "cancelAnimationFrame", "performance"] });
  const { result, rerender } = renderHook(
    ({ target, enabled }) => useCountUp(target, { enabled }),
    { initialProps: { target: 50, enabled: true } },
  );
  act(() => vi.advanceTimersByTime(400));
  expect(result.current).toBeCloseTo(25, 0);
  // 820 ms in all, so that a frame falls past the end of the default 800.
  act(() => vi.advanceTimersByTime(420));
  expect(result.current).toBe(50);
  rerender({ target: 60, enabled: true });
  act(() => vi.advanceTimersByTime(32));
  // 32 of 800 ms toward 60 is about 2.4; a run that went on from 50 would fail here.
  expect(result.current).toBeLessThan(5);
  // No time passes after this: switched off, the hook takes the target without waiting for a
  // frame.
  rerender({ target: 60, enabled: false });
  expect(result.current).toBe(60);
});
