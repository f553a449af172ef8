import type { Page } from "playwright-core";

/** The apps of the test that runs, of which a failed one tells. */
export const runningApps = new Set<{ page: Page; output(): string }>();
