import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";

/** Leaves the app's folder as it is once its user has been through the first run. */
export function finishFirstRun(userData: string): void {
  const state = { version: 1, step: "done", goal: null, completedAt: new Date().toISOString() };
  mkdirSync(userData, { recursive: true });
  writeFileSync(
    join(userData, "onboarding.json"),
    JSON.stringify({ state: JSON.stringify(state) }),
  );
}
