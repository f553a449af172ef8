import { afterEach } from "vitest";
import { tellOfApps } from "./running-apps";

// A test stops its machine with onTestFinished, which comes after this.
afterEach(async ({ task }) => {
  if (task.result?.state === "fail") await tellOfApps(task.name);
});
