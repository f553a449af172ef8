import { type RefObject, useEffect, useRef } from "react";

/** The share of the element that has to be inside the visible part of the window. */
export const VIEWABLE_THRESHOLD = 0.5;
/** How long it has to stay there without a break. */
export const VIEWABLE_MS = 1000;

/** Calls back once, when the element has been seen. What counts is decided when it appears. */
export function useViewableImpression(
  element: RefObject<Element | null>,
  onViewable?: () => void,
): void {
  const latestCallback = useRef(onViewable);
  latestCallback.current = onViewable;

  useEffect(() => {
    const target = element.current;
    if (!target || !latestCallback.current || typeof IntersectionObserver === "undefined") return;

    let share = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const release = () => {
      clearTimeout(timer);
      observer.disconnect();
      document.removeEventListener("visibilitychange", consider);
    };
    const consider = () => {
      if (share >= VIEWABLE_THRESHOLD && document.visibilityState === "visible") {
        timer ??= setTimeout(() => {
          release();
          latestCallback.current?.();
        }, VIEWABLE_MS);
      } else {
        clearTimeout(timer);
        timer = undefined;
      }
    };
    const observer = new IntersectionObserver(
      (entries) => {
        share = entries.at(-1)?.intersectionRatio ?? 0;
        consider();
      },
      { threshold: VIEWABLE_THRESHOLD },
    );

    observer.observe(target);
    document.addEventListener("visibilitychange", consider);
    return release;
  }, [element]);
}
