import { useCallback, useEffect, useRef, useState } from "react";
import { useResetOn } from "./use-reset-on";

/** How far from the visible area the sentinel already counts as reached. */
export const REVEAL_MARGIN = "200px";

/** Shows a list step by step: on request, and as the sentinel element nears the view. */
export function useRevealMore<Item>(items: readonly Item[], resetKey: unknown, step: number) {
  const [count, setCount] = useState(step);
  useResetOn(resetKey, () => setCount(step));
  const sentinelRef = useRef<HTMLButtonElement | null>(null);
  const hasMore = items.length > count;
  const showMore = useCallback(() => setCount((shown) => shown + step), [step]);

  // A new observer after every reveal: an observer reports changes only, and a sentinel that is
  // still within reach has not changed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the count is what makes it anew.
  useEffect(() => {
    const sentinel = sentinelRef.current;
    if (!hasMore || !sentinel || typeof IntersectionObserver === "undefined") return;
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some((entry) => entry.isIntersecting)) showMore();
      },
      { rootMargin: REVEAL_MARGIN },
    );
    observer.observe(sentinel);
    return () => observer.disconnect();
  }, [hasMore, showMore, count]);

  return { shown: items.slice(0, count), hasMore, showMore, sentinelRef };
}
