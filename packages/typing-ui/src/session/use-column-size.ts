/*
 * Measures the content box of a column element and hands it out as React state. It measures once
 * in a layout effect and again whenever a ResizeObserver reports a change, until unmount.
 */
import { type RefObject, useLayoutEffect, useState } from "react";
import type { ColumnSize } from "./session-scale";

/** The inner size of the column, read before the first paint and kept up to date. */
export function useColumnSize(column: RefObject<HTMLElement | null>): ColumnSize {
  const [size, setSize] = useState<ColumnSize>({ width: 1452, height: 900, rem: 16 });

  useLayoutEffect(() => {
    const element = column.current;
    if (!element) return;
    const measure = () => {
      const { paddingLeft, paddingRight, paddingTop, paddingBottom } = getComputedStyle(element);
      // An unreadable font size parses to NaN, which the fallback turns into 16.
      const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) || 16;
      // The client sizes include padding, so it is taken off: 1000 wide with 24 on both sides
      // gives 952.
      setSize({
        width:
          element.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight),
        height:
          element.clientHeight - Number.parseFloat(paddingTop) - Number.parseFloat(paddingBottom),
        rem,
      });
    };
    measure();
    if (typeof ResizeObserver === "undefined") return;
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, [column]);

  return size;
}
