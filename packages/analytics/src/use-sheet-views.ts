/*
 * Watches the document for elements that carry the sheet attribute and passes their ids on. The
 * effect first considers those already there; an observer then sends added nodes and attribute
 * changes through the same check. A map of the last id reported for each element is shared by both
 * and prevents repeats.
 */
import { useEffect, useRef } from "react";
import { type AnalyticsSheet, isKnownSheet } from "./analytics-sheet";

const SHEET_ATTRIBUTE = "data-analytics-sheet";
const SHEET_SELECTOR = `[${SHEET_ATTRIBUTE}]`;

/** Reports each tagged sheet once when it enters the document, and again when its id changes. */
export function useSheetViews(report?: (id: AnalyticsSheet) => void): void {
  const latestReport = useRef(report);
  // Read through a ref, so that a new callback on each render doesn't restart the observer; only
  // going between none and some does.
  latestReport.current = report;
  const reported = useRef(new WeakMap<Element, AnalyticsSheet>());
  const enabled = report !== undefined;

  useEffect(() => {
    if (!enabled) return;

    const consider = (element: Element) => {
      try {
        const id = element.getAttribute(SHEET_ATTRIBUTE);
        if (!isKnownSheet(id)) {
          // Forgetting the element lets the same id count as a new view when it comes back.
          reported.current.delete(element);
          return;
        }
        if (reported.current.get(element) === id) return;
        // Recorded before the call, so a report that throws isn't tried again for the same id.
        reported.current.set(element, id);
        latestReport.current?.(id);
      } catch {
        // Reporting must never disturb the screen that is being shown.
      }
    };

    document.querySelectorAll(SHEET_SELECTOR).forEach(consider);

    const observer = new MutationObserver((changes) => {
      for (const change of changes) {
        if (change.type === "attributes") {
          consider(change.target as Element);
          continue;
        }
        for (const node of change.addedNodes) {
          if (!(node instanceof Element)) continue;
          // `addedNodes` lists only the root of an inserted subtree and `querySelectorAll` only
          // looks below it, so both checks are needed.
          if (node.matches(SHEET_SELECTOR)) consider(node);
          node.querySelectorAll(SHEET_SELECTOR).forEach(consider);
        }
      }
    });
    observer.observe(document.body, {
      subtree: true,
      childList: true,
      attributes: true,
      attributeFilter: [SHEET_ATTRIBUTE],
    });
    return () => observer.disconnect();
  }, [enabled]);
}
